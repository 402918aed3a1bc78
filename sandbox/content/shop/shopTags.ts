/** The tags that light a shop's red dot while the player can pay: for bargains that end with one purchase or two. */
export const ShopTag = { Bargain: 500, MustHave: 501, Today: 505, Rare: 522, Growth: 523, Experience: 525 } as const;
