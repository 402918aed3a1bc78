import { OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";

/** The steps in which the day's damage to a boss is paid; their goods are `preview`, "_" and the step from 1. */
export const damageRankRewards = (preview: string): RankRewards => ({ ends: [1, 3, 10, 50, OPEN_END], preview });
