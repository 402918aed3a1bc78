import { ensureChromium } from "../browser/chromium";
import { ensureClient } from "../build/ensureClient";
import { ensureTestContent } from "../build/ensureContent";
import { withProgress } from "../progress";
import { run } from "../run";

/** Every check, the quickest first. What the journeys need leaves cores idle, and few rule tests wait for it. */
export default async function test(): Promise<void> {
  const quickChecks = allOf([
    withProgress("Type check", () => run("tsc", ["--noEmit"])),
    withProgress("Lint", () => run("biome", ["check", "--error-on-warnings"])),
  ]);
  await allOf([
    ensureTestContent(),
    ensureChromium(),
    ensureClient("journeys"),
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
