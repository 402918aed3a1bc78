import type { RevolveLifeInfo } from "@/core/player/RevolveLifeInfo";
import { Language } from "@/core/text/Language";

/** The rebirths that come before the peak, and the steps that they have in all. */
const BEFORE_PEAK = { rebirths: 9, steps: 27 };

/** The level as the main screen writes it, after the rebirths of a player who has any. */
export function levelText(level: number, { grade, turnupNum }: RevolveLifeInfo): string {
  if (grade > BEFORE_PEAK.steps) return Language.getString("main_level_peak", turnupNum - BEFORE_PEAK.rebirths, level);
  if (turnupNum > 0) return Language.getString("main_level_reborn", turnupNum, level);
  return Language.getString("main_level", level);
}
