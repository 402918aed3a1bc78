import type { GoodsTemp } from "@/core/config/rows";
import { getRevolveLifeGrade, ORDINARY_STAGES } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";

/** The name of a rebirth grade. The peaks are counted from 1 again. */
export function rebirthName(grade: number): string {
  if (grade > ORDINARY_STAGES) return Language.getString("public231", grade - ORDINARY_STAGES);
  return Language.getString("revelry5", grade);
}

/** The rebirth that a piece needs, or else the level. */
export function equipLevelName({ step = 0, needgrade }: Pick<GoodsTemp, "step" | "needgrade">): string {
  return step > 0 ? rebirthName(getRevolveLifeGrade(step)) : Language.getString("public028", needgrade || 1);
}
