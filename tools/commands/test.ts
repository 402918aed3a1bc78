import { ensureChromium } from "../browser/chromium";
import { ensureClient } from "../build/ensureClient";
import { ensureTestContent } from "../build/ensureContent";
import { withProgress } from "../progress";
import { run } from "../run";

/** Every check, the quickest first. The content build leaves cores idle, and few rule tests wait for its end. */
export default async function test(): Promise<void> {
  const quickChecks = allOf([
    ensureChromium(),
    withProgress("Type check", () => run("tsc", ["--noEmit"])),
    withProgress("Lint", () => run("biome", ["check", "--error-on-warnings"])),
    ensureClient("journeys"),
  ]);
  await allOf([
    ensureTestContent(),
    quickChecks.then(() => withProgress("Rule tests", () => run("vitest", ["run"]))),
    // It does so on one core, and keeps the result.
    withProgress("Compiling the journeys", () => run("playwright", ["test", "--list", "--reporter=null"])),
  ]);
  await withProgress("Journeys", () => run("playwright", ["test"]));
}

/** Fails only when all have ended, so that no program is left running. */
async function allOf(jobs: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(jobs);
  await Promise.all(jobs);
}
