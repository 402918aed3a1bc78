/*
 * Describes a soul's skill to the shared skill popup. An unlearnt skill has a condition block and
 * a step that activates it; a learnt one has neither. The grade of the force and the verdict of
 * learn are read at each description, so a force update can change what is offered.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { SoulMsgProxy } from "../../SoulMsgProxy";
import { soulIcons } from "../../soulArt";
import { metColor } from "../metColor";

/** A skill of a soul, and what its activation asks for. */
export class SoulTalentPop extends BaseSkillTipPopUI<[skill: UpgradeTemp, soul: number]> {
  constructor() {
    super("SoulTalentPop");
  }

  protected override eventsOf() {
    return [GEvent.SOUL_FORCE_INFO_UPDATE];
  }

  protected override describe(skill: UpgradeTemp, soul: number): SkillTip {
    const { force } = App.soul;
    const { sonType, name = "", desc = "", icon = 0 } = skill;
    const learnt = force.getSoulSkillGrade(sonType) > 0;
    const [grade, needed] = [force.getSoulPowerGrade(soul), Number(skill.p3)];
    // Level 1 is taken whatever the state, so an unlearnt skill shows what its activation will
    // give.
    const attrs = levelAttrs(skill, 1);
    // With grade 3 of a needed 5, the text gets 5, the colour for unmet, 3 and 5.
    const condition = Language.getString("soul65", needed, metColor(grade >= needed), grade, needed);
    // The effect plays as the request goes out and doesn't wait for an answer.
    const send = () => {
      SuccessTips.playEffect(SuccessTips.jihuo);
      SoulMsgProxy.actSkill(sonType);
    };
    return {
      titleKey: "soul_tab_skills",
      icon: soulIcons.getSoulSkillIcon(icon),
      name,
      note: Language.getString("advance_power", powerOf(attrs)),
      learnt,
      blocks: [["advance_effect", `${desc}\n${attrText(attrs)}`], learnt ? undefined : ["soul_condition", condition]],
      upStep: learnt ? undefined : { labelKey: "public012", verdict: force.learn(sonType), send },
    };
  }
}
