/*
 * Turns one part into the data of a skill tip, which the base popup takes from describe(). The
 * grade, the feeding and the verdict come from App.shikigami, and the skill that the part serves
 * is found through p2. The step only sends a message; the grade is not changed here, and
 * eventsOf() names the events that tell of a change.
 */
import { attrText } from "@/advance/shared/attrText";
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { RoyalSoulOp, SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { ROYAL_SOUL_EVENTS } from "../redPoints";
import { royalSkillSection } from "../royalSkillText";

/** A part of the royal soul, with what its next grade takes and the skill that it serves. */
export class SkgmRoyalPartTips extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  constructor() {
    super("SkgmRoyalPartTips");
  }

  protected override eventsOf() {
    return ROYAL_SOUL_EVENTS;
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { sonType, maxgrade, qua = 0, name = "" } = part;
    const { shikigami } = App;
    const grade = shikigami.getRSPGBySontype(sonType);
    // The step costs what is still lacking, not the whole need: with a need of 10 and 4 already
    // fed, its count is 6.
    const feeding = shikigami.royalFeeding(sonType);
    // Without a skill row, the second block below is undefined and only the attributes remain.
    const skill = rowOf(SkgmType.RoyalSkill, Number(part.p2));
    // At the top grade both the progress and the step are left out, so nothing more can be sent
    // from here.
    const isComplete = grade >= maxgrade;
    const { tid } = costOf(part);
    return {
      titleKey: "shikigami_soul_part",
      icon: IconManager.getGoodsIconSrc(tid),
      name,
      quality: qua,
      note: Language.getString("public169", grade),
      atTop: isComplete,
      blocks: [
        ["role3", attrText(shikigami.royalPartAttrs(sonType, Math.max(1, grade)))],
        skill && ["shikigami_soul_skill", royalSkillSection(skill)],
      ],
      progress: isComplete ? undefined : feeding,
      upStep: isComplete
        ? undefined
        : {
            labelKey: grade > 0 ? "public008" : "public012",
            cost: { tid, count: feeding.need - feeding.fed },
            verdict: shikigami.royalPartVerdict(sonType, countHeld),
            // FeedPart goes with the son type of the part, while RaiseSkill in SkgmRoyalSkillTips
            // goes with that of the skill.
            send: () => ShikigamiMsgProxy.royalSoulSend(RoyalSoulOp.FeedPart, sonType),
          },
    };
  }
}
