// Plain JavaScript, since workers do not inherit the TypeScript loader.
import { parentPort, workerData } from "node:worker_threads";
import { register } from "tsx/esm/api";

const loadedModules = new Set();
// Must come before the imports below, which need the loader for TypeScript and are recorded by it.
register({ onImport: (url) => loadedModules.add(url) });
const { pictureFaults } = await import("../art/pictureFaults.ts");
pictureFaults.areTolerated = workerData.faultsAreTolerated;
const { loadShare } = await import("./findContent.ts");
const share = await loadShare(workerData.paths);
// The faults are read last, once the share has been loaded.
parentPort.postMessage({ ...share, loadedModules, faults: pictureFaults.count });
