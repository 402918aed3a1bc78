/** The categories of the compose tab. A new one needs the text "smelting46_" with its number. */
export const ComposeCategory = { Equipment: 1, Others: 2 } as const;

export const DIVINE_IRON = 300130810;
