/*
 * Eagerly gathers the features under top folders starting with s to z.
 */
import type { FeatureDefinition } from "@/core/features/defineFeature";

export default import.meta.glob<FeatureDefinition>("../../[s-z]*/**/feature.ts", { eager: true, import: "default" });
