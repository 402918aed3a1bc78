/*
 * Gives the build its content through a lazy glob, in one of two roles. On the main thread it only
 * offers `runBundledBuild`; in a worker, loading the module does the work.
 */
import { isMainThread, workerData } from "node:worker_threads";
import type { Bundle } from "./Bundle";
import type { ContentModule, LoadModule } from "./findContent";
import { CACHE_FOLDER } from "./locations";
import { ModuleSummaries, type Share } from "./ModuleSummaries";
import { makeTables } from "./makeTables";
import { RecipeCache } from "./RecipeCache";
import { type Purpose, runBuild } from "./runBuild";

const modules = import.meta.glob<ContentModule>(["../**/*.ts", "!../{build,art,audio}/**", "!../**/*.{test,d}.ts"]);

/** A recipe is drawn only once its module is asked for. */
const loadModule: LoadModule = async (path) => (await modules[`../${path}`]?.()) ?? {};

/** What `startBuild.js` calls. */
export function runBundledBuild(bundle: Bundle, purpose: Purpose): Promise<void> {
  return purpose.isForTables ? makeTables(bundle, loadModule) : runBuild(bundle, purpose, loadModule);
}

// A worker gets its share through `workerData`, not by a call, and the top-level await holds the
// module open until it is made.
if (!isMainThread) {
  const share: Share = workerData;
  await new ModuleSummaries(share.hashes, new RecipeCache(CACHE_FOLDER, ""), loadModule).makeShare(share);
}
