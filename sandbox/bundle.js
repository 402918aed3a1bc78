// Hundreds of modules load far sooner as one bundle than through the TypeScript loader. Hence also the plain JavaScript:
// the content build starts without that loader.
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { build } from "vite";

const root = fileURLToPath(new URL("../", import.meta.url));
const buildFolder = join(root, ".build");

const keepLocations = {
  name: "keep-locations",
  transform: (code, id) =>
    code.includes("import.meta.url")
      ? { code: code.replaceAll("import.meta.url", JSON.stringify(pathToFileURL(id).href)), map: null }
      : undefined,
};

/** Bundles a module of the sandbox with all that it imports. The file is gone when this process ends. */
export async function bundle(entry, ...plugins) {
  mkdirSync(buildFolder, { recursive: true });
  const folder = mkdtempSync(join(buildFolder, "bundle-"));
  process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
  await build({
    root,
    configFile: false,
    logLevel: "error",
    publicDir: false,
    resolve: { tsconfigPaths: true },
    plugins: [...plugins, keepLocations],
    build: {
      ssr: entry,
      outDir: folder,
      minify: false,
      // Faults are reported with their place in the source.
      sourcemap: true,
      rolldownOptions: { output: { codeSplitting: false, entryFileNames: "bundle.mjs" } },
    },
  });
  process.setSourceMapsEnabled(true);
  return pathToFileURL(join(folder, "bundle.mjs")).href;
}
