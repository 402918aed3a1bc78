/*
 * Eagerly gathers the features under top folders starting with a to f.
 */
import type { FeatureDefinition } from "@/core/features/defineFeature";

export default import.meta.glob<FeatureDefinition>("../../[a-f]*/**/feature.ts", { eager: true, import: "default" });
