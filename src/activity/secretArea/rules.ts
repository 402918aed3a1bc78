import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Every so many boxes on the way, one is large. */
    SECRET_AREA_PROB: number[];
    /** The second number: the boxes to open for a great one. */
    MYSTERY_TREASURE_STAGE_AWARD: number[];
  }
}
ConfigManager.instance.define("SECRET_AREA_PROB", asNumbers);
ConfigManager.instance.define("MYSTERY_TREASURE_STAGE_AWARD", asNumbers);

export const BoxKind = { Large: 1, Small: 3 } as const;
export type BoxKind = (typeof BoxKind)[keyof typeof BoxKind];

/** What stands at a place on the way, counted from 0. */
export function boxKind(place: number): BoxKind {
  const [period = 0] = ConfigManager.instance.getDataByName("SECRET_AREA_PROB") ?? [];
  return period > 0 && place % period === 0 ? BoxKind.Large : BoxKind.Small;
}

export interface GreatBoxes {
  /** Earned and not yet taken. */
  ready: number;
  /** The boxes still to open for the next. */
  missing: number;
}

/** What opening boxes has earned beside their prizes: `p1` counts them, and `p3` the great ones taken. */
export function greatBoxes({ p1, p3 }: { p1: number; p3: number }): GreatBoxes {
  const [, step = 0] = ConfigManager.instance.getDataByName("MYSTERY_TREASURE_STAGE_AWARD") ?? [];
  return step > 0 ? { ready: Math.floor(p1 / step) - p3, missing: step - (p1 % step) } : { ready: 0, missing: 0 };
}
