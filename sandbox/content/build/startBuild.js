// The process that does the work.
import { bundle } from "../../bundle.js";

const modules = {};
/**
 * Fills `modules` while bundling: the code as each module passes through, the imports only at the
 * end, when the module graph is complete.
 */
const describeModules = {
  name: "describe-modules",
  transform(code, id) {
    modules[id] = { code, imports: [] };
  },
  generateBundle() {
    for (const id of this.getModuleIds()) if (modules[id]) modules[id].imports = this.getModuleInfo(id).importedIds;
  },
};

for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => process.exit(1));
try {
  const entry = process.argv.includes("--first-screen") ? "bundledFirstScreen.ts" : "bundledBuild.ts";
  const url = await bundle(`sandbox/content/build/${entry}`, describeModules);
  // Imported after bundling, because the URL comes from it and `modules` must be full before the
  // build hashes it.
  const { runBundledBuild } = await import(url);
  await runBundledBuild(
    { url, modules },
    {
      isOnDemand: process.argv.includes("--on-demand"),
      isForTests: process.argv.includes("--for-tests"),
      isForTables: process.argv.includes("--tables"),
    },
  );
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
