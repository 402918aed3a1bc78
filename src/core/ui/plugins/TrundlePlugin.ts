import { MarqueePlugin } from "./MarqueePlugin";

/** From this step of a run on, each step takes so many ticks. */
export type SpeedChange = readonly [step: number, ticks: number];

const TICK_MS = 1000 / 60;

/** A marquee that runs so many steps, at speeds that a table gives, and so ends where it was told to. */
export class TrundlePlugin extends MarqueePlugin {
  /** In order of their steps. */
  speed: readonly SpeedChange[] = [];
  private step = 0;
  private stepsLeft = 0;

  /** Runs on to a slot after so many full laps. */
  run(target: number, laps = 0): void {
    const forward = (target - this.currIndex + this.maxIndex) % this.maxIndex;
    this.stop();
    this.step = 0;
    this.stepsLeft = forward + laps * this.maxIndex;
    this.move();
    this.leave();
  }

  override stop(): void {
    this.stepsLeft = 0;
    super.stop();
  }

  protected override stepped(): void {
    if (this.stepsLeft === 0) {
      super.stepped();
      return;
    }
    this.step++;
    this.stepsLeft--;
    if (this.stepsLeft > 0) {
      this.leave();
      return;
    }
    this.stop();
    this.emit("complete");
  }

  private leave(): void {
    const [, ticks = 1] = this.speed.findLast(([from]) => from <= this.step) ?? [];
    this.interval = ticks * TICK_MS;
    this.emit("leave", this.interval);
  }
}
