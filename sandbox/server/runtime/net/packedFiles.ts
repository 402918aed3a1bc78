import { readFileSync, statSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { extname } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, brotliCompressSync, constants, gzipSync } from "node:zlib";

export type Packing = "br" | "gzip";

/** The first quality is as quick as gzip. The second takes a second for every megabyte, and leaves a tenth less. */
const [QUICK, WELL] = [6, 11].map((quality) => ({ params: { [constants.BROTLI_PARAM_QUALITY]: quality } }));
const TEXTS = new Set([".html", ".js", ".css", ".json", ".txt"]);

interface PackedFile {
  version: string;
  packing: Packing;
  bytes: Buffer;
}

/** The latest version of each file that has been packed, so that none is packed twice. */
const packedFiles = new Map<string, PackedFile>();
let lastPacked = Promise.resolve();

/** Changes with the file. */
export function versionOf(file: string): string {
  const { size, mtimeMs } = statSync(file);
  return `${size}-${mtimeMs}`;
}

/** Whoever asks first need not wait for the best packing, which later ones get. */
export function packed(file: string, packing: Packing): Buffer {
  const version = versionOf(file);
  const known = packedFiles.get(file);
  if (known?.version === version && known.packing === packing) return known.bytes;
  const content = readFileSync(file);
  const bytes = packing === "br" ? brotliCompressSync(content, QUICK) : gzipSync(content);
  packedFiles.set(file, { version, packing, bytes });
  if (packing === "br" && TEXTS.has(extname(file))) void packWell(file);
  return bytes;
}

/** One file after the other, as the threads that do it also read what is asked for. */
export function packWell(file: string): Promise<void> {
  lastPacked = lastPacked.then(async () => {
    const version = versionOf(file);
    const bytes = await promisify(brotliCompress)(await readFile(file), WELL);
    packedFiles.set(file, { version, packing: "br", bytes });
  });
  // A file that has gone in the meantime needs no packing.
  lastPacked = lastPacked.catch(() => {});
  return lastPacked;
}
