/*
 * Lists the folder above, imports its modules one after another and keys their default exports by
 * path without extension. Callers share one promise, even while it is pending or after it has
 * failed.
 */
import { readdirSync } from "node:fs";
import { join, sep } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import type { ServerFeature } from "./api/defineServerFeature";

const SERVER_DIR = fileURLToPath(new URL("..", import.meta.url));

type FeatureSet = Readonly<Record<string, ServerFeature>>;

let loaded: Promise<FeatureSet> | undefined;

/** The default export of every module under `sandbox/server/`, by its path. Later calls give the same again. */
export function loadFeatures(): Promise<FeatureSet> {
  loaded ??= importAll();
  return loaded;
}

async function importAll(): Promise<FeatureSet> {
  // Separators become slashes before the `runtime/` filter, which would otherwise miss
  // `runtime\log.ts` on Windows. Sorting fixes the order of import.
  const paths = readdirSync(SERVER_DIR, { recursive: true, encoding: "utf8" })
    .map((path) => path.replaceAll(sep, "/"))
    .filter((path) => path.endsWith(".ts") && !path.endsWith(".test.ts") && !path.startsWith("runtime/"))
    .sort();

  const features: Record<string, ServerFeature> = {};
  for (const path of paths) {
    const module: { default?: ServerFeature } = await import(pathToFileURL(join(SERVER_DIR, path)).href);
    if (module.default) features[path.replace(/\.ts$/, "")] = module.default;
  }
  return features;
}
