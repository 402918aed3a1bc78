/*
 * Fills the shared skill tip with a whole pyx: its quality and grade, the gains now and at the
 * next grade, and a line for each of its skills. It gives no upStep, because the suit is raised
 * from the button on the page.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { gainBlocks } from "@/advance/shared/views/popups/gainBlocks";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS } from "../redPoints";
import { pyxSkillLine } from "./pyxSkillText";

/** What a pyx gives at this grade and the next, and what its skills do. */
export class LingXiaoPyxSuitPopUI extends BaseSkillTipPopUI<[suit: number]> {
  constructor() {
    super("LingXiaoPyxSuitPopUI");
  }

  protected override eventsOf() {
    return PYX_EVENTS;
  }

  protected override describe(suit: number): SkillTip {
    const { pyxState: pyx } = App.lx;
    const row = pyx.suitRow(suit);
    const grade = pyx.suitGrade(suit);
    // With maxgrade 5, a suit at grade 4 also shows the gains of grade 5; at grade 5, or without a
    // row, gainBlocks gets false in their place.
    const grows = row !== undefined && grade < row.maxgrade;
    return {
      titleKey: "lx_pyx",
      icon: pyxArt.suit(row?.icon ?? 0),
      name: row?.name ?? "",
      quality: row?.qua,
      note: grade > 0 ? Language.getString("public028", grade) : Language.getString("public010"),
      atTop: !grows,
      blocks: gainBlocks(pyx.suitAttrs(suit), grows && pyx.suitAttrs(suit, grade + 1)),
      passivesKey: "lx_pyx_skill",
      passives: pyx.skillsOf(suit).map(pyxSkillLine),
    };
  }
}
