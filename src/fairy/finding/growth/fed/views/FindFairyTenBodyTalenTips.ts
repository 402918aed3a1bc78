/*
 * Describes a talent and lets the player learn it once its body has reached the needed grade. The
 * button sends a request and leaves the tip as it is; the body's event then calls for a new
 * description, in which a change from unlearnt to learnt plays the success effect.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { allowed, refused } from "@/advance/shared/rules/Verdict";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { colors, cssColor } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../../FindFairyMsgProxy";
import { growthIcons } from "../../growthArt";
import { GrowthOp } from "../../protocol";
import { bodyKind } from "../FedKind";

/** A talent of a ten body, which is learnt once the body has grown so far. */
export class FindFairyTenBodyTalenTips extends BaseSkillTipPopUI<[talent: UpgradeTemp]> {
  /** At the last look, by which it tells that the server has let the player learn it. */
  private wasLearnt: boolean | undefined;

  constructor() {
    super("FindFairyTenBodyTalenTips");
  }

  protected override eventsOf() {
    return [bodyKind.event];
  }

  protected override describe(talent: UpgradeTemp): SkillTip {
    const { sonType, icon = 0, name = "", desc = "", p1, p2 } = talent;
    const learnt = App.ff.getTenAvatarSkill(sonType) > 0;
    // Compared with `false` and not merely tested for falsity: on the first look the field is
    // undefined, so opening the tip of a talent learnt long ago plays nothing.
    if (learnt && this.wasLearnt === false) SuccessTips.playEffect(SuccessTips.jihuo);
    this.wasLearnt = learnt;
    // `p1` is the body and `p2` the grade it needs. At grade 20 of 30 the note takes the warning
    // colour and the verdict is a refusal; at 30 both turn.
    const [grade, need] = [bodyKind.grade(Number(p1)), Number(p2)];
    const color = cssColor(grade >= need ? colors.gain : colors.warning);
    // Level 1 is used whether or not the talent is learnt, so the tip tells beforehand what it
    // will give.
    const attrs = levelAttrs(talent, 1);
    return {
      titleKey: "ff_talent",
      icon: growthIcons.getFindTenBodySkill(icon),
      name,
      note: learnt
        ? Language.getString("public018", powerOf(attrs))
        : Language.getString("ff01", need, color, grade, need),
      learnt,
      blocks: [
        ["advance_effect", desc],
        ["advance_attr_gain", attrText(attrs)],
      ],
      upStep: learnt
        ? undefined
        : {
            labelKey: "public012",
            verdict: grade >= need ? allowed() : refused("revelry09"),
            send: () => FindFairyMsgProxy.avatarUpgrade(GrowthOp.Learn, sonType),
          },
    };
  }
}
