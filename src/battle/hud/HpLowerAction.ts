import { GObj } from "@/core/pools/GObj";

const MOVES_PER_STEP = 10;
const TICKS_PER_MOVE = 2;

/** What a decrease moves. */
export interface LayeredBar {
  /** The HP of one layer. */
  readonly stage_hp: number;
  readonly color_count: number;
  curr_hp: number;
  /** Where the pale trail of the recent loss ends. */
  trail_hp: number;
}

/** Runs a bar down to a target, layer by layer: the bar jumps, and its trail follows. Pooled. */
export class HpLowerAction {
  finish = false;

  private bar: LayeredBar | undefined;
  private target = 0;
  private current = 0;
  private trail = 0;
  private trailStep = 0;
  private ticks = 0;
  private atBoundary = false;

  init(target: number): this {
    this.target = Math.max(0, target);
    return this;
  }

  start(bar: LayeredBar | undefined, hp: number): void {
    this.bar = bar;
    this.current = hp;
    if (bar && hp < this.target) bar.curr_hp = bar.trail_hp = this.target;
    this.planStep();
  }

  update(): void {
    if (!this.bar || ++this.ticks % TICKS_PER_MOVE !== 0) return;
    if (this.trail <= this.current) {
      this.planStep();
      return;
    }
    this.trail = Math.max(this.current, this.trail - this.trailStep);
    this.bar.trail_hp = this.trail;
  }

  end(): void {
    this.finish = true;
    this.bar = undefined;
  }

  recycle(): void {
    this.bar = undefined;
    this.finish = this.atBoundary = false;
    this.ticks = 0;
  }

  dispose(): void {
    GObj.release(this);
  }

  private planStep(): void {
    const { bar, target } = this;
    if (!bar || this.current <= target) {
      this.end();
      return;
    }
    const from = this.atBoundary ? Math.max(target, this.current - 1) : this.current;
    const layer = Math.floor(from / bar.stage_hp);
    const layersToCross = layer - Math.floor(target / bar.stage_hp);
    const skipped = skippedLayers(layersToCross, bar.color_count);
    this.atBoundary = layersToCross > 0;
    this.trail = from - skipped * bar.stage_hp;
    this.current = this.atBoundary ? (layer - skipped) * bar.stage_hp : target;
    this.trailStep = Math.max((this.trail - this.current) / MOVES_PER_STEP, 1);
    bar.curr_hp = this.current;
    bar.trail_hp = this.trail;
  }
}

/** Whole cycles of colours are left out, so that at most one remains to be run through. */
function skippedLayers(layersToCross: number, colors: number): number {
  return Math.max(0, Math.ceil(layersToCross / colors) - 1) * colors;
}
