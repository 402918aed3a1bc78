import { readFileSync } from "node:fs";
import { join } from "node:path";
import { listContentModules } from "./findContent";
import { CONTENT_FOLDER, PROJECT_ROOT } from "./locations";
import { hashOf } from "./RecipeCache";

/** The whole build as one file, and the modules in it by their ids, which are absolute paths. */
export interface Bundle {
  url: string;
  modules: Record<string, { code: string; imports: readonly string[] }>;
}

const SUMMARISER = "build/PlannedContent.ts";

/** Each content module by its path, with the hash of all code that its content and the summary of it come from. */
export function hashContentModules({ modules }: Bundle): Map<string, string> {
  const packages = hashOf(readFileSync(join(PROJECT_ROOT, "package-lock.json"), "utf8"));
  const codes = new Map(Object.entries(modules).map(([id, { code }]) => [id, hashOf(code)]));
  const hashModule = (path: string) => {
    const ids = new Set([SUMMARISER, path].map((each) => join(CONTENT_FOLDER, each).replaceAll("\\", "/")));
    // The set grows on the way, until all that is imported at any depth has had its turn.
    for (const id of ids) for (const imported of modules[id]?.imports ?? []) ids.add(imported);
    return hashOf([packages, ...[...ids].map((id) => codes.get(id))].join());
  };
  return new Map(listContentModules().map((path) => [path, hashModule(path)]));
}
