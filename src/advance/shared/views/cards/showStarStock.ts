import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { inPercent } from "@/core/utils/shares";
import type { CircleUpStarBtn } from "@/widgets/buttons/CircleUpStarBtn";
import { countHeld } from "../../cardTabs";
import { starStock } from "../../rules/starRules";

const FULL = 100;

/** Shows a card's star on its button, and how much of the next one is held. */
export function showStarStock(button: CircleUpStarBtn, card: UpgradeTemp, star: number): void {
  const { need, own, substitute } = starStock(card, star, countHeld);
  const held = own.count + substitute.count;
  const atTop = star >= card.maxgrade;
  button.set({
    star,
    maxGrade: atTop,
    label: atTop ? Language.getString("imm21") : `${held}/${need}`,
    progress: atTop ? FULL : Math.min(FULL, Math.floor(inPercent(held, need))),
  });
  // A card that is only owned or not has none to collect.
  button.parts.stars.visible = card.maxgrade > 1;
}
