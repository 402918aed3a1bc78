import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { type GoodsAmount, previewGoods, previewKeys } from "@/core/goods/goodsList";
import type { CampVo } from "../campaign/protocol";
import type { Recovery } from "../modes/steps/recovery";
import "./protocol";

/** The client shows a boss as standing a moment after the server has raised it. */
const GRACE_SECONDS = 3;

export function fieldLimits(): Recovery {
  const [most = 0, interval = 0, regained = 0] =
    ConfigManager.instance.getDataByName(ConfigConst.MULTI_BOSS_PARAMS) ?? [];
  return { most, interval, regained };
}

/** The fields of `FieldBossCounts` that hold the challenges. */
export const fieldChallenges = { count: "c_", since: "time_", limits: fieldLimits } as const;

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
