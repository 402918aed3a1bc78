import { extname } from "node:path";
import { ContentError } from "./ContentError";
import type { ImageFormat } from "./encoders/encodeImage";
import type { Raster } from "./encoders/raster";
import type { Plan } from "./Plan";
import { encoderOf } from "./quickPictures";

/** Pixels that are drawn only if a file made of them is not in the cache. */
export interface ImageSource {
  /** All that decides the pixels, and what stands for it until they are needed. */
  recipe(): Promise<unknown>;
  version: unknown;
  resolution: number;
  draw(): Promise<Raster>;
  /** Has no alpha worth a file of its own. */
  opaque?: boolean;
  /** Must not suffer from lossy compression. */
  exact?: boolean;
  /** Hides a harder compression. */
  busy?: boolean;
}

const FORMATS: Record<string, ImageFormat> = { ".png": "png", ".jpg": "jpg", ".webp": "webp", ".ktx": "ktx" };

/** Plans one picture file in the format that its ending asks for. */
export function planImage(plan: Plan, path: string, source: ImageSource, file: string): void {
  const format = FORMATS[extname(path)];
  if (!format) throw new ContentError(`${file}: "${path}" must end in ${Object.keys(FORMATS).join(", ")}`);
  const add = (target: string, encoding: ImageFormat) => {
    const { name, encode } = encoderOf(encoding, source.opaque);
    const artifact = plan.cache.lateArtifact(
      [source.version, source.resolution, name],
      async () => [await source.recipe(), source.resolution, name],
      async () => encode(await source.draw()),
    );
    plan.add(target, { artifact, resolution: source.resolution }, file);
  };
  add(path, format === "webp" ? webpFormat(source) : format);
  if (format === "ktx" && !source.opaque) add(withEnding(path, "_alpha.ktx"), "ktxAlpha");
}

function webpFormat({ exact, busy }: ImageSource): ImageFormat {
  if (exact) return "exactWebp";
  return busy ? "busyWebp" : "webp";
}

export function withEnding(path: string, ending: string): string {
  return path.slice(0, -extname(path).length) + ending;
}
