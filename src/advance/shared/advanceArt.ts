export type AdvanceArtName = "attrs" | "pill" | "wear" | "fetter" | "show" | "pack";

/** The pictures on the round buttons of the card screens. */
export const advanceArt = (name: AdvanceArtName): string => `advance_json.advance_${name}_png`;
