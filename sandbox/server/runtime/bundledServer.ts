import type { ServerFeature } from "./api/defineServerFeature";

export { openSandbox } from "./startSandbox";

const modules = import.meta.glob<{ default?: ServerFeature }>(["../**/*.ts", "!../runtime/**", "!../**/*.test.ts"], {
  eager: true,
});

/** What `loadFeatures` gives, for a bundle of the whole server. */
export const features: Record<string, ServerFeature> = {};
for (const [path, { default: feature }] of Object.entries(modules)) {
  if (feature) features[path.replace(/^\.\.\/|\.ts$/g, "")] = feature;
}
