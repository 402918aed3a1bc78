/*
 * Fills the inherited attribute frame from the live state in `App.godsplane`. `updateView`
 * supplies the title and the attributes, and `showBdSkillInfo` supplies the skill section, for the
 * suit held in `subtype`.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { bodyText } from "@/widgets/theme";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { PlaneTrack } from "../../godsPlane/protocol";
import { weaponAttrs } from "../../godsPlane/rules/weapon";

/** What Athena's weapon gives, and the skill that it has come to. It opens with the suit. */
export class AthenaWeaponAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    // With subtype 0 nothing is written, not even the title.
    if (this.subtype === 0) return;
    this.parts.titleLab.text = Language.getString("athena_17");
    this.showAttr(weaponAttrs(App.godsplane));
  }

  protected override showBdSkillInfo(): void {
    const { bdSkillGroup, bdSkillLab, bdSkillLines } = this.parts;
    const step = App.godsplane.getAthenaWeaponSuitStep(this.subtype);
    const { skillid = 0 } = rowOf(PlaneTrack.WeaponSuit, this.subtype) ?? {};
    // The row holds the id just before that of the first step: a `skillid` of 5000 at step 3 leads
    // to template 5003. At step 0 no template is looked up, and the group is hidden.
    const skill = step > 0 ? TemplateManager.getSkillTempById(skillid + step) : undefined;
    bdSkillGroup.visible = skill !== undefined;
    bdSkillLab.text = Language.getString("athena_11");
    bdSkillLines.addChild(bodyText({ richText: skill?.desc ?? "" }));
  }
}
