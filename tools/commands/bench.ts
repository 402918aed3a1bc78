/*
 * Finds benchmark files by name, imports them all, then measures them in turn. Each file's figures
 * are printed as soon as it ends, and the limits are judged once over all of them.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Bench, Figure } from "../bench/defineBench";
import { failOnMissedLimits, printFigures } from "../bench/figures";
import { paths } from "../paths";
import { CommandError } from "../run";

interface BenchModule {
  default: Bench;
  runsLast?: boolean;
}

/** Runs the benchmarks whose file name has the filter in it, one after another, and fails on a missed limit. */
export default async function bench([filter = ""]: string[]): Promise<void> {
  const folder = join(paths.root, "bench");
  const files = readdirSync(folder).filter((file) => file.endsWith(".bench.ts") && file.includes(filter));
  if (files.length === 0) throw new CommandError(`No benchmark matches "${filter}".`);

  const load = (file: string): Promise<BenchModule> => import(pathToFileURL(join(folder, file)).href);
  // The module is spread last, so its own `runsLast`, if exported, replaces the default `false`.
  const benches = await Promise.all(files.map(async (file) => ({ file, runsLast: false, ...(await load(file)) })));

  const all: Figure[] = [];
  // `false` counts as 0 and `true` as 1. The sort is stable, so files with equal flags keep their
  // order from the folder.
  for (const { file, default: measure } of benches.sort((a, b) => Number(a.runsLast) - Number(b.runsLast))) {
    const figures = await measure();
    printFigures(file, figures);
    all.push(...figures);
  }
  // Stands after the loop so that a missed limit does not hide the figures of later benchmarks.
  failOnMissedLimits(all);
}
