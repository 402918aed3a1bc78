/*
 * Shows a royal skill with its present and next grade, and sends the request to raise it.
 * updateView compares the grade with the one shown before, plays a banner if it has grown, and
 * then lets the base draw what describe() returns. The banner thus follows the grade in
 * App.shikigami and not the tap itself.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { StageManager } from "@/core/StageManager";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { RoyalSoulOp } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { ROYAL_SOUL_EVENTS } from "../redPoints";
import { royalSkillText } from "../royalSkillText";
import { royalSoulIcons } from "../royalSoulArt";

/**
 * Added to half the height of the stage to place the banner.
 */
const BANNER_DROP = 130;

/** A royal skill, which is activated and stepped up for nothing once its parts are ahead of it. */
export class SkgmRoyalSkillTips extends BaseSkillTipPopUI<[skill: UpgradeTemp]> {
  /** The grade that it shows, by which it tells that one was gained. */
  private curGrade: number | undefined;

  constructor() {
    super("SkgmRoyalSkillTips");
  }

  protected override eventsOf() {
    return ROYAL_SOUL_EVENTS;
  }

  protected override updateView(skill: UpgradeTemp): void {
    const grade = App.shikigami.getRoyalGradeBySontype(skill.sonType);
    // On the first pass curGrade is undefined and the grade is compared with itself, so opening
    // the tip plays nothing. Later a change from 0 to 1 plays jihuo, and one from 1 to 2 plays
    // jinjie.
    if (grade > (this.curGrade ?? grade)) {
      const banner = grade === 1 ? SuccessTips.jihuo : SuccessTips.jinjie;
      SuccessTips.playEffect(banner, 0, StageManager.stageHeightHalf + BANNER_DROP);
    }
    // Kept after the comparison, so that a further update at the same grade plays no second
    // banner.
    this.curGrade = grade;
    super.updateView(skill);
  }

  protected override describe(skill: UpgradeTemp): SkillTip {
    // A skill without an icon of its own uses its son type as the icon.
    const { sonType, icon = sonType, name = "", qua = 0 } = skill;
    const grade = App.shikigami.getRoyalGradeBySontype(sonType);
    const { current, next } = royalSkillText(skill);
    const upStep = {
      labelKey: grade > 0 ? "public088" : "public153",
      verdict: App.shikigami.royalSkillVerdict(sonType),
      // The request carries no price, and the step above has only a label and a verdict; parts are
      // paid for in SkgmRoyalPartTips.
      send: () => ShikigamiMsgProxy.royalSoulSend(RoyalSoulOp.RaiseSkill, sonType),
    };
    // A skill at grade 0 has no present text and gets a single block with the next grade. Above
    // that it gets two blocks, or one at the top grade, where the step is left out as well.
    return {
      titleKey: "shikigami_soul_skill",
      icon: royalSoulIcons.getShikigamiRsTips(icon),
      name,
      quality: qua,
      note: Language.getString("shikigami117", grade),
      atTop: next === undefined,
      blocks: current
        ? [["shikigami44", current], next ? ["knight28", next] : undefined]
        : [["shikigami115", next ?? ""]],
      upStep: next ? upStep : undefined,
    };
  }
}
