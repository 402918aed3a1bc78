import { raceRewards } from "@/activity/races/raceRewards";
import { sequence } from "@/core/utils/lists";
import type { RankType } from "@/social/ranks/RankType";
import { chests, join, points } from "../shop/growthGoods";
import type { TierRecipe } from "./defineActivity";

/** The treasure chests for each step of a race, the first places first. */
const CHESTS = [40, 25, 15, 8, 4];

/**
 * What the places of a race earn: as tiers of its activity, and as the previews that its ranking list reads.
 * @param treasures What the first places earn besides.
 */
export function raceSteps(
  list: RankType,
  treasures: readonly string[] = [],
): { tiers: TierRecipe[]; previews: Record<string, string> } {
  const { ends, preview } = raceRewards(list);
  const prizes = CHESTS.map((count, step) =>
    join(...treasures.slice(step, step + 1), points(20 * count), chests(count)),
  );
  return {
    tiers: ends.map((target, step) => ({ title: "", target, rewards: prizes[step] ?? "" })),
    previews: Object.fromEntries(sequence(ends.length).map((step) => [`${preview}_${step + 1}`, prizes[step] ?? ""])),
  };
}

/** The first tier of a race that has a gift for everyone who looks at it. */
export const raceGift = (rewards: string): TierRecipe => ({ title: "观榜礼", rewards });
