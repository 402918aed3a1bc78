/*
 * Describes one talent for the shared skill pop-up: its effect, attributes and power, and the step
 * that learns it. A talent has a single step, so the tip either offers that step or, once learnt,
 * none.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { attrText } from "../../attrText";
import type { CardManager } from "../../CardManager";
import { cardSystemIcons } from "../../icons";
import { levelAttrs, powerOf } from "../../rules/cardAttrs";
import { costOf } from "../../rules/upgradeRows";
import { talentText } from "../passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "./BaseSkillTipPopUI";

/** A talent, which is learnt once. */
export class TalentTips extends BaseSkillTipPopUI<[cards: CardManager, talent: UpgradeTemp]> {
  constructor() {
    super("TalentTips");
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager, talent: UpgradeTemp): SkillTip {
    const { sonType, icon = 0, name = "", desc = "" } = talent;
    const learnt = cards.getTalentGrade(sonType) > 0;
    // Taken at level 1 whether or not the talent is learnt, so the player sees the same gain
    // before and after.
    const attrs = levelAttrs(talent, 1);
    // The effect plays as the request goes out, without waiting for an answer.
    const send = () => {
      SuccessTips.playEffect(SuccessTips.lingwu);
      cards.requests.sendTalent(sonType);
    };
    // Built in either case, but handed on below only while the talent is unlearnt.
    const upStep = { labelKey: "advance_learn", cost: costOf(talent), verdict: cards.rules.talent(sonType), send };
    return {
      titleKey: "advance_talent",
      icon: cardSystemIcons.getTalentIcon(cards.system.types.card, icon),
      name,
      note: Language.getString("advance_power", powerOf(attrs)),
      learnt,
      blocks: [
        ["advance_effect", talentText(cards, talent, desc)],
        ["advance_attr_gain", attrText(attrs)],
      ],
      upStep: learnt ? undefined : upStep,
    };
  }
}
