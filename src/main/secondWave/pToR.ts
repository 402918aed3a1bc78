/*
 * Eagerly gathers the features under top folders starting with p to r.
 */
import type { FeatureDefinition } from "@/core/features/defineFeature";

export default import.meta.glob<FeatureDefinition>("../../[p-r]*/**/feature.ts", { eager: true, import: "default" });
