import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { PERCENT } from "@/core/utils/shares";

const USUAL_SCALE = 0.7;

/** How large the territory stands on a screen at a step. */
export const terrScale = ({ p6 }: UpgradeTemp, step: number): number =>
  (numbersOf(p6)[step - 1] || USUAL_SCALE * PERCENT) / PERCENT;
