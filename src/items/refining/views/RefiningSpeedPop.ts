/*
 * Shows how long the current slot and all unfinished slots still need, beside the speed-up time
 * held, and spends that time on request. The times are worked out again on each heartbeat and
 * furnace update, and the pop-up closes once nothing is refining. Both buttons go through spend,
 * which checks the time held, asks for consent if the furnace wants it, and then runs the button's
 * own request.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { sum } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { Furnace } from "../Furnace";
import { RefiningMsgProxy } from "../RefiningMsgProxy";
import { isFinished, secondsLeft } from "../rules";
import { refiningSpeedPopSkin } from "./RefiningSpeedPop.skin";

const timeText = (key: string, seconds: number) => Language.getString(key, DateUtil.formatDateBySec5_3(seconds));

/** Spends speed-up time on the slot that is refining, or on as many as it covers. */
export class RefiningSpeedPop extends BasePopFrame<PartsOf<typeof refiningSpeedPopSkin>> {
  private furnace: Furnace = App.refin;

  constructor() {
    super("RefiningSpeedPop", refiningSpeedPopSkin);
  }

  override preData(furnace: Furnace = App.refin): void {
    this.furnace = furnace;
  }

  protected override initData(): void {
    const { sourceTxt, pool, poolIcon } = this.parts;
    sourceTxt.text = Language.getString(this.furnace.texts.speedSource);
    poolIcon.goodsTid = this.furnace.speedUp;
    TweenPlugin.showFloatTween(pool);
    this.onTap(this.parts.oneBtn, () =>
      this.spend(this.secondsOfOne, () => {
        // Before the request, so the slot starts its flight while it still holds the material; the
        // answer may change the slot.
        DispatcherManager.dispatch(GEvent.REFINING_SINGLE);
        RefiningMsgProxy.sendAddSpeeds(this.furnace.kind);
      }),
    );
    this.onTap(this.parts.allBtn, () =>
      this.spend(this.secondsOfAll, () => {
        // The indexes are taken here, before the request can change which slots are covered.
        DispatcherManager.dispatch(GEvent.REFINING_MANY, this.furnace.getCanSpeedIndexs());
        RefiningMsgProxy.sendAddSpeed(this.furnace.kind);
      }),
    );
    this.refreshOn([QVEvent.HEARTBEAT, this.furnace.updated], this.updateView);
    this.updateView();
  }

  protected override openEffectComplete(): void {
    App.guide.execute(GuideView.Refining, 5, this.parts.allBtn);
  }

  private updateView(): void {
    const { goodsCell, currentTxt, allTxt, poolTxt } = this.parts;
    const { currentSlot, info } = this.furnace;
    if (!currentSlot) {
      // Without a current slot there is nothing to speed up, and the lines below need one.
      this.__closeBtnHandler();
      return;
    }
    // The heartbeat comes here again and again; the cell gets new data only when the material has
    // changed.
    if (goodsCell.data?.tid !== currentSlot.i) goodsCell.data = new GoodsInfo(currentSlot.i);
    currentTxt.richText = timeText("refining_time_one", this.secondsOfOne);
    allTxt.richText = timeText("refining_time_all", this.secondsOfAll);
    poolTxt.richText = timeText("refining_time_held", info.time ?? 0);
  }

  private get secondsOfOne(): number {
    const { currentSlot } = this.furnace;
    return currentSlot ? secondsLeft(currentSlot, App.clock.serverSecond) : 0;
  }

  /**
   * Gaps and finished slots count as 0: with 120 and 600 seconds left beside a finished slot, the
   * sum is 720.
   */
  private get secondsOfAll(): number {
    const now = App.clock.serverSecond;
    const { pis = [] } = this.furnace.info;
    return sum(pis.map((slot) => (slot && !isFinished(slot, now) ? secondsLeft(slot, now) : 0)));
  }

  /** @param seconds What it would take, of which there may be less. */
  private spend(seconds: number, request: () => void): void {
    // isCloseing stops a second tap from spending again while the pop-up goes away.
    if (this.isCloseing || !this.ensureTime("refining_25")) return;
    const speedUp = () => {
      request();
      this.__closeBtnHandler();
    };
    if (!this.furnace.asksToSpeedUp) {
      speedUp();
      return;
    }
    // Names what can really be spent: 500 held against 720 needed asks about 500.
    Alert.show(timeText("explore35", Math.min(this.furnace.info.time ?? 0, seconds)), {
      confirm: () => {
        // Checked again because the time held may have changed, or the pop-up begun to close,
        // while the question was open.
        if (this.isCloseing || !this.ensureTime("refining_21")) return;
        showTip("family78");
        speedUp();
      },
      // Whatever refines after that was not asked about.
      endSecond: App.clock.serverSecond + seconds,
    });
  }

  private ensureTime(refusal: string): boolean {
    const { info, speedUp, asksToSpeedUp } = this.furnace;
    // A time of 0 and a missing one are refused alike. OutputAlert opens on either, the tip only
    // where the furnace asks first.
    if (info.time) return true;
    if (asksToSpeedUp) showTip(refusal);
    OutputAlert.show(speedUp);
    return false;
  }
}
