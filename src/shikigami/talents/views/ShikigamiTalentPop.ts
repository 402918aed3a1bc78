/*
 * Describes one talent of a card for the shared skill tip popup. The base class gets the events to
 * listen for from eventsOf and the content from describe, which reads the talent's current step
 * from App.shikigami on each call. Nothing is kept here between calls.
 */
import { attrText } from "@/advance/shared/attrText";
import { countHeld } from "@/advance/shared/cardTabs";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { TALENT_EVENTS } from "../redPoints";
import { skillOfTalent, skillPicture } from "../talentSkill";

/** A talent of a card: what it does, and its next step. */
export class ShikigamiTalentPop extends BaseSkillTipPopUI<[talent: UpgradeTemp]> {
  constructor() {
    super("ShikigamiTalentPop");
  }

  protected override eventsOf() {
    return TALENT_EVENTS;
  }

  protected override describe(talent: UpgradeTemp): SkillTip {
    const { shikigami } = App;
    const skill = skillOfTalent(talent);
    const step = shikigami.getTalentStep(talent.sonType);
    const atTop = step >= talent.maxgrade;
    // A talent not yet learnt is at step 0, so the attributes of step 1 are previewed instead.
    // Step 3 shows those of step 3.
    const shown = levelAttrs(talent, Math.max(1, step));
    // The effect plays as the request goes out, without waiting for an answer. The step is the one
    // read when describe ran: 0 plays lingwu, anything higher shengji.
    const send = () => {
      SuccessTips.playEffect(step > 0 ? SuccessTips.shengji : SuccessTips.lingwu);
      ShikigamiMsgProxy.sendTalent(talent.sonType);
    };
    // At step 0 the note tells the star that opens the talent, and there is no block for the next
    // effect because the preview already shows it. At the top both that block and upStep are left
    // out.
    return {
      titleKey: "advance_talent",
      icon: skillPicture(skill),
      name: skill?.name ?? "",
      note:
        step > 0
          ? Language.getString("public105", step)
          : Language.getString("skgm_talent_opens", shikigami.talentStar(talent)),
      atTop,
      blocks: [
        ["advance_effect", `${skill?.desc ?? ""}\n${attrText(shown)}`],
        step > 0 && !atTop ? ["advance_next_effect", attrText(levelAttrs(talent, step + 1))] : undefined,
      ],
      upStep: atTop
        ? undefined
        : {
            labelKey: step > 0 ? "public008" : "advance_learn",
            cost: shikigami.talentStepCost(talent),
            verdict: shikigami.talentVerdict(talent.sonType, countHeld),
            send,
          },
    };
  }
}
