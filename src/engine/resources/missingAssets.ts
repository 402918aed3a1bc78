export interface MissingAsset {
  /** What sort of thing is missing: "picture", "text", "sound", "skeleton" ... */
  kind: string;
  name: string;
}

const reported = new Map<string, MissingAsset>();

/** Collects the content that was asked for and is not there. The game carries on; journeys fail on any entry. */
export const missingAssets = {
  report(kind: string, name: string): void {
    const key = `${kind} ${name}`;
    if (reported.has(key)) return;
    reported.set(key, { kind, name });
    console.warn(`Missing ${kind}: ${name}`);
  },

  list(): MissingAsset[] {
    return [...reported.values()];
  },

  clear(): void {
    reported.clear();
  },
};
