import { join } from "node:path";
import { paths } from "../paths";
import { withProgress } from "../progress";
import { run } from "../run";
import { whenStale } from "./whenStale";

/** Recipes import tokens, ids and formats from the client, so its sources count too. */
const INPUTS = ["sandbox/content", "src", "package-lock.json"];

/** Brings the built content up to date, in a process of its own so that it reads the recipes as they are now. */
export function ensureContent(): Promise<void> {
  const step = { name: "content", inputs: INPUTS, output: join(paths.resources, "manifest.json") };
  return whenStale(step, () =>
    withProgress("Building the content", () => run("tsx", ["sandbox/content/build/cli.ts"])),
  );
}
