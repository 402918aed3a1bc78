/*
 * Describes one part of the inheritance and offers its activation while it has none. describe
 * turns the part row and the present state into the data that the base pop-up draws: texts,
 * attributes, power, and a step with cost, verdict and action. The send action is handed over, not
 * run here.
 */
import { attrText } from "@/advance/shared/attrText";
import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { inheritIcons } from "../inheritIcons";
import { INHERIT_EVENTS } from "../redPoints";
import { SkgmInheritMsgProxy } from "../SkgmInheritMsgProxy";

/** A part of the inheritance: what it gives, and its activation. */
export class SkgmInheritedPop extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  constructor() {
    super("SkgmInheritedPop");
  }

  protected override eventsOf() {
    return INHERIT_EVENTS;
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { sonType, icon = 0, name = "", desc = "", attrid, attrid2 } = part;
    // Any grade above 0 counts as learnt. It also leaves out the step below, so an activated part
    // offers no button to activate it again.
    const learnt = App.skgmInherit.getPartGrade(sonType) > 0;
    // A part can give attributes in two columns. They are summed first so that the power note and
    // the attribute text rest on the same totals.
    const attrs = sumAttrs([firstOf(attrid), firstOf(attrid2)]);
    const send = () => {
      SuccessTips.playEffect(SuccessTips.jihuo);
      SkgmInheritMsgProxy.sendActivePart(sonType);
    };
    // This is the verdict that the red points use, so button and red point agree on whether the
    // part can be activated.
    const verdict = App.skgmInherit.partVerdict(sonType);
    return {
      titleKey: "skgm_cc",
      icon: inheritIcons.getSkgmCCSkillIcon(icon),
      name,
      note: Language.getString("advance_power", powerOf(attrs)),
      learnt,
      blocks: [
        ["advance_effect", desc],
        ["advance_attr_gain", attrText(attrs)],
      ],
      upStep: learnt ? undefined : { labelKey: "public012", cost: costOf(part), verdict, send },
    };
  }
}
