import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { DateUtil } from "@/core/utils/DateUtil";
import { Label, type Props } from "@/engine";
import { textStyles } from "../theme";

/** The time left until a second of the server's clock. It emits `complete` once when it sees that second arrive. */
export class CountdownLabel extends Label {
  /** A text with one "{}" for the time; without it the time stands alone. */
  textKey: string | undefined;
  /** The text for when the time is up; without it the label shows zero. */
  endedKey: string | undefined;
  format: (seconds: number) => string = DateUtil.formatDateBySec5_3;

  private end: number | undefined;
  private running = false;

  constructor() {
    super();
    listenWhileAlive(this, [QVEvent.HEARTBEAT], this.beat);
  }

  /** Setting nothing empties the label. A second that is past never emits, so `complete` may safely set it again. */
  set endSecond(second: number | undefined) {
    this.end = second;
    this.running = this.remaining > 0;
    this.redraw();
  }

  get endSecond(): number | undefined {
    return this.end;
  }

  get remaining(): number {
    return serverClock.secondsUntil(this.end ?? 0);
  }

  private beat(): void {
    if (!this.running) return;
    this.running = this.remaining > 0;
    this.redraw();
    if (!this.running) this.emit("complete");
  }

  private redraw(): void {
    this.richText = this.end === undefined ? "" : this.wording();
  }

  private wording(): string {
    if (!this.running && this.endedKey) return Language.getString(this.endedKey);
    const time = this.format(this.remaining);
    return this.textKey ? Language.getString(this.textKey, time) : time;
  }
}

/** `countdown("time_left", { endedKey: "time_over" })`; the view then sets its `endSecond`. */
export function countdown(textKey?: string, props?: Props<CountdownLabel> & Partial<Pick<CountdownLabel, "format">>) {
  return Object.assign(new CountdownLabel(), textStyles.caption, { textKey }, props);
}
