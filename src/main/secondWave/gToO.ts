/*
 * Eagerly gathers the features under top folders starting with g to o.
 */
import type { FeatureDefinition } from "@/core/features/defineFeature";

export default import.meta.glob<FeatureDefinition>("../../[g-o]*/**/feature.ts", { eager: true, import: "default" });
