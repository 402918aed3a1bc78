/*
 * Shows what god power gives, as a scrolling list of rows that each pair a grade with its
 * attributes. The caller chooses the content through preData: the row of one grade in a short
 * pane, or all of godPowerRows in a tall one. A row compares its own grade with the player's
 * current one from App.turnup when its data is set, and turns gold if that grade has been reached.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { linesOf } from "@/core/utils/lists";
import { ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { caption, colors, heading, hint, insetPanel, rowPlate, spacing } from "@/widgets/theme";
import { godPowerRows } from "../../rules/rebirth";

const ATTRS_PER_LINE = 2;
const ONE_ROW = 110;
const OVERVIEW = 520;

const godPowerRowSkin = skin("ShenshiSkillItem", () => {
  const gradeLab = heading({ width: 90 });
  const attrLab = caption({ flex: 1 });
  return { root: rowPlate(gradeLab, attrLab), parts: { gradeLab, attrLab } };
});

class ShenshiSkillItem extends ItemRenderer<UpgradeTemp, PartsOf<typeof godPowerRowSkin>> {
  constructor() {
    super(godPowerRowSkin);
  }

  protected override dataChanged({ tid, attrid }: UpgradeTemp): void {
    const { gradeLab, attrLab } = this.parts;
    const grade = UpgradeTemplate.getGradeByTid(tid);
    const isReached = grade <= App.turnup.getCurShenShiGrade();
    gradeLab.set({
      text: Language.getString("children45", grade),
      textColor: isReached ? colors.textGold : colors.textDisabled,
    });
    // linesOf hands back groups of attributes; a full-width space joins the members of a group and
    // a line break joins the groups, so one label holds the whole block.
    const attrs = AttributeUtil.getAttrArrByTemp(TemplateManager.getAttriTempsById(attrid));
    attrLab.richText = linesOf(attrs, ATTRS_PER_LINE)
      .map((line) => line.join("　"))
      .join("\n");
  }
}

const shenshiSkillSkin = skin("ShenshiSkillPop", () => {
  const gradeList = list({ renderer: ShenshiSkillItem, gap: spacing.sm });
  const shelf = scroller({ height: OVERVIEW }, gradeList);
  const frameGroup = popGroup("turnup_god", insetPanel(shelf), hint("turnup_god_rule", { textAlign: "center" }));
  return { root: frameGroup, parts: { frameGroup, gradeList, shelf } };
});

/** What god power gives: at one grade, or at all of them. */
export class ShenshiSkillPop extends BasePopFrame<PartsOf<typeof shenshiSkillSkin>> {
  constructor() {
    super("ShenshiSkillPop", shenshiSkillSkin);
  }

  override preData(grade: number, isOverview: boolean): void {
    const { gradeList, shelf } = this.parts;
    const rows = godPowerRows();
    // Grades count from 1 while the array counts from 0: grade 3 becomes slice(2, 3), the third
    // row alone. This needs the rows to stand in grade order without gaps. A grade past the end
    // gives an empty list.
    gradeList.items = isOverview ? rows : rows.slice(grade - 1, grade);
    shelf.height = isOverview ? OVERVIEW : ONE_ROW;
  }
}
