/*
 * Fills the shared skill popup from a `SuitLine`. `describe` builds the whole tip afresh from the
 * line's record and rows, and `eventsOf` names the events that can change them.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { LINE_EVENTS } from "../../redPoints";
import { skillIcon } from "../../suitArt";
import { attrText } from "../../views/attrText";
import type { SuitLine } from "../SuitLine";

/** The suit skill of a line, with what each of its grades gives. */
export class LineSkillPop extends BaseSkillTipPopUI<[suit: SuitLine]> {
  constructor() {
    super("LineSkillPop");
  }

  protected override eventsOf() {
    return LINE_EVENTS;
  }

  protected override describe(suit: SuitLine): SkillTip {
    const { line, suitRow, skillGrade, topSkillGrade } = suit;
    // At skill grade 0 the note takes the inactive text, while the effect block shows grade 1
    // through `Math.max(1, 0)`. At grade 3 both speak of grade 3. The levels list the attributes
    // of the single grades beside the current one.
    return {
      titleKey: "advance_skill",
      icon: skillIcon(line),
      name: suitRow?.name ?? "",
      kind: SkillKind.Passive,
      note: Language.getString(skillGrade > 0 ? "public090" : "advance_inactive", skillGrade),
      blocks: [["advance_effect", attrText(suit.skillAttrs(Math.max(1, skillGrade)))]],
      levels: sequence(topSkillGrade, 1).map((grade) => ({
        grade,
        desc: AttributeUtil.getAttrArrByTemp(suit.skillAttrs(grade)).join("　"),
        currGrade: skillGrade,
      })),
    };
  }
}
