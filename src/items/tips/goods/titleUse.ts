import { showTip } from "@/core/common/notices";
import type { AppellTemp } from "@/core/config/rows";
import { ComConst } from "@/core/utils/ComConst";

declare module "@/core/config/rows" {
  interface AppellTemp {
    attrid?: number;
    maxGrade?: number;
    /** The goods that raises the title. */
    p4?: number;
    /** Begins with the goods that activates it. */
    p5?: string;
    /** How long it lasts, if not for good. */
    indate?: number;
    // The player's state, which the titles' model keeps in the row.
    isact?: boolean;
    grade?: number;
  }
}

export function isTopGrade({ grade = 0, maxGrade = 0 }: AppellTemp): boolean {
  return grade > 0 && grade >= maxGrade;
}

/** How the plain tip uses a title goods: a single one, as many as chosen, or not at all. It gives the tips. */
export function judgeTitleUse(title: AppellTemp, tid: number): "single" | "chosen" | "refused" {
  const activates = Number(title.p5?.split(ComConst.SPL1)[0]) === tid;
  const raises = title.isact && title.p4 === tid;
  if (activates && !title.isact) return "single";
  if (activates && !raises) showTip("appell13");
  if (isTopGrade(title)) {
    showTip("appell7");
    return "refused";
  }
  return raises ? "single" : "chosen";
}
