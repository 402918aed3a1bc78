/*
 * Decides when the time button exists, and looks again whenever the login data, the limit or the
 * switches change.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BarView } from "@/core/ui/views/BarView";
import { BarType } from "@/mainui/BarType";
import { barMetrics } from "@/mainui/barMetrics";
import { IndulgeTimeBtn } from "./IndulgeTimeBtn";

/** Holds the time button while the player is limited and the server has told a play time. */
export class IndulgeTimeBar extends BarView {
  protected override _barType = BarType.Left;
  private timeBtn: IndulgeTimeBtn | undefined;

  constructor() {
    super("IndulgeTimeBar");
    this.set(barMetrics.playTime);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.SEND_OVER, GEvent.INDULGE_UPDATE, GEvent.SWITCH_CHANGE], this.initData);
    // A battle only hides the bar; the button is kept.
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (isFighting) => this.set({ visible: !isFighting }));
  }

  protected override initData(): void {
    if (App.common.sendOver && App.indulge.indulgeVO.t > 0 && App.indulge.isLimited) {
      // An existing button is kept, because a new one opens the tips as soon as it starts with a
      // time above zero.
      this.timeBtn ??= this.addChild(new IndulgeTimeBtn());
    } else {
      this.timeBtn?.dispose();
      // Forgotten as well as disposed, so that `??=` can build another later.
      this.timeBtn = undefined;
    }
  }
}
