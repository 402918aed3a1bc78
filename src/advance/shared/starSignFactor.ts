import type { UpgradeTemp } from "@/core/config/rows";
import { starSignStepSlot } from "./slots";
import { UpgradeType } from "./UpgradeType";

const GAIN_PER_STAR_SIGN_STEP = 0.2;

/** By how much the star-sign skill multiplies what a card of theirs gives. */
export function starSignFactor(card: UpgradeTemp, step = starSignStepSlot.get()?.() ?? 0): number {
  if (card.preMasType !== UpgradeType.StarSign) return 1;
  return 1 + GAIN_PER_STAR_SIGN_STEP * step;
}
