import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Bench, Figure } from "../bench/defineBench";
import { paths } from "../paths";
import { CommandError } from "../run";

const NAME_WIDTH = 64;

/** Runs the benchmarks whose file name has the filter in it, one after another, and fails on a missed limit. */
export default async function bench([filter = ""]: string[]): Promise<void> {
  const folder = join(paths.root, "bench");
  const files = readdirSync(folder).filter((file) => file.endsWith(".bench.ts") && file.includes(filter));
  if (files.length === 0) throw new CommandError(`No benchmark matches "${filter}".`);

  const missed: Figure[] = [];
  for (const file of files) {
    const { default: measure }: { default: Bench } = await import(pathToFileURL(join(folder, file)).href);
    const figures = await measure();
    console.log([`\n${file}`, ...figures.map(describe)].join("\n"));
    missed.push(...figures.filter((figure) => !isWithinLimit(figure)));
  }
  if (missed.length > 0) throw new CommandError(`Over the limit: ${missed.map(({ name }) => name).join("; ")}`);
}

function isWithinLimit({ value, limit }: Figure): boolean {
  return limit === undefined || value <= limit;
}

function describe(figure: Figure): string {
  const { name, value, unit, limit } = figure;
  const verdict = limit === undefined ? "" : `   (limit ${limit}: ${isWithinLimit(figure) ? "met" : "MISSED"})`;
  return `  ${name.padEnd(NAME_WIDTH)} ${Number(value.toPrecision(4))} ${unit}${verdict}`;
}
