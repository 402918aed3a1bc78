/*
 * Tests the project's lint settings by running Biome on small throwaway projects. Each test gives
 * file texts to `lint`, which writes them beside copies of the real settings and turns the
 * reported errors into sorted strings of file and rule. The first test crosses the layers with the
 * folders found in `src`, so a new folder is covered without an edit here. The other two check
 * import cycles and spread literals.
 */
import { spawnSync } from "node:child_process";
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { expect, it, onTestFinished } from "vitest";
import { paths } from "./paths";

const BIOME = join(paths.root, "node_modules/@biomejs/biome/bin/biome");
/**
 * Copied to the same relative paths in the throwaway project. A further file that the settings
 * come to depend on has to be added here.
 */
const SETTINGS = ["biome.json", "tools/plainLiterals.grit", "tsconfig.json", "package.json", ".gitignore"];

/** Lints a project of these files under our configuration, and gives "file rule" for each error. */
function lint(files: Record<string, string>): string[] {
  const project = mkdtempSync(join(tmpdir(), "layers-"));
  // This registers with the running test, so `lint` can only be called inside one. The folder goes
  // away when the test fails, too.
  onTestFinished(() => rmSync(project, { recursive: true }));
  const settings = SETTINGS.map((name) => [name, readFileSync(join(paths.root, name), "utf8")] as const);
  for (const [name, text] of [...settings, ...Object.entries(files)]) {
    mkdirSync(dirname(join(project, name)), { recursive: true });
    writeFileSync(join(project, name), text);
  }
  // The pattern below reads the one-line format of this reporter. The limit on diagnostics is
  // lifted because an error cut from the output would look like an allowed import.
  const args = [BIOME, "lint", "--reporter=github", "--max-diagnostics=none"];
  const { stdout } = spawnSync(process.execPath, args, { cwd: project, encoding: "utf8" });
  // Keeps errors and ignores warnings. A title such as `lint/style/noRestrictedImports` is cut to
  // its last part; the optional group also lets a bare `plugin` match. The path is kept from
  // `src/` on.
  const errors = stdout.matchAll(/^::error title=(?:lint\/\w+\/)?(\w+),file=.*?(src\/[^,]+)/gm);
  return [...errors].map(([, rule, file]) => `${file} ${rule}`).sort();
}

/** The layers below the features, lowest first. The folders of one may import one another. */
const LAYERS = [["engine"], ["core"], ["widgets"], ["world"], ["battle", "mainui", "guide"]];
/**
 * Includes the features, which are in no layer below and so have to be refused to each layer.
 */
const FOLDERS = readdirSync(join(paths.root, "src"));

type Import = [folder: string, source: string, allowed: boolean];

/** Every folder of `src`, imported by each layer in both ways that an import can be written. */
const BETWEEN_FOLDERS = LAYERS.flatMap((layer, n) => {
  // A layer may import itself and those before it: for `core`, at n = 1, that is `engine` and
  // `core`.
  const allowed = LAYERS.slice(0, n + 1).flat();
  return layer.flatMap((folder) =>
    FOLDERS.flatMap((other): Import[] => [
      [`${folder}/ui`, `@/${other}/Model`, allowed.includes(other)],
      [`${folder}/ui`, `../../${other}/Model`, allowed.includes(other)],
    ]),
  );
});

/**
 * The cases written by hand add what the generated pairs lack: packages, deeper folders, a folder
 * that does not exist, imports between features, and the sandbox.
 */
const IMPORTS: Import[] = [
  ...BETWEEN_FOLDERS,
  ["engine/ui", "../display/Bitmap", true],
  ["engine/ui", "pixi.js", true],
  ["core", "../widgets/theme", false],
  ["core/ui", "@/engine", true],
  ["core/ui", "pixi.js", false],
  ["world/map/tiles", "../../../guild/GuildManager", false],
  ["world", "@/brandNewFeature/Model", false],
  ["guild/hall", "@/shop/ShopManager", true],
  ["guild/hall", "@/main/startGame", false],
  ["guild/hall", "pixi.js", false],
  ["guild/hall", "@sandbox/server/guild", false],
  ["main", "../../sandbox/platform/install", false],
  ["main", "@/guild/hall/feature", true],
];

it("lets imports point down only", () => {
  // The number makes each file name unique, so an error leads back to a single import.
  const cases = IMPORTS.map(([folder, source, allowed], n) => ({
    folder,
    source,
    allowed,
    file: `src/${folder}/case${n}.ts`,
  }));
  // All cases go through one run of the linter, which saves starting it for each.
  const errors = lint(Object.fromEntries(cases.map(({ file, source }) => [file, `export { x } from "${source}";`])));
  const refused = cases.filter(({ file }) => errors.includes(`${file} noRestrictedImports`));
  const named = (list: typeof cases) => list.map(({ folder, source }) => `${folder} imports ${source}`);
  // Compares readable names, so a failure says which import was wrongly allowed or refused.
  expect(named(refused)).toEqual(named(cases.filter(({ allowed }) => !allowed)));
  // The comparison above looks at one rule only; this count catches an error from any other.
  expect(errors).toHaveLength(refused.length);
});

it("forbids a cycle of values, through aliases too, and allows one of types", () => {
  const errors = lint({
    "src/guild/a.ts": `import { b } from "@/shop/b"; export const a = () => b;`,
    "src/shop/b.ts": `import { a } from "../guild/a"; export const b = () => a;`,
    "src/shop/c.ts": `import type { d } from "./d"; export const c = (it: typeof d) => it;`,
    "src/shop/d.ts": `import { c } from "./c"; export const d: unknown = c;`,
  });
  // `c.ts` and `d.ts` import each other as well, but one direction is a type import, so neither is
  // reported.
  expect(errors).toEqual(["src/guild/a.ts noImportCycles", "src/shop/b.ts noImportCycles"]);
});

it("refuses a literal that is spread into another, and allows the spread of a named one", () => {
  const errors = lint({
    "src/guild/a.ts": `const common = { a: 1 }; export const a = { ...common, ...{ b: 2 } };`,
    "src/guild/b.ts": `export const b = (it: string) => [it, ...[it, it]];`,
    "src/guild/c.ts": `const common = { a: 1 }; export const c = [{ ...common, b: 2 }, ...[1, 2].map(String)];`,
  });
  // `c.ts` passes because it spreads a variable and the result of a call, not a bare literal.
  expect(errors).toEqual(["src/guild/a.ts plugin", "src/guild/b.ts plugin"]);
});
