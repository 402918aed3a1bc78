import { isFightHeld } from "@/battle/room/isFightHeld";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { Label, Skin } from "@/engine";
import type { MapPanel } from "../boss/BossMapObiter";

/** A panel beside a fight, with the time that is left. It runs from `start`, or from the server's word, to the result. */
export class TimedPanel<P extends { timeTxt: Label }> extends BaseUI<P> implements MapPanel {
  /** By the server's clock, which goes on while the device sleeps. There is none before the start or after the result. */
  private endSecond: number | undefined;

  constructor(
    id: string,
    skin: Skin<P>,
    private seconds: number,
  ) {
    super(id, skin);
    this.showTime();
    App.layer.addToLayer(this, Layer.Bars);
  }

  start(): void {
    this.endSecond = App.clock.serverSecond + this.seconds;
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.MAP_RESULT, () => {
      this.endSecond = undefined;
    });
    this.addGevent(GEvent.FIGHT_DEADLINE, (second) => {
      this.endSecond = second;
    });
  }

  private beat(): void {
    if (this.endSecond === undefined) return;
    const now = App.clock.serverSecond;
    if (isFightHeld()) this.endSecond = now + this.seconds;
    else this.seconds = this.endSecond - now;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = DateUtil.formatDateBySec5(Math.max(0, this.seconds));
  }
}
