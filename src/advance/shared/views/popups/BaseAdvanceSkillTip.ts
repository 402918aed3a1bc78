import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { closesAfter } from "@/widgets/kit/closesAfter";
import type { CardManager } from "../../CardManager";
import { gradeAttrs, trackAttrs } from "../../rules/cardAttrs";
import { startUpgradeGift } from "../../upgradeGifts";
import { stepText } from "../parts/BaseStepView";
import { shownSkill } from "./AdvanceSkillPop";
import { stepPopSkin } from "./BaseAdvanceSkillTip.skin";

/** Whoever has put the game down is not there to confirm it. */
const STAYS_SECONDS = 8;

export interface Steps {
  before: number;
  after: number;
}

/** Announces that a track has been activated or has reached a new step, with what that brought. */
export class BaseAdvanceSkillTip extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("BaseAdvanceSkillTip", stepPopSkin);
    this.own(() => DispatcherManager.dispatch(GEvent.UPGRADEGIFT_POP));
  }

  override preData(cards: CardManager, track: UpgradeTemp, gradeBefore: number, steps: Steps): void {
    const { parts } = this;
    const step = steps.after;
    if (cards.system.offersUpgradeGift) startUpgradeGift(track.masType);
    const skill = shownSkill(cards, step);
    this.title = Language.getString(gradeBefore === 0 ? "advance_activated" : "advance_stepped_up");
    parts.beforeLab.text = stepText(steps.before);
    parts.afterLab.text = stepText(step);
    // A step that was bought leaves the grade as it is.
    parts.attrPanel.visible = cards.getGrade(track.sonType) !== gradeBefore;
    parts.attrs.compare(gradeAttrs(cards, track, gradeBefore), trackAttrs(cards, track));

    parts.skillGroup.visible = skill !== undefined;
    if (!skill) return;
    parts.skillIcon.source = IconManager.getSkillIconByIcon(skill.icon ?? 0);
    // Most steps only allow the level: the player raises the skill by its button.
    const levelKey = cards.getSkillGrade() < step ? "advance_skill_allowed" : "public105";
    parts.skillLab.text = `${skill.name} ${Language.getString(levelKey, step)}`;
    parts.descLab.richText = skill.desc ?? "";
  }

  protected override initEvent(): void {
    const { okBtn, closeTxt } = this.parts;
    this.onTap(okBtn, this.__closeBtnHandler);
    this.own(closesAfter(STAYS_SECONDS, closeTxt, () => this.__closeBtnHandler()));
  }
}
