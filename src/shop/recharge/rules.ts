import { TemplateManager } from "@/core/config/TemplateManager";

declare module "@/core/config/Tables" {
  interface Tables {
    /** By price in yuan. */
    rechargetemp: RechargeTier;
  }
}
declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The chapter from which the shop shows its recharge page to players who have never paid. */
    SHOP_CH: number;
  }
}

export interface RechargeTier {
  yuan: number;
  /** The premium currency added from the second time on; the first time doubles the amount. */
  bonus: number;
}

/** What a yuan is worth in premium currency. */
export const POINTS_PER_YUAN = 10;

export const rechargeTiers = (): RechargeTier[] =>
  [...TemplateManager.getRows("rechargetemp")].sort((a, b) => a.yuan - b.yuan);

/** What comes on top of the amount paid for, for a player who has bought the tier so many times. */
export const bonusOf = ({ yuan, bonus }: RechargeTier, bought = 0): number =>
  bought > 0 ? bonus : yuan * POINTS_PER_YUAN;
