import type { FeatureDefinition } from "@/core/features/defineFeature";

/** The layers below the ordinary features, lowest first. */
const LAYERS = ["core", "widgets", "world", "battle", "mainui", "guide"];

function placeOf(path: string): { layer: number; depth: number } {
  const folders = path.split("/").filter((folder) => folder !== "..");
  const layer = LAYERS.indexOf(folders[0] ?? "");
  return { layer: layer < 0 ? LAYERS.length : layer, depth: folders.length };
}

/** The features of a glob: lower layers first, and within a layer outer folders before inner ones. */
export function inStartOrder(modules: Record<string, FeatureDefinition>): FeatureDefinition[] {
  return Object.entries(modules)
    .map(([path, feature]) => ({ ...placeOf(path), feature }))
    .sort((a, b) => a.layer - b.layer || a.depth - b.depth)
    .map(({ feature }) => feature);
}
