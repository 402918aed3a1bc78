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

const modules = {};
const describeModules = {
  name: "describe-modules",
  transform(code, id) {
    modules[id] = { code, imports: [] };
  },
  generateBundle() {
    for (const id of this.getModuleIds()) if (modules[id]) modules[id].imports = this.getModuleInfo(id).importedIds;
  },
};
const keepLocations = {
  name: "keep-locations",
  transform: (code, id) => ({
    code: code.replaceAll("import.meta.url", JSON.stringify(pathToFileURL(id).href)),
    map: null,
  }),
};

process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => process.exit(1));
try {
  await build({
    root,
    configFile: false,
    logLevel: "error",
    publicDir: false,
    resolve: { tsconfigPaths: true },
    plugins: [describeModules, keepLocations],
    build: {
      ssr: "sandbox/content/build/bundledBuild.ts",
      outDir: folder,
      minify: false,
      // Faults are reported with their place in the source.
      sourcemap: true,
      rolldownOptions: { output: { codeSplitting: false, entryFileNames: "build.mjs" } },
    },
  });
  process.setSourceMapsEnabled(true);
  const { href: url } = pathToFileURL(join(folder, "build.mjs"));
  const { runBundledBuild } = await import(url);
  await runBundledBuild({ url, modules }, process.argv.includes("--on-demand"));
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
