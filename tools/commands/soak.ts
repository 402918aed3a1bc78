/*
 * Picks fault tests by file name and hands rule tests to Vitest and journeys to Playwright, one
 * after the other. Both get the path of one scratch file through `SOAK_FIGURES`, and the figures
 * found there are printed and held against their limits. Further options reach Playwright alone.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Figure } from "../bench/defineBench";
import { failOnMissedLimits, printFigures } from "../bench/figures";
import { ensureContent } from "../build/ensureContent";
import { paths } from "../paths";
import { CommandError, tryRun } from "../run";

const FOLDER = "tests/soak";

/** Runs the long form of the fault tests whose file name has the filter in it. Further arguments are Playwright's. */
export default async function soak([filter = "", ...options]: string[]): Promise<void> {
  const files = readdirSync(join(paths.root, FOLDER)).filter((file) => file.includes(filter));
  const ofKind = (ending: string) => files.filter((file) => file.endsWith(ending)).map((file) => `${FOLDER}/${file}`);
  const [rules, journeys] = [ofKind(".test.ts"), ofKind(".journey.ts")];
  // Only the two known endings count, so a helper file that matches the filter does not make a
  // run.
  if (rules.length + journeys.length === 0) throw new CommandError(`No fault test matches "${filter}".`);

  await ensureContent();
  const scratch = mkdtempSync(join(tmpdir(), "soak-"));
  const env = { SOAK_FIGURES: join(scratch, "figures") };
  const rulesHold =
    rules.length === 0 || (await tryRun("vitest", ["run", ...rules, "--testTimeout=0", "--silent=false"], env));
  // Runs even if the rule tests have failed, so that one run shows the result of both kinds.
  const journeysHold =
    journeys.length === 0 || (await tryRun("playwright", ["test", ...journeys, "--timeout=0", ...options], env));
  const figures = readFigures(env.SOAK_FIGURES);
  rmSync(scratch, { recursive: true });

  printFigures("Figures", figures);
  // The figures are already printed by now, and a failed test is reported ahead of a missed limit.
  if (!rulesHold || !journeysHold) throw new CommandError("A fault test failed.");
  failOnMissedLimits(figures);
}

function readFigures(file: string): Figure[] {
  // The flag `a+` creates a missing file, so a run that wrote no figures gives an empty list
  // instead of an error.
  const lines = readFileSync(file, { encoding: "utf8", flag: "a+" }).split("\n");
  // One JSON object per line; the filter drops the empty piece after the last line break.
  return lines.filter(Boolean).map((line) => JSON.parse(line));
}
