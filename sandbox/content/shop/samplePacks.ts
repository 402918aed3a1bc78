/** The ids of the sample packs and of the ticket that pays for six yuan. A pack id begins with its master type. */
export const SamplePack = { dailyGold: 28001, dailyChests: 28002, timedOffer: 74001 } as const;
export const SIX_YUAN_TICKET = 500432701;
