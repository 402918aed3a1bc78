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
import { planFiles } from "./planContent";
import { RecipeCache } from "./RecipeCache";
import { isLoginModule } from "./waves";
import { bytesOf, writeLoginManifest } from "./writePlan";

const FIRST_SCREEN_GROUPS = ["login", "theme", "loading"];

/** Makes the first screen's files from the login's modules alone, however many features there are. */
export async function makeFirstScreen(bundle: Bundle, loadModule: LoadModule): Promise<void> {
  pictureFaults.areTolerated = true;
  const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
  const { loadSketch } = new ModuleSummaries(hashContentModules(bundle), cache, loadModule);
  const sources = await findContent(loadSketch, isLoginModule);
  const { plan } = planFiles(sources, cache, readCodeTexts(CLIENT_FOLDER, "login"));

  const needed = filesOfGroups(plan, FIRST_SCREEN_GROUPS);
  const outputs = plan.outputs.entries().filter(({ key }) => needed.includes(key));
  await Promise.all(
    outputs.map(async (output) => writeAtomically(join(FIRST_SCREEN_FOLDER, output.key), await bytesOf(output))),
  );
  await writeLoginManifest(plan, FIRST_SCREEN_FOLDER);
  process.exit();
}
