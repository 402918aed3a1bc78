import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { MINUTE_SECONDS } from "@/core/time/units";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { OPEN_END } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The seconds in which a box fills, and how many boxes a node has room for. */
    MINE_BOX: number[];
    /** The seconds of rest that an attack costs, those above which none is allowed, and the jade that ends a minute. */
    MINE_REST: number[];
    /** The scores of a period that earn a reward. */
    MINE_STAGES: number[];
  }
}
for (const name of ["MINE_BOX", "MINE_REST", "MINE_STAGES"] as const) ConfigManager.instance.define(name, asNumbers);

const configured = (name: "MINE_BOX" | "MINE_REST" | "MINE_STAGES") => ConfigManager.instance.getDataByName(name) ?? [];

export const MINE_SELF_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 50, OPEN_END], preview: 398 };
export const MINE_GUILD_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 399 };

/** The preview type of what a revenge earns. */
export const MINE_BOUNTIES = "407";

/** The preview key of what a box of the floor holds. */
export const mineBoxGoods = (aid: number): string => `mine_box_${aid}`;

export const boxSeconds = (): number => configured("MINE_BOX")[0] ?? 1;
export const mostBoxes = (): number => configured("MINE_BOX")[1] ?? 0;

export const filledBoxes = (since: number, second: number): number =>
  since > 0 ? clamp(Math.floor((second - since) / boxSeconds()), 0, mostBoxes()) : 0;

/**
 * What the digging from one second to another is worth.
 * @param markup In per mille, for members of one guild on the same floor.
 */
export const dug = (box: readonly GoodsAmount[], from: number, to: number, markup: number): GoodsAmount[] =>
  box.flatMap(({ tid, count }) => {
    const share = piecesBetween(from, to, count * (PER_MILLE + markup), PER_MILLE * boxSeconds());
    return share > 0 ? [{ tid, count: share }] : [];
  });

/** The rest that each attack adds. */
export const restOfAttack = (): number => configured("MINE_REST")[0] ?? 0;
export const mostRest = (): number => configured("MINE_REST")[1] ?? 0;
export const endRestPrice = (seconds: number): number =>
  Math.ceil(Math.max(0, seconds) / MINUTE_SECONDS) * (configured("MINE_REST")[2] ?? 0);

/** Whoever has overstrained himself may not attack before he is fully rested. */
export const isTooTired = ({ rest, tired }: { rest: number; tired: boolean }, second: number): boolean =>
  tired && rest > second;

export const stageScores = (): readonly number[] => configured("MINE_STAGES");
export const stageGoods = (stage: number): string => `400_${stage}`;
export const isStageClaimed = (mask: number, index: number): boolean => (mask & (1 << index)) !== 0;
export const claimableStages = ({ score, mcsr }: { score: number; mcsr: number }): number[] =>
  stageScores().flatMap((need, index) => (score >= need && !isStageClaimed(mcsr, index) ? [index + 1] : []));
