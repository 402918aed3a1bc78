// The process that does the work. Plain JavaScript, so that it sees every module that the TypeScript loader brings.
import { register } from "tsx/esm/api";

const loadedModules = new Set();
register({ onImport: (url) => loadedModules.add(url) });
const { runBuild } = await import("./runBuild.ts");
await runBuild(loadedModules, process.argv.includes("--on-demand"));
