import { closeSync, openSync, readdirSync, readSync } from "node:fs";
import { join, sep } from "node:path";
import { paths } from "../../tools/paths";
import { pictureSize, type Size } from "./pictureSize";

/** Enough to tell the size of any picture that the content build writes. */
const HEAD_BYTES = 512;
const PICTURE = /\.(png|jpg|webp)$/;

let script: string | undefined;

/** Tells a page the size of every picture. Being a script, it stays in the browser's memory from page to page. */
export function pictureSizesScript(): string {
  script ??= `export default JSON.parse(${JSON.stringify(JSON.stringify(readSizes()))})`;
  return script;
}

function readSizes(): Record<string, Size> {
  const head = new Uint8Array(HEAD_BYTES);
  const sizes: Record<string, Size> = {};
  for (const path of readdirSync(paths.resources, { recursive: true, encoding: "utf8" })) {
    if (!PICTURE.test(path)) continue;
    const file = openSync(join(paths.resources, path), "r");
    const size = pictureSize(head.subarray(0, readSync(file, head)));
    closeSync(file);
    if (size) sizes[path.replaceAll(sep, "/")] = size;
  }
  return sizes;
}
