/** The master types of the things a player decorates their portrait with. */
export const DecorationType = { Head: 62, HeadFrame: 63, ChatFrame: 81 } as const;
