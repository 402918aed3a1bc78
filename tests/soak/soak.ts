import { appendFileSync } from "node:fs";
import type { Figure } from "../../tools/bench/defineBench";

/** Set by `npm run soak`, which prints what gathers there. */
const figuresFile = process.env.SOAK_FIGURES;

/** How much a fault test does: a little under `npm test`, and all of it under `npm run soak`. */
export function size<T>(forms: { ci: T; soak: T }): T {
  return figuresFile ? forms.soak : forms.ci;
}

/** Only the long form prints its figures and holds them against their limits. */
export function report(...figures: Figure[]): void {
  if (figuresFile) appendFileSync(figuresFile, figures.map((figure) => `${JSON.stringify(figure)}\n`).join(""));
}
