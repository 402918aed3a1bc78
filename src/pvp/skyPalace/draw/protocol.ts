import { push } from "@/core/net/messages";

/** Pays in the palace's shop. */
export const SHOP_COIN = 118_800_001;
export const PALACE_SELL_TYPE = 16;

/** Pays for draws of the palace's treasury. */
export const DRAW_TOKEN = 310_413_001;
export const PALACE_LUCK = 32_634;
export const PALACE_ODDS = "SKY_PALACE_ODDS";

export const DrawTab = { Shop: 0, Draw: 1 } as const;

/** Something fine that somebody has drawn. */
export interface DrawnTreasure {
  name: string;
  tid: number;
  count: number;
  /** The server second. */
  time: number;
}

export const TREASURES_UI_DATA = "palace_treasures";

/** The latest treasures, the newest first. */
export const PalaceDrawPush = { treasures: push<DrawnTreasure[]>(32_634) };
