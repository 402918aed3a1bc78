import type { UpgradeTemp } from "@/core/config/rows";
import { starSignStepSlot } from "./slots";
import { UpgradeType } from "./UpgradeType";

const GAIN_PER_STAR_SIGN_STEP = 0.2;

export function starSignFactor(card: UpgradeTemp): number {
  if (card.preMasType !== UpgradeType.StarSign) return 1;
  return 1 + GAIN_PER_STAR_SIGN_STEP * (starSignStepSlot.get()?.() ?? 0);
}
