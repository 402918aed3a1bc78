/** The pages of the companions' frame. Each feature adds its own by `addHubTab`, with this number as key and order. */
export const ShikigamiPage = { Slots: 0, Stars: 1, Artifacts: 4, Talents: 6, RoyalSoul: 7, Treasures: 8 } as const;
