import { relative } from "node:path";
import type { Plugin } from "vite";
import { paths } from "../paths.ts";

/**
 * Gives everything that a root imports statically one chunk, less what an earlier root has taken. What is imported
 * on demand still loads on demand, but a page starts with a handful of requests in place of two hundred.
 *
 * @param roots By the name of the chunk, the paths of the modules whose imports it holds.
 */
export function fewChunks(roots: Readonly<Record<string, RegExp>>): Plugin {
  const chunkOf = new Map<string, string>();
  return {
    name: "few-chunks",
    buildEnd() {
      const take = (id: string, chunk: string) => {
        const { importedIds = [] } = this.getModuleInfo(id) ?? {};
        for (const imported of importedIds) {
          if (chunkOf.has(imported)) continue;
          // A screen keeps its own chunk, so that one which loads too early shows among the requests.
          if (!this.getModuleInfo(imported)?.dynamicImporters.length) chunkOf.set(imported, chunk);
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
      // Else a chunk would also take what belongs to an earlier one, which would then import it.
      codeSplitting: {
        includeDependenciesRecursively: false,
        groups: [{ debugName: "few-chunks", name: (id) => chunkOf.get(id) }],
      },
    }),
  };
}
