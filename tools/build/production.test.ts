/*
 * Builds the client in memory with the project's own Vite configuration and checks which source
 * modules end up together. The production chunks are built once and shared by the tests. From them
 * fetchedWith follows static imports, starting at startGame.ts for the first wave and at the
 * feature files for both. What the features add beyond the first wave is the second, and the first
 * may neither contain its code nor use its members.
 */
import { readFileSync } from "node:fs";
import { basename, dirname, join, relative } from "node:path";
import { build, type Rolldown } from "vite";
import { beforeAll, expect, it } from "vitest";
import { paths } from "../paths";

const NOT_FOR_PLAYERS = /^(sandbox|tests|tools|bench)\/|gallery|\.test\.ts$/;
const FIRST_WAVE = /^src\/main\/startGame\.ts$/;
const BOTH_WAVES = /^src\/.*\/feature\.ts$/;
/**
 * The lookahead spares the folders named in it: src/advance/wings/views/ matches, and
 * src/core/views/ does not.
 */
const VIEW_OF_A_FEATURE = /^src\/(?!(engine|core|widgets|login|world|mainui)\/).*\/views\//;
/** The views that stand on the main screen or on the map. Any other is opened by id, or imported when it is needed. */
const ON_THE_MAIN_SCREEN = new RegExp(
  [
    "activity/races/views/(raceButton|RankTypeTog)",
    "battle/results/views/RevivalView",
    "guide/opening/views/Newbie(AvatarShow|SkipView)",
    "guide/story/views/",
    "guide/task/views/TaskBar",
    "guide/trial/views/TurnUpToolsBar",
    "platform/indulge/views/IndulgeTime",
    "pve/boss/views/MapBossEnterEffect",
  ].join("|"),
);
/** Rules without a feature of their own. None of them needs its neighbours started. */
const BORROWED_BY_THE_FIRST_WAVE = /advance\/shared\/rules\/upgradeRows|guide\/task\/rules|pve\/modes\/floors\/rules/;
/**
 * Each key is an object as the code uses it, and each value is the interface through which source
 * files add members to it.
 */
const OPEN_OBJECTS = { App: "AppMembers", SwitchHelps: "OpenHelpers", RedPointUtils: "RedPointChecks" };
const COMMENT = /\/\*.*?\*\/|\/\/[^\n]*/gs;

const sourceOf = (id: string) => relative(paths.root, id).replaceAll("\\", "/");

async function chunksOf(mode: string): Promise<Rolldown.OutputChunk[]> {
  const configFile = join(paths.root, "vite.config.ts");
  // Nothing is written, so a built client on disk stays as it is. Without minifying, member names
  // can still be found in the code.
  const result = await build({
    configFile,
    mode,
    logLevel: "silent",
    build: { write: false, minify: false },
  });
  return "output" in result ? result.output.filter((file) => file.type === "chunk") : [];
}

let chunks: Rolldown.OutputChunk[];
beforeAll(async () => {
  chunks = await chunksOf("production");
});

/** The code of every module that is fetched with those, by its source file. */
function fetchedWith(entries: RegExp): Map<string, string> {
  const fetched = new Set(chunks.filter((chunk) => chunk.moduleIds.some((id) => entries.test(sourceOf(id)))));
  // A Set also visits what is added while it is being walked, so this follows imports to their
  // end: from a to b, then from b to c. A chunk already present is not added again, which ends
  // cycles. Chunks imported on demand are not in imports and stay out.
  for (const chunk of fetched) {
    for (const imported of chunks.filter(({ fileName }) => chunk.imports.includes(fileName))) fetched.add(imported);
  }
  const modules = [...fetched].flatMap((chunk) => Object.entries(chunk.modules));
  return new Map(modules.map(([id, { code }]) => [sourceOf(id), code ?? ""]));
}

/** What a source file adds to `App`, `SwitchHelps` and `RedPointUtils`, as its users write it. */
function membersDeclaredIn(source: string): string[] {
  const text = readFileSync(join(paths.root, source), "utf8");
  return Object.entries(OPEN_OBJECTS).flatMap(([object, type]) => {
    // Depends on the layout of the source: the interface and its closing brace are indented by two
    // spaces and its members by exactly four. A line "wings: Wings;" in AppMembers gives
    // App.wings. A file without the interface gives nothing.
    const body = text.match(new RegExp(`^  interface ${type} \\{$(.*?)^  \\}`, "ms"))?.[1] ?? "";
    return [...body.matchAll(/^ {4}(\w+)/gm)].map(([, member]) => `${object}.${member}`);
  });
}

const featuresIn = (modules: Map<string, string>) => [...modules.keys()].filter((it) => it.endsWith("/feature.ts"));

function secondWaveFeatures(): string[] {
  const firstWave = fetchedWith(FIRST_WAVE);
  return featuresIn(fetchedWith(BOTH_WAVES)).filter((source) => !firstWave.has(source));
}

it("keeps the sandbox, the gallery and the driver's hook out of the production build", async () => {
  const sourcesIn = (build: typeof chunks) => build.flatMap(({ moduleIds }) => moduleIds.map(sourceOf));
  const strangersIn = (build: typeof chunks) => sourcesIn(build).filter((source) => NOT_FOR_PLAYERS.test(source));

  // Without this, an empty list of chunks would pass the next check.
  expect(sourcesIn(chunks)).toContain("src/main/entry.ts");
  expect(strangersIn(chunks)).toEqual([]);
  // The journeys build does contain such files, which shows that the pattern can find them.
  expect(strangersIn(await chunksOf("journeys"))).toEqual(
    expect.arrayContaining(["tests/driver/page/hook.ts", "sandbox/platform/install.ts"]),
  );
});

it("leaves the features' views out of the code that starts them", () => {
  const sources = [...fetchedWith(BOTH_WAVES).keys()];

  expect(sources).toContain("src/advance/wings/PinionManager.ts");
  expect(sources.filter((source) => VIEW_OF_A_FEATURE.test(source) && !ON_THE_MAIN_SCREEN.test(source))).toEqual([]);
});

it("leaves the second wave's code out of the first", () => {
  // The closing slash keeps a folder from matching a neighbour whose name merely begins the same
  // way.
  const folders = secondWaveFeatures().map((source) => `${dirname(source)}/`);
  const strays = [...fetchedWith(FIRST_WAVE).keys()].filter((source) => folders.some((it) => source.startsWith(it)));

  expect(folders).toContain("src/advance/wings/");
  expect(strays.filter((source) => !BORROWED_BY_THE_FIRST_WAVE.test(source))).toEqual([]);
});

it("lets the first wave use no member that the second provides", () => {
  const lateMembers = secondWaveFeatures().flatMap(membersDeclaredIn);
  const uses = [...fetchedWith(FIRST_WAVE)].flatMap(([source, code]) => {
    // Comments go first, so that a member merely mentioned in one does not count as a use.
    const named = code.replace(COMMENT, "").match(/\b(App|SwitchHelps|RedPointUtils)\.\w+/g) ?? [];
    return named.filter((member) => lateMembers.includes(member)).map((member) => `${basename(source)}: ${member}`);
  });

  expect(uses).toEqual([]);
});
