import { ensureChromium } from "../browser/chromium";
import { ensureClient } from "../build/ensureClient";
import { ensureTestContent } from "../build/ensureContent";
import { withProgress } from "../progress";
import { run } from "../run";

/** Every check. The journeys start as soon as they can, as the rule tests leave cores idle at their end. */
export default async function test(): Promise<void> {
  const quickChecks = allOf([
    withProgress("Type check", () => run("tsc", ["--noEmit"])),
    withProgress("Lint", () => run("biome", ["check", "--error-on-warnings"])),
  ]);
  const journeysReady = allOf([
    quickChecks,
    ensureTestContent(),
    ensureChromium(),
    ensureClient("journeys"),
    // It does so on one core, and keeps the result.
    withProgress("Compiling the journeys", () => run("playwright", ["test", "--list", "--reporter=null"])),
  ]);
  await allOf([
    quickChecks.then(() => withProgress("Rule tests", () => run("vitest", ["run"]))),
    journeysReady.then(() => withProgress("Journeys", () => run("playwright", ["test"]))),
  ]);
}

/** Fails only when all have ended, so that no program is left running. */
async function allOf(jobs: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(jobs);
  await Promise.all(jobs);
}
