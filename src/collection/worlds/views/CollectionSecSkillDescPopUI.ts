/*
 * Describes one star of a skill, lit or not, from what it is opened with.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { cssColor } from "@/widgets/theme";
import type { SkillStar } from "../WorldState";
import { worldArt } from "../worldArt";
import { trackText } from "../worldTexts";

/** What a star of a skill adds, and the grade at which it does. */
export class CollectionSecSkillDescPopUI extends BaseSkillTipPopUI<[star: SkillStar, curGrade: number]> {
  constructor() {
    super("CollectionSecSkillDescPopUI");
  }

  /**
   * Row and grade are both passed in at opening, so no event could change the content.
   */
  protected override eventsOf() {
    return [];
  }

  protected override describe({ row, needGrade }: SkillStar, curGrade: number): SkillTip {
    // Reaching the needed grade is enough: with 10 needed, grade 10 is lit and has no note, while
    // grade 9 gets one with both numbers.
    const isLit = curGrade >= needGrade;
    return {
      titleKey: "soul103",
      icon: worldArt.icon(row.masType, row.sonType),
      name: row.name ?? "",
      kind: SkillKind.Passive,
      quality: row.qua,
      note: isLit ? "" : Language.getString("cts_7", needGrade, cssColor(Color.D), curGrade, needGrade),
      learnt: isLit,
      blocks: [["quartet2", trackText(row, 1)]],
    };
  }
}
