import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { type GoodsAmount, previewGoods, previewKeys } from "@/core/goods/goodsList";
import type { CampVo, FieldBossCounts } from "../campaign/protocol";
import { type Recovery, recovered } from "../modes/steps/recovery";
import "./protocol";

/** The client shows a boss as standing a moment after the server has raised it. */
const GRACE_SECONDS = 3;

export function fieldLimits(): Recovery {
  const [most = 0, interval = 0, regained = 0] =
    ConfigManager.instance.getDataByName(ConfigConst.MULTI_BOSS_PARAMS) ?? [];
  return { most, interval, regained };
}

/** Credits the challenges that have come back by now, and gives the second of the next; nothing at the most. */
export function recoverChallenges(counts: FieldBossCounts, now: number): number | undefined {
  const { count, since, next } = recovered({ count: counts.c_ ?? 0, since: counts.time_ ?? 0 }, fieldLimits(), now);
  Object.assign(counts, { c_: count, time_: since });
  return next;
}

/** The server second from which the boss can be fought; in the past while it stands. */
export const standsFrom = ({ atktime = 0 }: CampVo): number => (atktime > 0 ? atktime + GRACE_SECONDS : 0);

/** The best fighter, the next two, and all others. On a contested map, the owner and all others. */
export function rewardTier(rank: number): number {
  if (rank <= 1) return 0;
  return rank <= 3 ? 1 : 2;
}

export function tierGoods(keys: string | number | undefined, tier: number): GoodsAmount[] {
  const all = previewKeys(keys);
  return previewGoods(all[Math.min(tier, all.length - 1)]);
}
