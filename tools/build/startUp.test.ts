/*
 * Builds the production client in memory and follows static imports outwards from the chunk that
 * holds `startGame.ts`. The modules of every chunk reached this way are what the start must load.
 * The test fails if a feature's view is among them, unless it is on the list of exceptions.
 */
import { join, relative } from "node:path";
import { build, type Rolldown } from "vite";
import { expect, it } from "vitest";
import { paths } from "../paths";

const MAIN_PART = "src/main/startGame.ts";
/**
 * `src/guide/task/views/TaskBar.ts` matches, while the lookahead rules out `src/core/` and the
 * other shared folders.
 */
const VIEW_OF_A_FEATURE = /^src\/(?!(engine|core|widgets|login|world|mainui)\/).*\/views\//;
/** The views that stand on the main screen or on the map. Any other is opened by id, or imported when it is needed. */
const ON_THE_MAIN_SCREEN = new RegExp(
  [
    "battle/results/views/RevivalView",
    "guide/opening/views/Newbie(AvatarShow|SkipView)",
    "guide/story/views/",
    "guide/task/views/TaskBar",
    "guide/trial/views/TurnUpToolsBar",
    "platform/indulge/views/IndulgeTime",
    "pve/boss/views/MapBossEnterEffect",
  ].join("|"),
);

const sourceOf = (id: string) => relative(paths.root, id).replaceAll("\\", "/");

async function productionChunks(): Promise<Rolldown.OutputChunk[]> {
  const configFile = join(paths.root, "vite.config.ts");
  const result = await build({
    configFile,
    mode: "production",
    logLevel: "silent",
    build: { write: false, minify: false },
  });
  // `build` may also give an array or a watcher. Either ends as an empty list, which the
  // `toContain` below turns into a failure.
  return "output" in result ? result.output.filter((file) => file.type === "chunk") : [];
}

it("leaves the features' views out of the code that starts the game", { timeout: 120_000 }, async () => {
  const chunks = await productionChunks();
  const startUp = new Set(chunks.filter((chunk) => chunk.moduleIds.map(sourceOf).includes(MAIN_PART)));
  // A `Set` also visits what is added during the loop, so imports of imports are followed, and a
  // cycle ends because no chunk is added twice. `imports` leaves out dynamic imports.
  for (const chunk of startUp) {
    for (const imported of chunks.filter(({ fileName }) => chunk.imports.includes(fileName))) startUp.add(imported);
  }
  const sources = [...startUp].flatMap((chunk) => chunk.moduleIds.map(sourceOf));

  // Without a module known to be in the start, an empty list of sources would pass the next check.
  expect(sources).toContain("src/advance/wings/PinionManager.ts");
  expect(sources.filter((source) => VIEW_OF_A_FEATURE.test(source) && !ON_THE_MAIN_SCREEN.test(source))).toEqual([]);
});
