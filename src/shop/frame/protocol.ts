/** The tabs of the shop frame. Another feature adds its own with `addHubTab(UIConst.Shop, { key, order: key, … })`. */
export const ShopTab = { Mystical: 0, Recharge: 1, Svip: 2, Day: 3, Week: 4, Month: 5, MiniClient: 6 } as const;

export const ShopSwitch = { Mystical: 214, Svip: 228, Day: 267, Week: 268, Month: 269 } as const;

/** The go-to links to them. */
export const ShopJump = { Mystical: 2710, Week: 2711, Month: 2715 } as const;

/** The master types of the packs that are renewed with each day, week and month. */
export const RoundPacks = { Day: 28, Week: 29, Month: 30 } as const;

export const ROUND_PACK_SWITCHES: Readonly<Record<number, number>> = {
  [RoundPacks.Day]: ShopSwitch.Day,
  [RoundPacks.Week]: ShopSwitch.Week,
  [RoundPacks.Month]: ShopSwitch.Month,
};

/** The banners at the heads of their pages. */
export const RoundBanner = { Day: 33, Week: 34, Month: 35 } as const;
