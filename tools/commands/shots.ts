/*
 * Clears old pictures, runs the sweep with the filter in its environment, then counts what is in
 * the folder and lays it out on contact sheets. A failed sweep is reported only after that.
 */
import { mkdirSync, readdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { SHEET_PREFIX, writeContactSheets } from "../contactSheets";
import { paths } from "../paths";
import { CommandError, tryRun } from "../run";

/** Pictures every listed screen whose name has the filter in it, or one of several with commas between. Further arguments are Playwright's. */
export default async function shots([filter = "", ...options]: string[]): Promise<void> {
  mkdirSync(paths.shots, { recursive: true });
  // With "bag,shop" a name needs just one of the two words. The empty filter is part of every
  // name, so it picks all pictures.
  const pictures = (words: string) =>
    readdirSync(paths.shots)
      .filter((file) => file.endsWith(".png") && words.split(",").some((word) => file.includes(word)))
      .map((file) => join(paths.shots, file));
  // Whatever is left afterwards must come from this run. An empty filter lists the old sheets
  // twice, and `force` lets the second removal pass.
  for (const stale of [...pictures(filter), ...pictures(SHEET_PREFIX)]) rmSync(stale, { force: true });

  const env = { SWEEP_FILTER: filter, SWEEP_SHOTS_DIR: paths.shots };
  const isSound = await tryRun("playwright", ["test", "sweep.journey", ...options], env);
  const taken = pictures(filter);
  console.log(
    [`${taken.length} pictures in ${paths.shots}`, ...(await writeContactSheets(taken, paths.shots))].join("\n"),
  );
  if (!isSound) throw new CommandError("The sweep failed; the pictures show what it got to.");
}
