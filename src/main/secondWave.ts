import type { FeatureDefinition } from "@/core/features/defineFeature";
import { afterThisTask } from "@/engine";
import { inStartOrder } from "./inStartOrder";

/** All features but those of `firstWave.ts`. The build puts a few into each file, so that none takes long to run. */
const features = {
  ...import.meta.glob<FeatureDefinition>(
    [
      "../**/feature.ts",
      "!../{core,widgets,login,world,battle}/**",
      "!../mainui/{feature,settings/feature}.ts",
      "!../guide/{opening,story}/**",
      "!../shikigami/{model,map,skills}/**",
      "!../pve/campaign/feature.ts",
      "!../platform/{bridge,indulge}/**",
    ],
    { import: "default" },
  ),
  ...import.meta.glob<FeatureDefinition>("../battle/debug/feature.ts", { import: "default" }),
};

/** One after the other: a file that came late would hold back the later ones, and then run in one task with them all. */
export async function importSecondWave(onProgress?: (share: number) => void): Promise<FeatureDefinition[]> {
  const imported: Record<string, FeatureDefinition> = {};
  const files = Object.entries(features);
  for (const [index, [path, load]] of files.entries()) {
    imported[path] = await load();
    onProgress?.((index + 1) / files.length);
  }
  // The last file has just run.
  await new Promise<void>(afterThisTask);
  return inStartOrder(imported);
}
