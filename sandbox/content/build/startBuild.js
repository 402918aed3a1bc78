// The process that does the work. Planning needs hundreds of modules, which load far sooner as one bundle than through
// the TypeScript loader. Hence also the plain JavaScript.
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { build } from "vite";

const root = fileURLToPath(new URL("../../../", import.meta.url));
const buildFolder = join(root, ".build");
mkdirSync(buildFolder, { recursive: true });
const folder = mkdtempSync(join(buildFolder, "recipes-"));

let inputs = [];
const listInputs = {
  name: "list-inputs",
  generateBundle() {
    inputs = [...this.getModuleIds()];
  },
};
const keepLocations = {
  name: "keep-locations",
  transform: (code, id) => ({
    code: code.replaceAll("import.meta.url", JSON.stringify(pathToFileURL(id).href)),
    map: null,
  }),
};

try {
  await build({
    root,
    configFile: false,
    logLevel: "error",
    publicDir: false,
    resolve: { tsconfigPaths: true },
    plugins: [listInputs, keepLocations],
    build: {
      ssr: "sandbox/content/build/bundledBuild.ts",
      outDir: folder,
      minify: false,
      // Faults are reported with their place in the source.
      sourcemap: "inline",
      rolldownOptions: { output: { codeSplitting: false, entryFileNames: "build.mjs" } },
    },
  });
  process.setSourceMapsEnabled(true);
  const { runBundledBuild } = await import(pathToFileURL(join(folder, "build.mjs")).href);
  rmSync(folder, { recursive: true });
  await runBundledBuild(inputs, process.argv.includes("--on-demand"));
} catch (error) {
  rmSync(folder, { recursive: true, force: true });
  console.error(error.message);
  process.exit(1);
}
