// The process that `buildContent` starts.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { ContentError } from "./ContentError";
import { readCodeTexts } from "./characters";
import { listModules } from "./files";
import { findContent } from "./findContent";
import { CACHE_FOLDER, CLIENT_FOLDER, CONTENT_FOLDER, RESOURCE_FOLDER } from "./locations";
import { planContent } from "./planContent";
import { hashOf, RecipeCache } from "./RecipeCache";
import { writePlan } from "./writePlan";

const PROGRESS_INTERVAL_MS = 2000;

/** Cached bytes stay good until the code that turns recipes into bytes changes. */
function encoderVersion(): string {
  const encoders = listModules(join(CONTENT_FOLDER, "build/encoders")).map((path) => `build/encoders/${path}`);
  const code = [...encoders, "audio/synthesise.ts"].map((path) => readFileSync(join(CONTENT_FOLDER, path), "utf8"));
  return hashOf(sharp.versions.sharp + code.join());
}

let lastReport = performance.now();

function reportProgress(done: number, total: number): void {
  if (performance.now() - lastReport < PROGRESS_INTERVAL_MS) return;
  lastReport = performance.now();
  console.log(`Content: ${done} of ${total} files made`);
}

try {
  const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
  const plan = planContent(await findContent(), cache, readCodeTexts(CLIENT_FOLDER));
  const written = await writePlan(plan, RESOURCE_FOLDER, reportProgress);
  console.log(`Content: ${plan.outputs.entries().length} files, ${written} new, in ${process.uptime().toFixed(1)} s`);
} catch (error) {
  console.error(error instanceof ContentError ? error.message : error);
  process.exit(1);
}
