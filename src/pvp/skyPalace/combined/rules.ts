import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";

/** What a tier of the palace's festival asks for, by its condition's `p1`, which is also its tab. */
export const PalaceGoal = { Power: 1, Challenges: 2 } as const;

export const tiersOfTab = (activity: FunnyVo | undefined, tab: number): FunnyBagVo[] =>
  activity?.bagList.filter((tier) => tier.getConditionInfo()?.p1 === tab) ?? [];
