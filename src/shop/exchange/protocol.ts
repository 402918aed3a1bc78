/** The tabs of the exchange shop. Another feature adds its own with `addHubTab("ExchangeShopFrame", { key, … })`. */
export const ExchangeTab = {
  Smelting: 0,
  Lottery: 1,
  FairyRoad: 2,
  GodsHouse: 3,
  Couple: 4,
  Growth: 5,
  Mine: 6,
  SoulStone: 7,
  Supreme: 8,
  Factory: 9,
} as const;

export const ExchangeSwitch = {
  Smelting: 419,
  Ride: 298,
  Blade: 299,
  Talisman: 300,
  SoulStone: 583,
  Supreme: 32701,
} as const;

/** Any of them opens the page for mounts, blades and talismans. */
export const GROWTH_SWITCHES = [ExchangeSwitch.Ride, ExchangeSwitch.Blade, ExchangeSwitch.Talisman];

/** The go-to links to them. */
export const ExchangeJump = {
  Smelting: 200,
  Ride: 2712,
  SoulStone: 2713,
  Supreme: 2714,
  Blade: 2716,
  Talisman: 2717,
} as const;

/** The shops of the page for mounts, blades and talismans, as `TITLE_CHANGE` names them. */
export const GrowthShop = { Ride: 13, Blade: 14, Talisman: 15 } as const;
