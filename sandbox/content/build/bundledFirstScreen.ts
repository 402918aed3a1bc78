import type { Bundle } from "./Bundle";
import type { ContentModule } from "./findContent";
import { makeFirstScreen } from "./makeFirstScreen";

const modules = import.meta.glob<ContentModule>(["../login/**/*.ts", "../widgets/theme*", "../widgets/theme/*.ts"]);

/** What `startBuild.js` calls for the first screen. The bundle lacks all other content, and so is soon there. */
export function runBundledBuild(bundle: Bundle): Promise<void> {
  return makeFirstScreen(bundle, async (path) => (await modules[`../${path}`]?.()) ?? {});
}
