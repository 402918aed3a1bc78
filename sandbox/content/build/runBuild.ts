import { readFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { pictureFaults } from "../art/pictureFaults";
import { type Bundle, hashContentModules } from "./Bundle";
import { ContentError } from "./ContentError";
import { type CodeTexts, readCodeTexts } from "./characters";
import { FileMaker } from "./FileMaker";
import { listModules } from "./files";
import { findContent, type LoadModule } from "./findContent";
import { inputsOf, isUpToDate, removeStamp, stampBuild } from "./inputs";
import { BUILD_FOLDER, CACHE_FOLDER, CLIENT_FOLDER, CONTENT_FOLDER, RESOURCE_FOLDER } from "./locations";
import { ModuleSummaries } from "./ModuleSummaries";
import { orderOfNeed } from "./orderOfNeed";
import type { Plan } from "./Plan";
import type { PlannedPicture, PlannedSource } from "./PlannedContent";
import { planContent, planFiles } from "./planContent";
import { hashOf, RecipeCache } from "./RecipeCache";
import { withLock } from "./withLock";
import { writeManifest, writePlan } from "./writePlan";

const LOCK_FILE = join(BUILD_FOLDER, "content.lock");
const PROGRESS_INTERVAL_MS = 5000;
const FIRST_SCREEN_MODULES = /^(login\/|widgets\/theme)/;
/** These are cut to the texts of all modules. */
const LATER_FONT = /^fonts\/.*_(?!login)/;

/**
 * Plans the content and makes its files. On demand, the parent process hears the path of each file that it has asked
 * for once that file is there, and that of the manifest as soon as the rest can be asked for.
 */
export async function runBuild(bundle: Bundle, onDemand: boolean, loadModule: LoadModule): Promise<void> {
  // Whoever started this is gone. Another build may take over the lock, and must find nobody still writing.
  process.once("disconnect", () => process.exit(1));
  try {
    await withLock(LOCK_FILE, async () => {
      if (await isUpToDate()) return;
      pictureFaults.areTolerated = onDemand;
      const cache = new RecipeCache(CACHE_FOLDER, encoderVersion());
      const codeTexts = readCodeTexts(CLIENT_FOLDER);
      const summaries = new ModuleSummaries(hashContentModules(bundle), cache, loadModule);
      const inputs = inputsOf(Object.keys(bundle.modules));
      const plan = async (load: LoadModule<PlannedPicture>) => planContent(await findContent(load), cache, codeTexts);
      if (onDemand) {
        drawAhead(await findContent(summaries.loadSketch, FIRST_SCREEN_MODULES), cache, codeTexts);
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
      if (inputs) await stampBuild(inputs);
    });
    process.exit();
  } catch (error) {
    console.error(error instanceof ContentError ? error.message : error);
    process.exit(1);
  }
}

/** Fills the cache with the first screen's files while the rest is planned. A failure is told at the file's turn. */
function drawAhead(sources: readonly PlannedSource[], cache: RecipeCache, codeTexts: CodeTexts): void {
  const outputs = planFiles(sources, cache, codeTexts).plan.outputs.entries();
  for (const { key, value } of outputs) {
    if (!LATER_FONT.test(key)) value.artifact.bytes().catch(() => {});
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

/** Cached bytes stay good until the code that turns recipes into bytes changes. */
function encoderVersion(): string {
  const encoders = listModules(join(CONTENT_FOLDER, "build/encoders")).map((path) => `build/encoders/${path}`);
  const code = [...encoders, "audio/synthesise.ts"].map((path) => readFileSync(join(CONTENT_FOLDER, path), "utf8"));
  return hashOf(sharp.versions.sharp + code.join());
}
