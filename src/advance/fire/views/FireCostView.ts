/*
 * Draws the fire's costs from its track and turns taps into requests. Events of the model redraw
 * the view through initData. Feeding first announces the expected result, which FireAdvanceView
 * shows ahead of the server's answer.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { DisplayObject, PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { FireMsgProxy } from "../FireMsgProxy";
import { expOf } from "../FireTrack";
import { fireCostSkin } from "./FireCostView.skin";

/** The foot of the fire's grade page: the fuel that is held, or the price of the step that is due. */
export class FireCostView extends BaseUI<PartsOf<typeof fireCostSkin>> {
  constructor() {
    super("FireCostView", fireCostSkin);
  }

  get upgradeBtn(): DisplayObject {
    return this.parts.upgradeBtn;
  }

  protected override initEvent(): void {
    const { track, events } = App.fire;
    this.onTap(this.parts.upgradeBtn, this.__upgradeBtnHandler);
    // The verdict is computed at the tap, not when the button was drawn, so it reflects the goods
    // held by then.
    this.onTap(this.parts.stepBtn, () => actOn(track.stepUp(), FireMsgProxy.requestUpStep));
    this.onTap(this.parts.getBtn, () => OutputAlert.showSources(track.getAllUpCostVec()[0] ?? 0));
    this.refreshOn(events, this.initData);
  }

  protected override initData(): void {
    const { parts } = this;
    const { track } = App.fire;
    // Keeps the track's order and drops fuel that has run out: counts of 0, 4 and 2 leave two
    // items.
    const held = track.getAllUpCostVec().filter((tid) => countHeld(tid) > 0);
    parts.costGroup.visible = track.phase === "exp";
    parts.fuelList.set({ visible: held.length > 0, items: held.map((tid) => new GoodsInfo(tid, countHeld(tid))) });
    parts.getBtn.visible = held.length === 0;
    showRedPoint(parts.upgradeBtn, track.reachesNextGrade());

    parts.stepGroup.visible = track.phase === "step";
    parts.stepCost.cost = track.stepCost();
    showRedPoint(parts.stepBtn, track.stepUp().ok);
  }

  /**
   * Takes one verdict and uses its fuel for both the prediction and the request, so the two agree.
   * With 300 exp gathered and fuel worth 200, the page is told of 500 exp and the grade that
   * belongs to it.
   */
  private __upgradeBtnHandler(): void {
    const { fire } = App;
    const verdict = fire.track.feed();
    const fuel = verdict.ok ? verdict.cost : [];
    actOn(verdict, () => {
      const exp = fire.getGradeExp() + expOf(fuel);
      DispatcherManager.dispatch(GEvent.FIRE_FAKER_GRADE, fire.track.gradeAt(exp), exp);
      FireMsgProxy.requestUpgrade(fuel.map(({ tid }) => tid));
    });
  }
}
