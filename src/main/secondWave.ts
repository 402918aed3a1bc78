import type { FeatureDefinition } from "@/core/features/defineFeature";
import { firstWave } from "./firstWave";
import { inStartOrder } from "./inStartOrder";

const everyFeature = import.meta.glob<FeatureDefinition>("../**/feature.ts", { eager: true, import: "default" });

/** All other features. `SecondWaveLoader` fetches this module once the fight has begun. */
export const secondWave = inStartOrder(everyFeature).filter((feature) => !firstWave.includes(feature));
