/*
 * Prints a bench's figures and turns missed limits into an error. Both ask isWithinLimit, so the
 * printed verdict and the failure agree.
 */
import { CommandError } from "../run";
import type { Figure } from "./defineBench";

const NAME_WIDTH = 64;

export function printFigures(heading: string, figures: readonly Figure[]): void {
  console.log([`\n${heading}`, ...figures.map(describe)].join("\n"));
}

export function failOnMissedLimits(figures: readonly Figure[]): void {
  const missed = figures.filter((figure) => !isWithinLimit(figure));
  if (missed.length > 0) throw new CommandError(`Over the limit: ${missed.map(({ name }) => name).join("; ")}`);
}

function isWithinLimit({ value, limit }: Figure): boolean {
  return limit === undefined || value <= limit;
}

function describe(figure: Figure): string {
  const { name, value, unit, limit } = figure;
  const verdict = limit === undefined ? "" : `   (limit ${limit}: ${isWithinLimit(figure) ? "met" : "MISSED"})`;
  // Rounds to four significant digits for display only. With a limit of 100, a value of 100.04
  // prints as 100 and is still MISSED.
  return `  ${name.padEnd(NAME_WIDTH)} ${Number(value.toPrecision(4))} ${unit}${verdict}`;
}
