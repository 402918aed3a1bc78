import { execFileSync } from "node:child_process";
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { run } from "../run";

/** "items" for `src/items/bag/rules.ts`, and for its handlers, content and tests. */
const AREA = /^(?:src|tests|sandbox\/(?:server|content))\/(\w+)\//;
const SOURCE = /\.(ts|js)$/;

/** For work in progress: checks what has changed since the branch left `main`, or another given base. */
export default async function check([base = "main"]: string[]): Promise<void> {
  const changed = changedSince(base);
  const sources = changed.filter((file) => SOURCE.test(file));
  const areas = [...new Set(changed.flatMap((file) => AREA.exec(file)?.[1] ?? []))].sort();

  await withProgress("Type check", () => run("tsc", ["--noEmit"]));
  if (changed.length > 0) {
    const options = ["--error-on-warnings", "--no-errors-on-unmatched"];
    await withProgress("Lint of changed files", () => run("biome", ["check", ...options, ...changed]));
  }
  if (sources.length > 0) {
    const files = [...sources, ...areas.flatMap(serverTests)];
    await withProgress("Related rule tests", () => run("vitest", ["related", "--run", "--passWithNoTests", ...files]));
  }
  if (areas.length > 0) {
    const folders = areas.map((area) => `tests/${area}/`);
    await withProgress(`Journeys in ${folders.join(" ")}`, () =>
      run("playwright", ["test", "--pass-with-no-tests", ...folders]),
    );
  }
  console.log("Left out: all other journeys, the sweep of the screens, and what no changed file is imported by.");
}

/** Committed or not, but not what was deleted. */
function changedSince(base: string): string[] {
  const git = (...args: string[]) =>
    execFileSync("git", args, { cwd: paths.root, encoding: "utf8" }).split("\n").filter(Boolean);
  const [fork = base] = git("merge-base", base, "HEAD");
  return [...git("diff", "--name-only", "--diff-filter=d", fork), ...git("ls-files", "--others", "--exclude-standard")];
}

/** The server finds its handlers by their folder, so no import tells which of them a test needs. */
function serverTests(area: string): string[] {
  const folder = `sandbox/server/${area}`;
  const isThere = readdirSync(join(paths.root, "sandbox/server")).includes(area);
  const files = isThere ? readdirSync(join(paths.root, folder), { recursive: true, encoding: "utf8" }) : [];
  return files.filter((file) => file.endsWith(".test.ts")).map((file) => `${folder}/${file}`);
}
