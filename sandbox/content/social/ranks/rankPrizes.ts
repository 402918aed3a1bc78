import type { RankRewards } from "@/social/ranks/rankSteps";

/** The rows of `previewtemp` for a list's steps. The last one is worth one share, and each before it one more. */
export const rankPrizes = ({ ends, preview }: RankRewards, goods: (shares: number) => string): Record<string, string> =>
  Object.fromEntries(ends.map((_, index) => [`${preview}_${index + 1}`, goods(ends.length - index)]));
