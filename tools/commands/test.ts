import { ensureChromium } from "../browser/chromium";
import { ensureClient } from "../build/ensureClient";
import { ensureTestContent } from "../build/ensureContent";
import { withProgress } from "../progress";
import { run } from "../run";

/** Every check, the quickest first. Each kind of test fills all cores; what comes before them does so only together. */
export default async function test(): Promise<void> {
  await allOf([
    ensureChromium(),
    withProgress("Type check", () => run("tsc", ["--noEmit"])),
    withProgress("Lint", () => run("biome", ["check", "--error-on-warnings"])),
    ensureTestContent(),
    ensureClient("journeys"),
    // That takes one core, whenever it comes, and the result is kept.
    withProgress("Compiling the journeys", () => run("playwright", ["test", "--list", "--reporter=null"])),
  ]);
  await withProgress("Rule tests", () => run("vitest", ["run"]));
  await withProgress("Journeys", () => run("playwright", ["test"]));
}

/** Fails only when all have ended, so that no program is left running. */
async function allOf(jobs: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(jobs);
  await Promise.all(jobs);
}
