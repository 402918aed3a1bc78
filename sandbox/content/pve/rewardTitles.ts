/** On a map that is fought over. */
export const OWNER = "归属者";
export const OTHERS = "其他参与者";
/** For whoever fights alone. */
export const VICTORY = "胜利奖励";

/**
 * Names the tiers of a boss's rewards on these types of map, where they are no places by damage. A tier with an empty
 * name is not paid there.
 */
export const rewardTitles = (mapTypes: readonly number[], ...titles: string[]): Record<string, string> =>
  Object.fromEntries(
    mapTypes.flatMap((type) => titles.map((title, tier) => [`boss_reward_${type}_${tier + 1}`, title])),
  );
