/** The categories of the compose tab. A new one needs the text "smelting46_" with its number. */
export const ComposeCategory = { Equipment: 1, Others: 2 } as const;

export const DIVINE_IRON = 300130810;
/** Makes divine iron of smelting essence, also from the tip of the essence. */
export const DIVINE_IRON_RECIPE = 30811;
