import type { ContentModule } from "./findContent";
import { runBuild } from "./runBuild";

const modules = import.meta.glob<ContentModule>(["../**/*.ts", "!../{build,art,audio}/**", "!../**/*.{test,d}.ts"]);

/** What `startBuild.js` calls. A recipe is drawn only once its module is asked for. */
export function runBundledBuild(inputs: readonly string[], onDemand: boolean): Promise<void> {
  return runBuild(inputs, onDemand, async (path) => (await modules[`../${path}`]?.()) ?? {});
}
