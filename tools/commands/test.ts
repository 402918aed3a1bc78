import { ensureChromium } from "../browser/chromium";
import { ensureContent } from "../build/ensureContent";
import { withProgress } from "../progress";
import { run } from "../run";

/** Every check, the quickest first. */
export default async function test(): Promise<void> {
  await ensureChromium();
  await withProgress("Type check", () => run("tsc", ["--noEmit"]));
  await withProgress("Lint", () => run("biome", ["check", "--error-on-warnings"]));
  await ensureContent();
  await withProgress("Rule tests", () => run("vitest", ["run"]));
  await withProgress("Journeys", () => run("playwright", ["test"]));
}
