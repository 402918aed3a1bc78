/*
 * Runs as a child process that plans the login's modules without checking their references, writes
 * their files in rounds and then ends itself. The files of the first screen's groups come first,
 * then the login manifest, and only then the message to the parent, so all that it announces is on
 * disk by then. The other login files follow.
 */
import { join } from "node:path";
import { pictureFaults } from "../art/pictureFaults";
import { type Bundle, hashContentModules } from "./Bundle";
import { readCodeTexts } from "./characters";
import { encoderVersion } from "./encoderVersion";
import { writeAtomically } from "./files";
import { findContent, type LoadModule } from "./findContent";
import { CACHE_FOLDER, CLIENT_FOLDER, FIRST_SCREEN_FOLDER } from "./locations";
import { ModuleSummaries } from "./ModuleSummaries";
import { filesOfGroups } from "./orderOfNeed";
import type { Output } from "./Plan";
import { planFiles } from "./planContent";
import { RecipeCache } from "./RecipeCache";
import type { Entry } from "./Section";
import { isForLogin, isLoginModule } from "./waves";
import { bytesOf, writeLoginManifest } from "./writePlan";

const FIRST_SCREEN_GROUPS = ["login", "theme", "loading"];
/** Only some players' names need it, and it takes long to cut. */
const RARE_FONT = /_common\.woff2$/;

/**
 * Makes the login screens' files from the login's modules alone, however many features there are. The parent process
 * hears when the first screen's are there.
 */
export async function makeFirstScreen(bundle: Bundle, loadModule: LoadModule): Promise<void> {
  // When the parent is gone nobody waits for the files, so the work stops at once.
  process.once("disconnect", () => process.exit(1));
  pictureFaults.areTolerated = true;
  const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
  const { loadSketch } = new ModuleSummaries(hashContentModules(bundle), cache, loadModule);
  const sources = await findContent(loadSketch, isLoginModule);
  const { plan } = planFiles(sources, cache, readCodeTexts(CLIENT_FOLDER, "login"));

  const make = (outputs: readonly Entry<Output>[]) =>
    Promise.all(
      outputs.map(async (output) => writeAtomically(join(FIRST_SCREEN_FOLDER, output.key), await bytesOf(output))),
    );
  const shownFirst = filesOfGroups(plan, FIRST_SCREEN_GROUPS);
  const outputs = plan.outputs.entries().filter(isForLogin);
  // `make` resolves when all its files are in place, which keeps the rounds apart.
  await make(outputs.filter(({ key }) => shownFirst.includes(key)));
  await writeLoginManifest(plan, FIRST_SCREEN_FOLDER);
  // `send` exists only in a process that was started with a channel to its parent.
  process.send?.("the first screen is there");
  const others = outputs.filter(({ key }) => !shownFirst.includes(key));
  await make(others.filter(({ key }) => !RARE_FONT.test(key)));
  await make(others.filter(({ key }) => RARE_FONT.test(key)));
  // The listener for "disconnect" keeps the channel open and the process alive, so it has to end
  // itself.
  process.exit();
}
