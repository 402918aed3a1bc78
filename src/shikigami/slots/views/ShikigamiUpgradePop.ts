/*
 * Shows a slot's step beside the following one, with the level cap, the skill level and the skill
 * text. One class serves both modes: preData receives the slot and the mode and fills the parts,
 * and for a result it also calls announce. isResult is set there and read again in
 * openEffectComplete, which adds a burst to a result only.
 */
import { startUpgradeGift } from "@/advance/shared/upgradeGifts";
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import { skillTextAt } from "@/battle/formulas/computeSkill";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { holdGuides } from "@/core/guide/viewReports";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, ticker } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { SkgmType } from "../../model/protocol";
import { growingSkillOf, skillOfSlot } from "../skillOfSlot";

export const StepPopMode = { Preview: 0, Result: 1 } as const;

/** Within the window, however small it is. */
const BURST = { scaleX: 0.35, scaleY: 0.35 };

/** For so long a tap beside the pop-up does not close it, as the player may still be tapping the button beneath. */
const PROTECTED_MS = 1500;

/** What a slot's step has changed, or what the next one will. */
export class ShikigamiUpgradePop extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  /**
   * Taken at construction, so the protected time also covers the opening effect.
   */
  private readonly startTime = ticker.now;
  private isResult = false;

  constructor() {
    super("ShikigamiUpgradePop", stepPopSkin);
    holdGuides(this);
  }

  /** Answers whether the pop-up keeps a tap beside it to itself. */
  enabelTouchClose(): boolean {
    // With a start at 10000 this is true at 11499 and false from 11500 on.
    return ticker.now - this.startTime < PROTECTED_MS;
  }

  override preData(slot: number, mode: number): void {
    this.isResult = mode === StepPopMode.Result;
    const { isResult } = this;
    const { shikigami } = App;
    const { parts } = this;
    // The number shown on the left, counted from 1. A preview at step 2 gives 3, and so does the
    // result once that step has been taken and the slot is at step 3, so both modes show the same
    // change from 3 to 4.
    const after = shikigami.getShikigmiStep(slot) + (isResult ? 0 : 1);
    const capOf = (step: number) => String(shikigami.getMaxGradeByPosStep(step, slot));
    const skill = growingSkillOf(slot);
    this.title = Language.getString(isResult ? "advance_stepped_up" : "shikigami_step_preview");
    parts.beforeLab.text = stepText(after);
    parts.afterLab.text = stepText(after + 1);
    // Caps are looked up by the step counted from 0, hence after - 1 where the skill level has
    // after. In the example above the caps are those of steps 2 and 3.
    parts.attrs.items = [
      { name: Language.getString("shikigami65"), now: capOf(after - 1), next: capOf(after), trend: 1 },
      { name: Language.getString("shikigami_skill_level"), now: String(after), next: String(after + 1), trend: 1 },
    ];
    // The icon is that of the slot's own skill, while name and text come from the growing one. The
    // two differ for a summoned kind.
    parts.skillIcon.source = IconManager.getSkillIconByIcon(skillOfSlot(slot)?.icon ?? 0);
    parts.skillLab.text = skill?.name ?? "";
    parts.descLab.richText = skillTextAt(skill, after + 1);
    if (isResult) this.announce();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }

  protected override openEffectComplete(): void {
    if (!this.isResult) return;
    const { steps } = this.parts;
    const burst = App.uiEffFactory.getBurst(EffectData.baodian_da, steps.width / 2, steps.height / 2);
    steps.addChild(burst.set(BURST));
  }

  private announce(): void {
    // The gift is started at once, but the guide and the event wait in the callback given to own.
    // The guide step comes before the event, which the slot page answers by offering the gift.
    startUpgradeGift(SkgmType.Step);
    this.own(() => {
      App.guide.execute(GuideView.Shikigami, 3);
      DispatcherManager.dispatch(GEvent.UPGRADEGIFT_POP);
    });
  }
}
