import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import "@/widgets/buy/bossAttempts";
import { CampType } from "../campaign/camps";
import type { ChallengeLimits } from "../modes/steps/challengeLimits";
import type { Recovery } from "../modes/steps/recovery";

/** Seconds before the same boss may be faced again. */
export const REENTRY_SECONDS = 10;

/** In the order of the list. */
export const SHURA_TYPES: readonly number[] = [CampType.FirstShura, CampType.Shura];

/** What a victory gives: always, by chance and only the first time. They are the positions of a camp's `pre`. */
export const ShuraPrize = { Always: 0, Lucky: 1, First: 2 } as const;

export function shuraLimits(): Recovery & Omit<ChallengeLimits, "challenges"> {
  const [most = 0, interval = 0, regained = 0, purchases = 0, price = 0] =
    ConfigManager.instance.getDataByName(ConfigConst.BOSS_MAX_ATK_COUNT) ?? [];
  return { most, interval, regained, purchases, price };
}

/** The fields of `TaleInfo` that hold the challenges. */
export const shuraChallenges = { count: "taleNum", since: "taleTime", limits: shuraLimits } as const;
