import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { TriggerEventTemp } from "@/core/config/rows";
import { slotOf } from "@/shikigami/model/rules";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { FighterKind, type LineUp } from "./protocol";

export const DAILY_CHALLENGES = 5;
/** What each companion of the element that a boss is weak against adds to every charge. */
const GAIN_PER_COMPANION = 0.06;

/** What the places of a season earn each member. */
export const DIVINE_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: "divine_rank" };

export function advantageOver({ weak }: TriggerEventTemp, lineUp: LineUp): number {
  const companions = (lineUp[FighterKind.Companion] ?? []).flatMap((card) => rowOf(FighterKind.Companion, card) ?? []);
  return GAIN_PER_COMPANION * companions.filter((card) => slotOf(card) === weak).length;
}
