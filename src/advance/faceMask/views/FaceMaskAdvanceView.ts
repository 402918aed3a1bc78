/*
 * Extends the shared grade page with the masks' cost view, god force, break light and further pack
 * buttons. Results from the server may earn a pack, which waits in `App.facemask.giftTemp`, while
 * a risen grade opens an announcement. The two meet in `isAnnouncing` and the queue: announcements
 * open one at a time, each `UPGRADEGIFT_POP` event brings the next, and the pack is offered once
 * none is left.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { giftPackLink } from "@/advance/shared/giftPackLink";
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { addPageLink } from "@/advance/shared/views/parts/addPageLinks";
import { popOver } from "@/advance/shared/views/popOver";
import { shownSkill } from "@/advance/shared/views/popups/AdvanceSkillPop";
import type { Steps } from "@/advance/shared/views/popups/BaseAdvanceSkillTip";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { TurnupEffect } from "@/cultivation/turnup/turnupArt";
import { CENTER } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { earnGradeGift, offerGradeGift } from "../gradeGifts";
import { FaceMaskResult } from "../protocol";
import { FaceMaskAdvanceTips } from "./FaceMaskAdvanceTips";
import { FaceMaskCostView } from "./FaceMaskCostView";

const FULL = 100;
const PER_STAR = 10;
/** Several earned packs may run at once. The first has the button that every grade page has. */
const FURTHER_GIFTS = [1, 2, 3];

/** The masks' grade page: they devour what is held, and break through to the next grade. */
export class FaceMaskAdvanceView extends BaseAdvancedView {
  private readonly costView = new FaceMaskCostView();
  /** While a new grade is announced, its pack waits. */
  private isAnnouncing = false;
  /** What was devoured may last for several grades. Each is announced in its turn. */
  private readonly announcements: (() => void)[] = [];
  /** Shines round a mask that is ready to break through. */
  private readonly breakLight = loopingEffect({ ...CENTER, name: "breakLight" });
  private readonly godForce = godForceAttrView({ right: 0, bottom: 0 });

  constructor() {
    super(App.facemask, "FaceMaskAdvanceView");
  }

  protected override initView(): void {
    // Must come first, because the additions below attach to parts of the shared page.
    super.initView();
    this.parts.costGroup.parent?.addChild(this.costView);
    this.parts.power.parent?.addChild(this.godForce);
    // Index 1 puts the light just above the figure's lowest child and below the others.
    this.parts.figure.addChildAt(this.breakLight, 1);
    for (const place of FURTHER_GIFTS) {
      addPageLink(this.parts.linkGroup, `giftBtn${place}`, giftPackLink(place), App.facemask);
    }
  }

  protected override initEvent(): void {
    super.initEvent();
    // The light is a second way to break through, and it goes through the cost view.
    this.onTap(this.breakLight, () => this.costView.breakThrough());
    this.addGevent(GEvent.FACEMASK_UPGRADE_RESULT, this.__resultHandler);
    this.addGevent(GEvent.UPGRADEGIFT_POP, this.__giftPopHandler);
  }

  private __resultHandler(result: number): void {
    if (result === FaceMaskResult.BrokeThrough) this.showLevelEffect();
    // The pack is earned before the flag is tested, so one that arrives during an announcement is
    // still kept and gets offered by `__giftPopHandler`.
    if (!earnGradeGift(result) || this.isAnnouncing) return;
    offerGradeGift();
    showTip("facemask_8");
  }

  private __giftPopHandler(): void {
    // With two grades gained, the first event opens the second announcement; the next finds the
    // queue empty, clears the flag and offers the pack.
    const announceNext = this.announcements.shift();
    if (announceNext) {
      announceNext();
    } else {
      this.isAnnouncing = false;
      offerGradeGift();
    }
  }

  /** Every grade is a step. */
  protected override celebrate(row: UpgradeTemp, gradeBefore: number): void {
    const steps = { before: gradeBefore, after: this.curGrade };
    // A change that leaves the grade as it was announces nothing.
    if (steps.after > steps.before) this.showAdvancePop(row, gradeBefore, steps);
  }

  protected override showAdvancePop(row: UpgradeTemp, gradeBefore: number, steps: Steps): void {
    // Holds on to its own row and steps, so a queued announcement still tells of the right grades
    // when its turn comes.
    const announce = () => popOver(FaceMaskAdvanceTips, App.facemask, row, gradeBefore, steps);
    if (this.isAnnouncing) this.announcements.push(announce);
    else announce();
    // Set after the test above, so the first announcement opens at once and later ones queue
    // behind it.
    this.isAnnouncing = true;
  }

  protected override updateCap(): void {
    super.updateCap();
    // Refreshed along with the power, which the base updates.
    this.godForce.value = App.facemask.godForce();
  }

  protected override showProgress(row: UpgradeTemp): void {
    // The base draws first, and the lines below then replace its stars, bar and price with those
    // of the masks' track.
    super.showProgress(row);
    const { parts } = this;
    const { progress, isFull } = App.facemask.track;
    this.updateStepNum(this.getCurGrade());
    // Each star stands for ten percent and counts only when complete: 57 gives 5 stars and 100
    // gives 10.
    parts.starView.value = Math.floor(progress / PER_STAR);
    parts.proBar.set({ labelFunction: () => `${progress}%`, maximum: FULL, value: progress });
    // The glint is left out on an empty bar and on a full one.
    parts.barGlint.key = progress > 0 && progress < FULL ? BAR_GLINT : undefined;
    // The foot has a price and a stamp of its own.
    parts.costGroup.visible = parts.maxGradeImg.visible = false;
    // `isFull` is false at the top grade, even though progress is 100 there, so the light stays
    // off when no breakthrough is left.
    this.breakLight.key = isFull ? TurnupEffect.ui_pojing : undefined;
  }

  protected override showSkillInfo(): void {
    const skill = shownSkill(App.facemask);
    const { godSkillBtn } = this.parts;
    godSkillBtn.visible = skill !== undefined;
    // With no skill to show, the button stays hidden and the icon is not looked up.
    if (!skill) return;
    const label = Language.getString("public105", App.facemask.getSkillGrade());
    godSkillBtn.show(IconManager.getSkillIconByIcon(skill.icon ?? 0), label, true);
  }
}
