import { previewKeys } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";

export interface RewardTier {
  title: string;
  /** Its preview key. */
  key: string;
}

/**
 * The tiers of a boss's rewards that are paid on a type of map. They are for places by damage, unless the type has names
 * of its own for them, such as the owner's.
 */
export function rewardTiers(keys: string | number | undefined, mapType = 0): RewardTier[] {
  const hasOwnNames = Language.find(`boss_reward_${mapType}_1`) !== undefined;
  const names = hasOwnNames ? `boss_reward_${mapType}` : "boss_reward";
  return previewKeys(keys).flatMap((key, tier) => {
    const title = Language.find(`${names}_${tier + 1}`);
    return title ? [{ title, key }] : [];
  });
}
