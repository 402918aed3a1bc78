import type { RevolveLifeInfo } from "@/core/player/RevolveLifeInfo";
import { FIRST_SERIES_STEPS, getRevolveLifeGrade, placeInGrade } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";

const BEFORE_PEAK = getRevolveLifeGrade(FIRST_SERIES_STEPS);

/** The level as the main screen writes it, after the rebirths of a player who has any. */
export function levelText(level: number, { grade, turnupNum }: RevolveLifeInfo): string {
  if (turnupNum > BEFORE_PEAK) return Language.getString("main_level_peak", turnupNum - BEFORE_PEAK, level);
  if (turnupNum > 0) return Language.getString("main_level_reborn", turnupNum, placeInGrade(grade), level);
  return Language.getString("main_level", level);
}
