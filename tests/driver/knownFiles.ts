import { closeSync, openSync, readdirSync, readFileSync, readSync } from "node:fs";
import { join, sep } from "node:path";
import { paths } from "../../tools/paths";
import { pictureSize, type Size } from "./pictureSize";

/** Enough to tell the size of any picture that the content build writes. */
const HEAD_BYTES = 512;
const PICTURE = /\.(png|jpg|webp)$/;
/** Small, and every page asks for dozens of them. */
const DESCRIPTION = /^(sheets|effect)\/.*\.json$/;
const SOUND = /\.mp3$/;

/** What a page can go by in place of a file: a picture's size, or the text. A sound stays silent, and so empty. */
export type KnownFile = Size | string;

let script: string | undefined;

/** Tells a page about files that it need not fetch. Being a script, it stays in the browser's memory from page to page. */
export function knownFilesScript(): string {
  script ??= `export default JSON.parse(${JSON.stringify(JSON.stringify(readFiles()))})`;
  return script;
}

function readFiles(): Record<string, KnownFile> {
  const files: Record<string, KnownFile> = {};
  for (const file of readdirSync(paths.resources, { recursive: true, encoding: "utf8" })) {
    const path = file.replaceAll(sep, "/");
    const known = readKnown(path, join(paths.resources, file));
    if (known !== undefined) files[path] = known;
  }
  return files;
}

function readKnown(path: string, file: string): KnownFile | undefined {
  if (DESCRIPTION.test(path)) return readFileSync(file, "utf8");
  if (SOUND.test(path)) return "";
  return PICTURE.test(path) ? pictureSize(readHead(file)) : undefined;
}

const head = new Uint8Array(HEAD_BYTES);

function readHead(path: string): Uint8Array {
  const file = openSync(path, "r");
  const length = readSync(file, head);
  closeSync(file);
  return head.subarray(0, length);
}
