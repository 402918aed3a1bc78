/*
 * Shows one skill in the page's list, with a lock, a line of text and a red point. The list hands
 * it a skill number as data, dataChanged draws the whole item from the state, and PYX_EVENTS make
 * it draw again.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, redDot } from "@/widgets/theme";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS, pyxChecks } from "../redPoints";
import { LingXiaoPyxSkillPopUI } from "./LingXiaoPyxSkillPopUI";

const SIDE = 64;

const skillSkin = skin("LingXiaoPyxSkillItem", () => {
  const icon = image("", { width: SIDE, height: SIDE });
  const lockImg = lock(CENTER);
  const redPointImg = redDot();
  const gradeLab = caption({ textAlign: "center" });
  return {
    root: column(
      { width: 96, gap: 2, align: "center", touchThrough: false },
      group(icon, lockImg, redPointImg),
      gradeLab,
    ),
    parts: { icon, lockImg, redPointImg, gradeLab },
  };
});

/** A skill of a pyx, with its level or the grade that unlocks it. */
export class LingXiaoPyxSkillItem extends BaseItemRenderer<number, PartsOf<typeof skillSkin>> {
  constructor() {
    super(skillSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(PYX_EVENTS);
    // The skill is read at the tap, since the list sets the data after this handler is bound.
    this.onTap(this, () => App.ui.popup(UIConst.LINGXIAO_LEAGUE, LingXiaoPyxSkillPopUI, null, this.data ?? 0));
  }

  protected override dataChanged(skill: number): void {
    const { icon, lockImg, redPointImg, gradeLab } = this.parts;
    const { pyxState: pyx } = App.lx;
    const grade = pyx.skillGrade(skill);
    icon.source = pyxArt.skill(pyx.skillRow(skill)?.icon ?? 0);
    icon.filters = grade > 0 ? [] : [UIFilter.getGrayFilter()];
    // Goes by the skill's own grade, not the suit's: even when the suit has reached the grade
    // needed, the lock and the grey stay until the skill gets its first grade.
    lockImg.visible = grade === 0;
    // At grade 0 the text gives the suit grade that unlocks the skill, the second value of
    // unlockOf. If that pair is [7, 4], the label is filled with 4.
    gradeLab.text =
      grade > 0 ? Language.getString("public105", grade) : Language.getString("trump16", pyx.unlockOf(skill)[1]);
    redPointImg.visible = pyxChecks.checkLxPyxSkillRed(skill);
  }
}
