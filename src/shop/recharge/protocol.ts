export const RechargeJump = 2740;

export const MINI_CLIENT_SWITCH = 529;

/** The master types of the packs for players of the mini client: those on sale, and the free one. */
export const MiniClientPacks = { Sale: 109, Gift: 110 } as const;

/** The banner at the head of their page. */
export const MINI_CLIENT_BANNER = 91;
