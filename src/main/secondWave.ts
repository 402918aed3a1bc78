import type { FeatureDefinition } from "@/core/features/defineFeature";
import { inSlices } from "@/engine";
import { inStartOrder } from "./inStartOrder";

/** All features but those of `firstWave.ts`. The build puts a few into each file, so that none takes long to run. */
const features = import.meta.glob<FeatureDefinition>(
  [
    "../**/feature.ts",
    "!../{core,widgets,login,world,battle,mainui}/**",
    "!../guide/{opening,story}/**",
    "!../shikigami/{model,map,skills}/**",
    "!../pve/campaign/feature.ts",
    "!../platform/{bridge,indulge}/**",
  ],
  { import: "default" },
);

export async function importSecondWave(): Promise<FeatureDefinition[]> {
  const imported: Promise<[path: string, FeatureDefinition]>[] = [];
  function* importAll() {
    for (const [path, load] of Object.entries(features)) yield imported.push(load().then((feature) => [path, feature]));
  }
  await inSlices(importAll());
  return inStartOrder(Object.fromEntries(await Promise.all(imported)));
}
