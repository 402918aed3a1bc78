/*
 * Fills the shared skill tip with one skill: its effect now and at the next level, and the step
 * that raises it. Unlike a part, a skill also depends on the grade of its suit, which decides the
 * note.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { PyxOp } from "../protocol";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS } from "../redPoints";
import { pyxSkillDesc } from "./pyxSkillText";

/** A skill of a pyx, with what its next level costs and brings. */
export class LingXiaoPyxSkillPopUI extends BaseSkillTipPopUI<[skill: number]> {
  constructor() {
    super("LingXiaoPyxSkillPopUI");
  }

  protected override eventsOf() {
    return PYX_EVENTS;
  }

  protected override describe(skill: number): SkillTip {
    const { pyxState: pyx } = App.lx;
    const row = pyx.skillRow(skill);
    const grade = pyx.skillGrade(skill);
    const [suit, needed] = pyx.unlockOf(skill);
    // Compares the suit's grade with the needed one, so a skill still at grade 0 counts as
    // unlocked here once its suit is far enough.
    const isLocked = pyx.suitGrade(suit) < needed;
    const grows = row !== undefined && grade < row.maxgrade;
    // At grade 0 the first block already describes level 1, so a second one would repeat it. With
    // maxgrade 5, grade 0 shows level 1 alone, grade 2 shows levels 2 and 3, and grade 5 shows
    // level 5 alone.
    const hasNext = grade > 0 && grows;
    return {
      titleKey: "lx_pyx_skill",
      icon: pyxArt.skill(row?.icon ?? 0),
      name: row?.name ?? "",
      note: isLocked ? Language.getString("trump16", needed) : Language.getString("public105", grade),
      atTop: !grows,
      blocks: [
        ["lx_pyx_effect", pyxSkillDesc(skill, Math.max(1, grade))],
        hasNext ? ["advance_next_effect", pyxSkillDesc(skill, grade + 1)] : undefined,
      ],
      upStep: grows
        ? {
            labelKey: grade > 0 ? "public008" : "public012",
            cost: pyx.skillCost(row),
            verdict: pyx.raiseSkill(skill),
            send: () => LingXiaoMsgProxy.requestLxPyx(PyxOp.Skill, skill),
          }
        : undefined,
    };
  }
}
