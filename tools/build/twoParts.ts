import { join, relative } from "node:path";
import type { Plugin } from "vite";
import { listFiles } from "../../sandbox/content/build/files.ts";
import { paths } from "../paths.ts";

/** Where the client that `npm start` serves is built. */
export const PLAY_CLIENT = paths.client("play");

const ENTRY = join(paths.root, "src/main/entry.ts");
const MAIN_PART = join(paths.root, "src/main/startGame.ts");
/** The one file of the second part that the first asks for. */
export const MAIN_PART_FILE = "startGame.js";
const SHARED_FOLDER = "shared";
const MODULE = /\/src\/.*\.ts$/;

/**
 * The code of the first screen, which is thus there long before that of all features. For the second part, each of its
 * modules also gets a small file that gives what the module exports.
 */
export const firstPart: Plugin = {
  name: "first-part",
  enforce: "pre",
  resolveDynamicImport: (source) =>
    source === "./startGame" ? { id: `/${MAIN_PART_FILE}`, external: "absolute" } : undefined,
  moduleParsed({ id }) {
    if (!MODULE.test(id) || id === ENTRY) return;
    const fileName = `${SHARED_FOLDER}/${relative(paths.root, id)}.js`;
    this.emitFile({ type: "chunk", id, fileName, preserveSignature: "strict" });
  },
  // Without a group, every module would become a chunk. The page's entry stays out, since another page must not run it.
  outputOptions: (options) => ({
    ...options,
    codeSplitting: { groups: [{ name: "first", test: (id) => id !== ENTRY && /\/(src|node_modules)\//.test(id) }] },
  }),
};

/** All other code. It imports the modules of the first part from there, so that the page has one copy of each. */
export function secondPart(): Plugin {
  const shared = new Map(
    listFiles(join(PLAY_CLIENT, SHARED_FOLDER)).map((file) => [
      join(paths.root, file.replace(/\.js$/, "")),
      `/${SHARED_FOLDER}/${file}`,
    ]),
  );
  return {
    name: "second-part",
    options: (options) => ({ ...options, external: [...shared.keys()], makeAbsoluteExternalsRelative: false }),
    outputOptions: (options) => ({ ...options, paths: Object.fromEntries(shared) }),
    buildStart() {
      this.emitFile({ type: "chunk", id: MAIN_PART, fileName: MAIN_PART_FILE, preserveSignature: "strict" });
    },
  };
}
