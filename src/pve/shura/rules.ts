import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import "@/widgets/buy/bossAttempts";
import { CampType } from "../campaign/camps";
import type { TaleInfo } from "../campaign/protocol";
import type { ChallengeLimits } from "../modes/steps/challengeLimits";
import { type Recovery, recovered } from "../modes/steps/recovery";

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

/** Credits the challenges that have come back by now, and gives the second of the next; nothing at the most. */
export function recoverTales(info: TaleInfo, now: number): number | undefined {
  const { taleNum = 0, taleTime = 0 } = info;
  const { count, since, next } = recovered({ count: taleNum, since: taleTime }, shuraLimits(), now);
  Object.assign(info, { taleNum: count, taleTime: since });
  return next;
}
