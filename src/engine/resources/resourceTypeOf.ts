import type { ResourceType } from "./Processor";
import { extensionOf } from "./urls";

const EXTENSIONS: [ResourceType, string[]][] = [
  ["xml", ["xml"]],
  ["json", ["json"]],
  ["sheet", ["sheet"]],
  ["image", ["png", "jpg", "gif", "jpeg", "bmp", "webp"]],
  ["bitmapFont", ["fnt"]],
  ["font", ["woff2"]],
  ["text", ["txt"]],
  ["sound", ["mp3", "ogg", "mpeg", "wav", "m4a", "mp4", "aiff", "wma", "mid"]],
];

/** The type that a file's ending suggests; raw bytes when it suggests none. */
export function resourceTypeOf(url: string): ResourceType {
  const extension = extensionOf(url);
  return EXTENSIONS.find(([, extensions]) => extensions.includes(extension))?.[0] ?? "bin";
}
