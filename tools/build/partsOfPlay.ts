import { readFileSync } from "node:fs";
import { join, relative } from "node:path";
import type { Plugin } from "vite";
import { listFiles } from "../../sandbox/content/build/files.ts";
import { paths } from "../paths.ts";

/** Where the client that `npm start` serves is built. */
export const PLAY_CLIENT = paths.client("play");

/** For the first screen, for the first fight, and for all else. Each is a build of its own. */
const PARTS = ["playFirst", "playFight", "playRest"] as const;
type Part = (typeof PARTS)[number];

export const isPart = (mode: string): mode is Part => PARTS.some((part) => part === mode);

const ENTRY = join(paths.root, "src/main/entry.ts");
/** What one part imports on demand and a later one brings. */
const LATER_FOLDER = "later";
const LATER_LIST = "later.json";
const FIGHT_FILE = `/${LATER_FOLDER}/src/main/startGame.ts.js`;
/** Each module of the parts that are there, as a small file that gives what the module exports. */
const SHARED_FOLDER = "shared";
const MODULE = /\/src\/.*\.ts$/;

const fileOf = (folder: string, id: string) => `${folder}/${relative(paths.root, id).replaceAll("\\", "/")}.js`;

/** Whether a page may ask for a file before the part that brings it is whole. */
export const isLater = (path: string) => path.startsWith(`/${LATER_FOLDER}/`);

/** Whether that part is the last one. */
export const comesLast = (path: string) => path === "/pay.html" || (isLater(path) && path !== FIGHT_FILE);

/**
 * The code that a part needs from its first moment. It imports the modules of earlier parts from there, so that the page
 * has one copy of each. What it imports on demand is left to the next part, except in the last one.
 */
export function partOfPlay(part: Part): Plugin {
  const isFirst = part === "playFirst";
  const isLast = part === "playRest";
  const shared = isFirst ? new Map<string, string>() : sharedModules();
  const later = new Set<string>();
  return {
    name: "part-of-play",
    enforce: "pre",
    options: (options) => ({ ...options, external: [...shared.keys()], makeAbsoluteExternalsRelative: false }),
    buildStart() {
      if (isFirst) return;
      for (const path of wantedModules()) {
        const id = join(paths.root, path);
        const known = shared.get(id);
        const fileName = fileOf(LATER_FOLDER, id);
        if (known) this.emitFile({ type: "asset", fileName, source: `export * from "${known}";` });
        else this.emitFile({ type: "chunk", id, fileName, preserveSignature: "strict" });
      }
    },
    async resolveDynamicImport(source, importer) {
      if (isLast || typeof source !== "string") return;
      const module = await this.resolve(source, importer);
      if (!module || !MODULE.test(module.id)) return;
      later.add(relative(paths.root, module.id));
      return { id: `/${fileOf(LATER_FOLDER, module.id)}`, external: "absolute" };
    },
    moduleParsed({ id }) {
      if (isLast || !MODULE.test(id) || id === ENTRY) return;
      this.emitFile({ type: "chunk", id, fileName: fileOf(SHARED_FOLDER, id), preserveSignature: "strict" });
    },
    // Without a group, every module would become a chunk. The page's entry stays out, since another page must not run it.
    outputOptions: (options) => ({
      ...options,
      paths: Object.fromEntries(shared),
      ...(!isLast && {
        codeSplitting: { groups: [{ name: part, test: (id) => id !== ENTRY && /\/(src|node_modules)\//.test(id) }] },
      }),
    }),
    generateBundle() {
      if (!isLast) this.emitFile({ type: "asset", fileName: LATER_LIST, source: JSON.stringify([...later]) });
    },
  };
}

function sharedModules(): Map<string, string> {
  const folder = join(PLAY_CLIENT, SHARED_FOLDER);
  return new Map(
    listFiles(folder).map((file) => [join(paths.root, file.replace(/\.js$/, "")), `/${SHARED_FOLDER}/${file}`]),
  );
}

function wantedModules(): string[] {
  return JSON.parse(readFileSync(join(PLAY_CLIENT, LATER_LIST), "utf8"));
}
