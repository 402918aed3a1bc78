/*
 * Shows the next floor of an event's camp and lets the player fight or sweep it. The event gives
 * the present edition's camp and the number of floors cleared, and everything on the page is
 * worked out from these two on each refresh, with no copy kept here. A tap on the main button
 * checks again whether the floor can be swept, then opens either the sweep popup or the battle.
 * The outcome comes back through the camp's changed event, which draws the page anew.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { Ease, type PartsOf, Tween } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { ensureBagRoom } from "@/pve/campaign/InfCampManager";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { guardNumber, guardOf, templatePower } from "@/pve/modes/floors/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { claimStateOf } from "@/widgets/kit/claimState";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { RED_DOT } from "@/widgets/theme";
import { canSweepNext, isNextFloorDue } from "../campState";
import type { EditionEvent } from "../EditionEvent";
import { type CampRewards, type FloorBox, floorBoxes, floorGoods, floorShown, floorsOf } from "../rules";
import { editionCampSkin } from "./EditionCampView.skin";

export interface EditionCamp extends CampRewards {
  event: EditionEvent;
  /** Announced when a floor has been cleared. */
  changed: EventName;
  /** The page that the map leads back to. */
  back: readonly [screen: ScreenId, ...params: unknown[]];
  /**
   * Called with the camp's template from the callback that is handed to the sweep popup, not on
   * the tap itself.
   */
  sweep(camp: CampTemp): void;
}

const ENTRANCE = { scale: 0.8, ms: 250 };

/** The camp of an event: its next floor, to be fought or swept. */
export class EditionCampView extends BaseUI<PartsOf<ReturnType<typeof editionCampSkin>>> {
  constructor(
    id: string,
    private readonly camp: EditionCamp,
  ) {
    super(id, editionCampSkin(id));
  }

  /**
   * A running entrance is removed before the prize is set back to small and clear, so that two
   * tweens never pull at it when the page is shown again quickly.
   */
  pageShown(): void {
    const { prize } = this.parts;
    Tween.removeTweens(prize);
    Tween.get(prize.set({ zoom: ENTRANCE.scale, alpha: 0 })).to({ zoom: 1, alpha: 1 }, ENTRANCE.ms, Ease.quadOut);
  }

  protected override initEvent(): void {
    const { goBtn, vipBtn, itemView } = this.parts;
    this.onTap(goBtn, this.__goBtnHandler);
    this.onTap(vipBtn, () => SwitchHelps.openVip());
    this.onTap(itemView, () => {
      if (this.nextBox) void App.ui.showPopup("PreviewFrame", this.nextBox.goods);
    });
    // The VIP grade and the fighting power are listened to as well, since both decide whether the
    // floor can be swept, and so the button's label and red dot.
    this.refreshOn([this.camp.changed, GEvent.VIP_INFO_UPDATE, GEvent.TOTAL_FIGHT_CHANGE], this.showCampInfo);
  }

  protected override initData(): void {
    this.showCampInfo();
  }

  private get currTemp(): CampTemp | undefined {
    const { event } = this.camp;
    return event.getCurrCampTemp(event.currCount);
  }

  private get currChapter(): number {
    const { event } = this.camp;
    return event.getCurrChapter(event.currCount);
  }

  /** The great reward that is nearest; the last one stays. */
  private get nextBox(): FloorBox | undefined {
    const boxes = this.currTemp ? floorBoxes(this.camp, this.currTemp) : [];
    return boxes.find(({ floor }) => floor > this.currChapter) ?? boxes.at(-1);
  }

  /**
   * Without a camp for the edition the page keeps what it showed before.
   */
  private showCampInfo(): void {
    const { currTemp: temp, currChapter: cleared } = this;
    if (!temp) return;
    const { titleLab, stage, goodsList, capView, capGroup, goBtn, doneImg, vipGroup, vipTxt } = this.parts;
    // Once all is cleared this stays on the last floor, so isDone compares the cleared count
    // itself: with 10 floors, 9 and 10 cleared both show floor 10, but just the latter is done.
    const floor = floorShown(temp, cleared);
    const isDone = cleared >= floorsOf(temp);
    const needed = templatePower(temp, floor);
    const canSweep = canSweepNext(this.camp.event);
    titleLab.text = Language.getString("campaign23", floor);
    stage.show(guardNumber(temp, floor));
    goodsList.goods = floorGoods(this.camp, temp, floor);
    capView.cap = needed;
    doneImg.visible = isDone;
    capGroup.visible = goBtn.visible = !isDone;
    goBtn.label = Language.getString(canSweep ? "campaign56" : "37");
    goBtn.icon = isNextFloorDue(this.camp.event) ? RED_DOT : undefined;
    vipTxt.text = Language.getString("campaign21", StringUtil.getVipStr(Number(temp.sp3)));
    // The note appears only while a floor is left, the grade that sweeps is above the player's own
    // and charging is open.
    vipGroup.visible = !isDone && Number(temp.sp3) > App.playerVo.svip && isChargingOpen();
    this.showBox(cleared);
  }

  private showBox(cleared: number): void {
    const { boxGroup, itemView, proBar, proLab } = this.parts;
    const { nextBox } = this;
    boxGroup.visible = nextBox !== undefined;
    if (!nextBox) return;
    // Capped, because the last box stays after it has been passed: 12 cleared floors against a box
    // at 10 read 10 of 10.
    const reached = Math.min(cleared, nextBox.floor);
    itemView.state = claimStateOf(false, cleared >= nextBox.floor);
    proBar.value = inPercent(reached, nextBox.floor);
    proLab.text = Language.getString("public022", reached, nextBox.floor);
  }

  private __goBtnHandler(): void {
    const { currTemp: temp } = this;
    if (!temp || !ensureBagRoom()) return;
    // Sweeping goes first, so a floor that can be swept is never fought from here. The bag has
    // been checked for room before either way.
    if (canSweepNext(this.camp.event)) {
      this.__raidBtnHandler(temp);
      return;
    }
    // The power is worked out at the tap, for the check that compares the player's strength with
    // it.
    const needed = templatePower(temp, floorShown(temp, this.currChapter));
    enterCamp(temp, { checks: [usualChecks.strong(() => needed), usualChecks.canSwitch], back: this.camp.back });
  }

  private __raidBtnHandler(temp: CampTemp): void {
    const floor = floorShown(temp, this.currChapter);
    // The guard's own head is preferred, then the camp's icon, then 1.
    const head = guardOf(guardNumber(temp, floor))?.head ?? temp.icon ?? 1;
    const foe = { type: SweepFoe.Monster, name: temp.name, cap: templatePower(temp, floor), head };
    // The popup is opened under the screen that the camp leads back to.
    App.ui.popup(this.camp.back[0], BaseSweepView, null, foe, () => this.camp.sweep(temp));
  }
}
