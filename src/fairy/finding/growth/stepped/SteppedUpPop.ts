/*
 * Drives the pop-up that raises one thing by a grade or a step. A subclass describes the thing
 * through `look`, sends the request through `rise` and may add a condition through `canRise`. A
 * tap changes nothing on screen by itself: when the event given to the constructor fires, the new
 * growth is compared with the growth last drawn, the matching effect plays and the view is
 * redrawn.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { type Growth, isStepDue, litLamps } from "../rules/steppedTracks";
import { steppedUpSkin } from "./SteppedUpPop.skin";

/**
 * All of them are lit at the top, whatever the growth says.
 */
const LAMPS = 10;

/** What the pop-up shows of one thing. */
export interface SteppedLook {
  growth: Growth;
  power: number;
  godForce: number;
  skill?: { icon: string; name: string; desc: string };
  desc?: string;
  /** Nothing at the top. */
  cost: GoodsAmount | undefined;
  /** Whether it only takes steps, and so has no lamps. */
  stepsOnly?: boolean;
}

/** The forge of one god ware or microcosm: grades in blocks of ten, each opened by a step. */
export abstract class SteppedUpPop extends BasePopFrame<PartsOf<typeof steppedUpSkin>> {
  protected row: UpgradeTemp | undefined;
  private readonly guard = new TapGuard();
  /**
   * The growth last drawn, set only by `updateView`. Drawing another row replaces it too, so
   * switching things isn't mistaken for a rise.
   */
  private shown: Growth | undefined;

  constructor(
    id: string,
    private readonly event: EventName,
  ) {
    super(id, steppedUpSkin);
  }

  override preData(row?: UpgradeTemp): void {
    this.row = row;
    // Before the view is initialised the row is only kept; `initData` draws it later.
    if (this.initFinish) this.updateView();
  }

  protected abstract look(row: UpgradeTemp): SteppedLook;
  /** Asks the server for the step or the grade that is due. */
  protected abstract rise(row: UpgradeTemp, isStep: boolean): void;

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, this.__upHandler);
    this.addGevent(this.event, this.__infoUpdateHandler);
    this.refreshOn(HELD_COUNT_EVENTS, this.showRedPoint);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** Hook: a condition that comes before the cost. With `withTip` it says why not. */
  protected canRise(_withTip: boolean): boolean {
    return true;
  }

  private __upHandler(): void {
    const { row, guard } = this;
    // The order matters: a tap during the wait ends before any tip can show, then the condition
    // and the cost may each explain a refusal, and the guard accepts only when a request will
    // really go out.
    if (!row || guard.waiting || !this.canRise(true) || !this.parts.cost.check() || !guard.accept()) return;
    this.rise(row, isStepDue(this.look(row).growth));
  }

  private showRedPoint(): void {
    // Passes false so that a mere refresh never brings up a tip.
    showRedPoint(this.parts.upBtn, this.parts.cost.affordable && this.canRise(false));
  }

  private __infoUpdateHandler(): void {
    const { row, shown } = this;
    if (!row || !shown) return;
    const { grade, step } = this.look(row).growth;
    // A changed step outranks a changed grade. From step 0 it is the activation, from step 1 to 2
    // an advance; grade 11 to 12 within a step plays the third effect. If neither changed, the
    // view is just redrawn.
    if (step !== shown.step) SuccessTips.playEffect(shown.step === 0 ? SuccessTips.jihuo : SuccessTips.jinjie);
    else if (grade !== shown.grade) SuccessTips.playEffect(SuccessTips.shengji);
    this.updateView();
  }

  protected updateView(): void {
    const { row, parts } = this;
    if (!row) return;
    const { growth, power, godForce, skill, desc, cost, stepsOnly } = this.look(row);
    const atTop = cost === undefined;
    // Below the top a freshly opened step starts dark: grade 10 at step 2 has 0 lit.
    const lit = atTop ? LAMPS : litLamps(growth);
    this.shown = growth;
    this.title = row.name ?? "";
    parts.stepView.updateStep(growth.step);
    parts.godForce.value = godForce;
    parts.power.update(power);
    parts.descTxt.set({ text: desc ?? "", visible: desc !== undefined });
    parts.skillBox.visible = skill !== undefined;
    parts.skillIcon.source = skill?.icon;
    parts.skillName.text = skill?.name ?? "";
    parts.skillDesc.richText = skill?.desc ?? "";
    parts.lamps.visible = !stepsOnly;
    parts.proView.value = lit;
    // The bar runs one behind the lamps: 4 lit give 3, and 0 lit stay at 0 instead of -1.
    parts.proView.proVal = Math.max(0, lit - 1);
    parts.maxImg.visible = atTop;
    parts.riseGroup.visible = !atTop;
    // Has to be set before `showRedPoint` below, which asks this part whether the cost is
    // affordable.
    parts.cost.cost = cost;
    parts.upBtn.label = Language.getString(riseKey(growth, stepsOnly));
    this.showRedPoint();
  }
}

function riseKey(growth: Growth, stepsOnly = false): string {
  // Must come first: grade 0 at step 0 also counts as a step due, and would otherwise get the
  // label of a later step.
  if (growth.step === 0) return "public012";
  return stepsOnly || isStepDue(growth) ? "public088" : "public008";
}
