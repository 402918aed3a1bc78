import { numberGroupsOf } from "@/advance/shared/rules/upgradeRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { CARD_ALBUM } from "./albumRows";

/** A reward for the power that a series has reached. */
export interface AlbumStage {
  type: number;
  cap: number;
  rewards: GoodsAmount[];
}

/** As the configuration writes them: "power,goods,count|power,goods,count". */
export function albumStages(type: number): AlbumStage[] {
  const groups = numberGroupsOf(TemplateManager.getConfigValue(`album_cap_${CARD_ALBUM}_${type}`));
  return groups.map(([cap = 0, tid = 0, count = 0]) => ({ type, cap, rewards: [{ tid, count }] }));
}

export const stageKey = (type: number, cap: number): string => `${CARD_ALBUM}_${type}_${cap}`;
