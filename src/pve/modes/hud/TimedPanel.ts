import { isFightHeld } from "@/battle/room/isFightHeld";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { Label, Skin } from "@/engine";
import type { MapPanel } from "../boss/BossMapObiter";

/** A panel beside a fight, with the time that is left. It runs from `start` to the result. */
export class TimedPanel<P extends { timeTxt: Label }> extends BaseUI<P> implements MapPanel {
  private isRunning = false;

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
    this.isRunning = true;
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.MAP_RESULT, () => {
      this.isRunning = false;
    });
  }

  private beat(): void {
    if (!this.isRunning || this.seconds <= 0 || isFightHeld()) return;
    this.seconds--;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = DateUtil.formatDateBySec5(Math.max(0, this.seconds));
  }
}
