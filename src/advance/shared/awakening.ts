import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { countHeld } from "./cardTabs";
import { awakeNeeds, awakeVerdict, spareCards } from "./rules/starRules";
import { rowOf } from "./rules/upgradeRows";

/** Where the awakening of a card of any type code stands; nothing until the card has come that far. */
export function awakening(card: UpgradeTemp | undefined) {
  if (!card?.star) return undefined;
  const { tool } = App;
  const type = card.masType;
  const starOf = (sonType: number) => tool.getUpStarGrade(type, sonType);
  const row = rowOf(tool.getAwakeTypeByUpstarType(type), card.star);
  if (!row || starOf(card.sonType) < card.maxgrade || !tool.isAwakwOpen(type)) return undefined;

  const star = tool.getAwakeStar(type, card.star);
  const needs = awakeNeeds(row, star, (quality) => spareCards(type, quality, starOf, countHeld), countHeld);
  return { row, star, needs, verdict: awakeVerdict(row, star, needs) };
}
