// Several resources in one answer: each is its length in four bytes and then its content. Length 0 is a missing file.

export const FILES_PATH = "/journey-files";
export const KNOWN_FILES_PATH = "/journey-known-files.js";
export const KNOWN_TEXTS_PATH = "/journey-known-texts/";
const LENGTH_BYTES = 4;

export function joinFiles(files: readonly (Uint8Array | undefined)[]): Uint8Array[] {
  return files.flatMap((file = new Uint8Array()) => [new Uint8Array(Uint32Array.of(file.length).buffer), file]);
}

export function splitFiles(answer: ArrayBuffer): (Uint8Array<ArrayBuffer> | undefined)[] {
  const files = [];
  for (let at = 0; at < answer.byteLength; ) {
    const [length = 0] = new Uint32Array(answer.slice(at, at + LENGTH_BYTES));
    files.push(length > 0 ? new Uint8Array(answer, at + LENGTH_BYTES, length) : undefined);
    at += LENGTH_BYTES + length;
  }
  return files;
}
