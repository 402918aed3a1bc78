import type { FeatureDefinition } from "@/core/features/defineFeature";
import { firstWave } from "./firstWave";
import { inStartOrder } from "./inStartOrder";

/** The features by the first letter of their path: the code of each part runs in a task of its own. */
const parts = import.meta.glob<Record<string, FeatureDefinition>>("./secondWave/*.ts", { import: "default" });

/** Fetches all features that are not in the first wave. */
export async function importSecondWave(): Promise<FeatureDefinition[]> {
  const features = await Promise.all(Object.values(parts).map((load) => load()));
  return inStartOrder(Object.assign({}, ...features)).filter((feature) => !firstWave.includes(feature));
}
