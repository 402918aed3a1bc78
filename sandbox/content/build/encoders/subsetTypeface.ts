import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { Worker } from "node:worker_threads";
import { type Typeface, typefaceFile } from "../../art/typefaces";
import { coarsenFont } from "./coarsenFont";

// Subsetting keeps a thread busy for seconds, so each font gets its own. Workers do not inherit the TypeScript
// loader, hence these few lines of plain JavaScript.
const WORKER_SOURCE = `
  const { parentPort, workerData: { library, font, characters, options } } = require("node:worker_threads");
  require(library)(Buffer.from(font), characters, options).then((result) => parentPort.postMessage(result));
`;

/** Vertical lines, kerning and the like, which a Chinese text in horizontal lines does without. */
const UNUSED_TABLES = ["BASE", "GPOS", "GSUB", "STAT", "vhea", "vmtx"];

/** A typeface cut down to some characters, as WOFF2. */
export async function subsetTypeface(typeface: Typeface, characters: string): Promise<Buffer> {
  const cut = { targetFormat: "truetype", noHinting: true, noLayoutClosure: true, dropTables: UNUSED_TABLES };
  const font = await runLibrary(await readFile(typefaceFile(typeface)), characters, cut);
  coarsenFont(font);
  return runLibrary(font, undefined, { targetFormat: "woff2", keepAllGlyphs: true });
}

function runLibrary(font: Buffer, characters: string | undefined, options: object): Promise<Buffer> {
  const library = createRequire(import.meta.url).resolve("subset-font");
  const workerData = { library, font, characters, options };
  return new Promise((resolve, reject) => {
    new Worker(WORKER_SOURCE, { eval: true, execArgv: [], workerData })
      .once("message", (result: Uint8Array) => resolve(Buffer.from(result)))
      .once("error", reject);
  });
}
