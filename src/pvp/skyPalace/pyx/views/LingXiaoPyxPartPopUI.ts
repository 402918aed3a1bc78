/*
 * Fills the shared skill tip with one part: its grade, its gains now and at the next grade, and
 * the step that raises it. The description is built from the current state, and the step carries
 * both the verdict and the request to send.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { gainBlocks } from "@/advance/shared/views/popups/gainBlocks";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { PyxOp } from "../protocol";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS } from "../redPoints";

/** A part of a pyx, with what its next grade costs and brings. */
export class LingXiaoPyxPartPopUI extends BaseSkillTipPopUI<[part: number]> {
  constructor() {
    super("LingXiaoPyxPartPopUI");
  }

  protected override eventsOf() {
    return PYX_EVENTS;
  }

  protected override describe(part: number): SkillTip {
    const { pyxState: pyx } = App.lx;
    const row = pyx.partRow(part);
    const grade = pyx.partGrade(part);
    // False at the top grade and also without a row. With maxgrade 10, grade 9 offers grade 10,
    // while grade 10 offers nothing. As a const condition it also narrows row for partCost below.
    const grows = row !== undefined && grade < row.maxgrade;
    return {
      titleKey: "lx_pyx_part",
      icon: pyxArt.part(row?.icon ?? 0),
      name: row?.name ?? "",
      quality: row?.qua,
      note: Language.getString(grade > 0 ? "public105" : "public010", grade),
      atTop: !grows,
      blocks: gainBlocks(pyx.partAttrs(part), grows && pyx.partAttrs(part, grade + 1)),
      upStep: grows
        ? {
            labelKey: grade > 0 ? "public008" : "public012",
            cost: pyx.partCost(row),
            verdict: pyx.raisePart(part),
            send: () => LingXiaoMsgProxy.requestLxPyx(PyxOp.Parts, null, [part]),
          }
        : undefined,
    };
  }
}
