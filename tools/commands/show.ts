import { join, resolve } from "node:path";
import { withScriptPage } from "../browser/withScriptPage";
import { paths } from "../paths";
import { CommandError } from "../run";

/** Time for pictures to arrive and a frame to be drawn. */
const SETTLE_MS = 500;

/** Runs one script on an empty page and saves a picture of the result: the quick way to look at something. */
export default async function show([script, picture = join(paths.shots, "show.png")]: string[]): Promise<void> {
  if (!script) throw new CommandError("Usage: npm run show -- <script.ts> [picture.png]");
  await withScriptPage(resolve(script), async (page, result) => {
    if (result !== undefined) console.log(result);
    await page.waitForTimeout(SETTLE_MS);
    await page.screenshot({ path: picture });
  });
  console.log(picture);
}
