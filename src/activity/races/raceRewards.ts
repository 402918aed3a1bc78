import type { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";

const ENDS = [1, 2, 3, 10, 50];

/** What the places of a race earn. Its activity has a tier for each step. */
export const raceRewards = (type: RankType): RankRewards => ({ ends: ENDS, preview: `race_${type}` });
