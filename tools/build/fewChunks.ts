import { relative } from "node:path";
import type { Plugin } from "vite";
import { paths } from "../paths.ts";

/**
 * Gives everything that a root imports statically one chunk, less what an earlier root has taken. What is imported
 * on demand still loads on demand, but a page starts with a handful of requests in place of two hundred.
 *
 * @param roots By the name of the chunk, the paths of the modules whose imports it holds.
 * @param areScreensApart Keeps a screen out of the chunks, so that one which loads too early shows among the requests.
 * The chunks may then import one another. Otherwise each imports earlier ones alone.
 */
export function fewChunks(roots: Readonly<Record<string, RegExp>>, areScreensApart: boolean): Plugin {
  const chunkOf = new Map<string, string>();
  return {
    name: "few-chunks",
    buildEnd() {
      const take = (id: string, chunk: string) => {
        const { importedIds = [] } = this.getModuleInfo(id) ?? {};
        for (const imported of importedIds) {
          if (chunkOf.has(imported)) continue;
          const isApart = areScreensApart && this.getModuleInfo(imported)?.dynamicImporters.length;
          if (!isApart) chunkOf.set(imported, chunk);
          take(imported, chunk);
        }
      };
      for (const [chunk, pattern] of Object.entries(roots)) {
        for (const id of this.getModuleIds()) {
          if (pattern.test(relative(paths.root, id).replaceAll("\\", "/"))) take(id, chunk);
        }
      }
    },
    outputOptions: (options) => ({
      ...options,
      codeSplitting: {
        includeDependenciesRecursively: areScreensApart,
        groups: [{ debugName: "few-chunks", name: (id) => chunkOf.get(id) }],
      },
    }),
  };
}
