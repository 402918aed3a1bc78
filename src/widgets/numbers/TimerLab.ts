/*
 * Shows a countdown as text, worked out on each heartbeat from the server clock, so a late beat
 * adds no drift. Setting `endTime` draws at once and starts listening; the beat after the time has
 * run out stops that and dispatches `TIMES_UP`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { TimerLabSkinsConst } from "./TimerLab.skin";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The countdown of some `TimerLab` has run out. */
    TIMES_UP: [];
  }
}

export class BaseTimerFormat {
  formatTimes(seconds: number): string {
    return DateUtil.formatDateBySec5_3(seconds);
  }
}

/** A countdown to a server second that announces `TIMES_UP` one heartbeat after it has shown 0. */
export class TimerLab extends BaseUI<PartsOf<typeof TimerLabSkinsConst.DEFAULT>> {
  private end = 0;
  private remaining = 0;
  private format = new BaseTimerFormat();

  constructor(skin = TimerLabSkinsConst.DEFAULT) {
    super("TimerLab", skin);
  }

  /** The seconds that are left. */
  get time(): number {
    return this.remaining;
  }

  set endTime(serverSecond: number) {
    this.end = serverSecond;
    this.countDown();
    // Removed before it is added, so that a second `endTime` during a run does not stack a second
    // listener.
    this.removeGevent(QVEvent.HEARTBEAT, this.onHeartbeat);
    this.addGevent(QVEvent.HEARTBEAT, this.onHeartbeat);
  }

  set color(color: number) {
    this.parts.timeTxt.textColor = color;
  }

  set fontSize(size: number) {
    this.parts.timeTxt.size = size;
  }

  setFormat(format = new BaseTimerFormat()): void {
    this.format = format;
    // With no end set, the difference to the clock would be a huge negative time.
    if (this.end) this.countDown();
  }

  private countDown(): void {
    this.remaining = this.end - App.clock.serverSecond;
    this.parts.timeTxt.text = this.format.formatTimes(this.remaining);
  }

  private onHeartbeat(): void {
    // Tests the value drawn last, so the beat that reaches 0 still draws it. With 3 seconds left
    // and a beat each second, the third shows 0 and the fourth announces.
    if (this.remaining > 0) {
      this.countDown();
      return;
    }
    this.removeGevent(QVEvent.HEARTBEAT, this.onHeartbeat);
    DispatcherManager.dispatch(GEvent.TIMES_UP);
  }
}
