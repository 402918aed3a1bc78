import type { TierDefinition } from "@/activity/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";

const ENDS = [1, 2, 3, 10, 50];

/** What the places of the two lists earn: for flowers sent, and for flowers received. */
export const FLOWER_REWARDS = {
  [RankType.FLOWER_SP_RANK]: { ends: ENDS, preview: "flower_sent" },
  [RankType.FLOWER_LT_RANK]: { ends: ENDS, preview: "flower_got" },
} satisfies Record<string, RankRewards>;

/** A tier of the main flower activity is a kind of flower: `p1` is its goods id, `value` what one counts in the lists. */
export const flowerOf = ({ conditionList }: Pick<TierDefinition, "conditionList">) => {
  const { p1: tid = 0, value: points = 0 } = conditionList[0] ?? {};
  return { tid, points };
};
