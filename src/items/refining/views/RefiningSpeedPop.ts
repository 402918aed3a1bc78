import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { sum } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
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
    this.parts.sourceTxt.text = Language.getString(this.furnace.texts.speedSource);
    this.onTap(this.parts.oneBtn, () =>
      this.spend(() => {
        DispatcherManager.dispatch(GEvent.REFINING_SINGLE);
        RefiningMsgProxy.sendAddSpeeds(this.furnace.kind);
      }),
    );
    this.onTap(this.parts.allBtn, () =>
      this.spend(() => {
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
      this.__closeBtnHandler();
      return;
    }
    const now = App.clock.serverSecond;
    const waits = (info.pis ?? []).map((slot) => (slot && !isFinished(slot, now) ? secondsLeft(slot, now) : 0));
    if (goodsCell.data?.tid !== currentSlot.i) goodsCell.data = new GoodsInfo(currentSlot.i);
    currentTxt.richText = timeText("refining_time_one", secondsLeft(currentSlot, now));
    allTxt.richText = timeText("refining_time_all", sum(waits));
    poolTxt.richText = timeText("refining_time_held", info.time ?? 0);
  }

  private spend(request: () => void): void {
    if (this.isCloseing) return;
    if (!this.furnace.info.time) {
      OutputAlert.show(this.furnace.speedUp);
      return;
    }
    request();
    this.__closeBtnHandler();
  }
}
