import { createRequire } from "node:module";
import { Worker } from "node:worker_threads";
import { type Typeface, typefaceFile } from "../../art/typefaces";

// Subsetting keeps a thread busy for seconds, so each font gets its own. Workers do not inherit the TypeScript
// loader, hence these few lines of plain JavaScript.
const WORKER_SOURCE = `
  const { parentPort, workerData: { library, file, characters } } = require("node:worker_threads");
  const options = { targetFormat: "woff2", noHinting: true, noLayoutClosure: true, keepFeatures: ["kern"] };
  require(library)(require("node:fs").readFileSync(file), characters, options)
    .then((font) => parentPort.postMessage(font));
`;

/** A typeface cut down to some characters, as WOFF2. */
export function subsetTypeface(typeface: Typeface, characters: string): Promise<Buffer> {
  const library = createRequire(import.meta.url).resolve("subset-font");
  const workerData = { library, file: typefaceFile(typeface), characters };
  return new Promise((resolve, reject) => {
    new Worker(WORKER_SOURCE, { eval: true, execArgv: [], workerData })
      .once("message", (font: Uint8Array) => resolve(Buffer.from(font)))
      .once("error", reject);
  });
}
