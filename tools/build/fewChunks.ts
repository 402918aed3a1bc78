import { relative } from "node:path";
import type { Plugin } from "vite";
import { paths } from "../paths.ts";

/** Any other root has a file of its own, since a page's script runs with its file. Features are too many for that. */
const FEATURE = /\/feature\.ts$/;

interface Options {
  /** Keeps a screen out of the chunks, so that one which loads too early shows among the requests. */
  areScreensApart?: boolean;
  /** The chunk that comes in pieces, and their length in source code. Each piece imports earlier ones alone. */
  inPieces: { chunk: string; length: number };
}

/**
 * Gives everything that a root imports statically one chunk, less what an earlier root has taken. What is imported
 * on demand still loads on demand, but a page starts with a handful of requests in place of two hundred.
 *
 * @param roots By the name of the chunk, the paths of the modules whose imports it holds.
 */
export function fewChunks(
  roots: Readonly<Record<string, RegExp>>,
  { areScreensApart = false, inPieces }: Options,
): Plugin {
  const chunkOf = new Map<string, string>();
  return {
    name: "few-chunks",
    buildEnd() {
      const seen = new Set<string>();
      let length = 0;
      const place = (id: string, chunk: string) => {
        const piece = chunk === inPieces.chunk ? Math.floor(length / inPieces.length) : "";
        if (chunk === inPieces.chunk) length += this.getModuleInfo(id)?.code?.length ?? 0;
        chunkOf.set(id, `${chunk}${piece}`);
      };
      const take = (id: string, chunk: string, isRoot: boolean) => {
        if (seen.has(id)) return;
        seen.add(id);
        const { importedIds = [], dynamicImporters = [] } = this.getModuleInfo(id) ?? {};
        for (const imported of importedIds) take(imported, chunk, false);
        const isApart = isRoot ? !FEATURE.test(id) : areScreensApart && dynamicImporters.length > 0;
        if (!isApart) place(id, chunk);
      };
      const modules = [...this.getModuleIds()].map((id) => ({
        id,
        path: relative(paths.root, id).replaceAll("\\", "/"),
      }));
      // In the order in which a glob imports them.
      modules.sort((a, b) => (a.path < b.path ? -1 : 1));
      for (const [chunk, pattern] of Object.entries(roots)) {
        for (const { id, path } of modules) if (pattern.test(path)) take(id, chunk, true);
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
