import { readFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { listModules } from "./files";
import { CONTENT_FOLDER } from "./locations";
import { hashOf } from "./RecipeCache";

/** Cached bytes stay good until the code that turns recipes into bytes changes. */
export function encoderVersion(): string {
  const encoders = listModules(join(CONTENT_FOLDER, "build/encoders")).map((path) => `build/encoders/${path}`);
  const code = [...encoders, "audio/synthesise.ts"].map((path) => readFileSync(join(CONTENT_FOLDER, path), "utf8"));
  return hashOf(sharp.versions.sharp + code.join());
}
