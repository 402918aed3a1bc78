import { OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";

/** What the places of Athena's list earn each week. The pop-up of the rewards shows the same goods. */
export const ATHENA_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 50, OPEN_END], preview: "532_1" };
