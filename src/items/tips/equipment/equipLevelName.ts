import type { GoodsTemp } from "@/core/config/rows";
import { FIRST_SERIES_STEPS, getRevolveLifeGrade } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";

/** The rebirth that a piece needs, or else the level. */
export function equipLevelName({ step = 0, needgrade }: Pick<GoodsTemp, "step" | "needgrade">): string {
  if (step > FIRST_SERIES_STEPS) return Language.getString("public231", step - FIRST_SERIES_STEPS);
  if (step > 0) return Language.getString("revelry5", getRevolveLifeGrade(step));
  return Language.getString("public028", needgrade || 1);
}
