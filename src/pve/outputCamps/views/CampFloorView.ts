/*
 * Presents the next floor of one camp and starts either a fight or a sweep. The camp comes in
 * through `preData`, and each refresh reads the progress anew from the mode, whose events trigger
 * it. The same sweep test picks the button's label and its action, so the two agree as long as
 * both use it. Winning or sweeping changes nothing here directly: the view waits for the mode's
 * events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import type { CampTemp } from "../../campaign/camps";
import { ensureBagRoom } from "../../campaign/InfCampManager";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { warnOfPower } from "../../modes/entry/warnOfPower";
import { guardNumber, guardOf } from "../../modes/floors/rules";
import type { OutputCampMode } from "../OutputCampMode";
import { canSweep, floorKey, floorsOf, outputOf, showcaseKey } from "../rules";
import { campFloorSkin } from "./CampFloorView.skin";

const UNKNOWN_HEAD = "112";

/** The next floor of a camp, to be fought or, for a player far stronger, to be swept. */
export class CampFloorView extends BaseUI<PartsOf<typeof campFloorSkin>> {
  private camp: CampTemp | undefined;

  constructor(private readonly mode: OutputCampMode) {
    super("CampFloorView", campFloorSkin);
  }

  /**
   * Asked of the mode each time and not stored, so a replaced record is picked up at the next
   * refresh.
   */
  private get camps() {
    return this.mode.camps();
  }

  preData(camp: CampTemp): void {
    this.camp = camp;
    // Before the view is built the camp is only kept, and `initData` draws it; later calls redraw
    // at once.
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.goBtn, this.__goBtnHandler);
    this.onTap(this.parts.growBtn, () => void App.ui.showPopup("UpCapPop"));
    this.refreshOn(this.mode.events, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
    if (App.gamesetting.tweenPlay) TweenPlugin.showTopToBtmTween(this.parts.prize);
  }

  private updateView(): void {
    const { camp } = this;
    if (!camp) return;
    const { capView, goBtn } = this.parts;
    const next = this.camps.getCampFloor(camp) + 1;
    this.showPreview(camp, next);
    this.showOutput(camp);
    this.showCount(camp);
    capView.cap = this.camps.getCampRecommendCap(camp);
    // With `CHALLENGE_KO_CAP` at 2 and a floor power of 1000, the sweep label needs a total power
    // of 2000, on a floor not below the first sweep floor.
    goBtn.label = Language.getString(canSweep(camp, next, App.player.totalCap) ? "campaign56" : "37");
    showRedPoint(goBtn, this.mode.isRed(camp));
  }

  private showPreview(camp: CampTemp, next: number): void {
    const { chapterLab, stage, showcaseItem, proBar, proLab, goodsList, growBtn, goBtn, doneImg } = this.parts;
    const top = floorsOf(camp);
    // `next` runs one past the end of a finished camp. With 10 floors beaten of 10 it is 11, so
    // the preview stays on floor 10, the done mark shows and both buttons go.
    const floor = Math.min(next, top);
    const [showcase] = previewGoods(showcaseKey(camp));
    doneImg.visible = next > top;
    growBtn.visible = goBtn.visible = !doneImg.visible;
    chapterLab.text = Language.getString("godcamp14", floor, top);
    stage.show(guardNumber(camp, floor));
    goodsList.goods = previewGoods(floorKey(camp, floor));
    if (showcase) showcaseItem.data = GoodsInfo.of(showcase);
    // Rounded down, so the bar is not full too early: 199 of 200 floors give 99.
    proBar.value = Math.floor(inPercent(next - 1, top));
    proLab.text = Language.getString("public022", next - 1, top);
  }

  /** What the camp puts out once it is cleared. */
  private showOutput(camp: CampTemp): void {
    const { outputGroup, outputList } = this.parts;
    outputGroup.visible = isopen(this.mode.outputSwitch, false);
    outputList.goods = outputOf([camp], (each, place) => this.camps.outputPerCycle(each, place));
  }

  private showCount(camp: CampTemp): void {
    const { countTxt, timeTxt } = this.parts;
    const left = this.camps.getChallengeCount(camp);
    // A camp without a limit has `Infinity` left, which must not reach the text, so the hidden
    // label is given 0. A cleared camp needs no count either.
    const isLimited = Number.isFinite(left) && !this.camps.isCleared(camp);
    countTxt.set({ visible: isLimited, text: Language.getString("output_camp_left", isLimited ? left : 0) });
    timeTxt.visible = isLimited && left === 0;
    // Runs to one day after the clock's `midnightTime`, and only while the attempts are used up.
    timeTxt.endSecond = timeTxt.visible ? App.clock.midnightTime + DAY_SECONDS : undefined;
  }

  private __goBtnHandler(): void {
    const { camp } = this;
    // These checks come before the choice, so they hold for sweeps as well as for fights.
    if (!camp || !App.scene.isCanSwitc() || !ensureBagRoom()) return;
    const { camps } = this;
    if (camps.getChallengeCount(camp) <= 0) showTip("boss4");
    else if (canSweep(camp, camps.getCampFloor(camp) + 1, App.player.totalCap)) this.goKO(camp);
    else warnOfPower(camps.getCampRecommendCap(camp), () => this.__enterSceneHandler(camp));
  }

  /**
   * Only opens the sweep window; the request goes out from the callback. It carries the camp's id
   * and no floor, since the floor here serves the display alone.
   */
  private goKO(camp: CampTemp): void {
    const floor = this.camps.getCampFloor(camp) + 1;
    const head = guardOf(guardNumber(camp, floor))?.head ?? UNKNOWN_HEAD;
    const foe = { type: SweepFoe.Monster, name: camp.title ?? "", cap: this.camps.getCampRecommendCap(camp), head };
    App.ui.popup(this.mode.frame, BaseSweepView, null, foe, () => this.mode.sweep(camp.tid));
  }

  private __enterSceneHandler(camp: CampTemp): void {
    // `back` names this screen with the camp's id, the same argument that the screen opens with.
    enterCamp(camp, { checks: [usualChecks.canSwitch], back: [this.mode.frame, camp.tid] });
  }
}
