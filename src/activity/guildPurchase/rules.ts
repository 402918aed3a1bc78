import type { RankRewards } from "@/social/ranks/rankSteps";

/** What the places of those who have paid most earn. */
export const TEAM_BUY_REWARDS = { ends: [1, 2, 3, 10, 50], preview: "team_buy" } satisfies RankRewards;
