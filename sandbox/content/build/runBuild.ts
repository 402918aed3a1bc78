import { join } from "node:path";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { pictureFaults } from "../art/pictureFaults";
import { type Bundle, hashContentModules } from "./Bundle";
import { ContentError } from "./ContentError";
import { readCodeTexts } from "./characters";
import { encoderVersion } from "./encoderVersion";
import { FileMaker } from "./FileMaker";
import { findContent, type LoadModule } from "./findContent";
import { inputsOf, isUpToDate, lacksGoodPictures, removeStamp, stampBuild } from "./inputs";
import { BUILD_FOLDER, CACHE_FOLDER, CLIENT_FOLDER, RESOURCE_FOLDER } from "./locations";
import { ModuleSummaries } from "./ModuleSummaries";
import { orderOfNeed } from "./orderOfNeed";
import type { Plan } from "./Plan";
import type { PlannedPicture } from "./PlannedContent";
import { planContent } from "./planContent";
import { quickPictures } from "./quickPictures";
import { RecipeCache } from "./RecipeCache";
import { withLock } from "./withLock";
import { writeManifest, writePlan } from "./writePlan";

const LOCK_FILE = join(BUILD_FOLDER, "content.lock");
const PROGRESS_INTERVAL_MS = 5000;

export interface Purpose {
  isOnDemand: boolean;
  isForTests: boolean;
  /** Only texts and tables are wanted. */
  isForTables: boolean;
}

/**
 * Plans the content and makes its files. On demand, the parent process hears the path of each file that it has asked
 * for once that file is there, and that of the manifest as soon as the rest can be asked for.
 */
export async function runBuild(bundle: Bundle, purpose: Purpose, loadModule: LoadModule): Promise<void> {
  // Whoever started this is gone. Another build may take over the lock, and must find nobody still writing.
  process.once("disconnect", () => process.exit(1));
  try {
    await withLock(LOCK_FILE, async () => {
      if (await isUpToDate(purpose.isForTests)) return;
      quickPictures.areWanted = purpose.isForTests && (await lacksGoodPictures());
      pictureFaults.areTolerated = purpose.isOnDemand;
      const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
      const codeTexts = readCodeTexts(CLIENT_FOLDER);
      const summaries = new ModuleSummaries(hashContentModules(bundle), cache, loadModule);
      const plan = async (load: LoadModule<PlannedPicture>) => planContent(await findContent(load), cache, codeTexts);
      if (purpose.isOnDemand) {
        const sketch = await plan(summaries.loadSketch);
        await removeStamp();
        if (!(await makeOnDemand(sketch))) return;
        // The files are the same, but whoever keeps them should know them by their content.
        await writeManifest(await plan(summaries.load), RESOURCE_FOLDER);
      } else {
        await summaries.makeAll(bundle.url);
        const exact = await plan(summaries.load);
        await removeStamp();
        await makeAll(exact);
      }
      const inputs = inputsOf(Object.keys(bundle.modules), codeTexts);
      if (inputs) await stampBuild(inputs, quickPictures.areWanted);
    });
    process.exit();
  } catch (error) {
    console.error(error instanceof ContentError ? error.message : error);
    process.exit(1);
  }
}

async function makeAll(plan: Plan): Promise<void> {
  lastReport = performance.now();
  const written = await writePlan(plan, RESOURCE_FOLDER, reportProgress);
  reportEnd(`${plan.outputs.entries().length} files, ${written} new`);
}

async function makeOnDemand(plan: Plan): Promise<boolean> {
  lastReport = performance.now();
  const maker = await FileMaker.open(plan, RESOURCE_FOLDER);
  const tellReady = (path: string) => process.send?.(path);
  process.on("message", (path) => maker.ask(String(path)).then(() => tellReady(String(path))));
  tellReady(MANIFEST_FILE);
  const isWhole = (await maker.makeRest(orderOfNeed(plan), reportProgress)) && pictureFaults.count === 0;
  reportEnd(isWhole ? "every file is made" : "some pictures have faults");
  return isWhole;
}

let lastReport = performance.now();

function reportProgress(done: number, total: number): void {
  if (performance.now() - lastReport < PROGRESS_INTERVAL_MS) return;
  lastReport = performance.now();
  console.log(`Content: ${done} of ${total} files made`);
}

function reportEnd(result: string): void {
  console.log(`Content: ${result}, in ${process.uptime().toFixed(1)} s`);
}
