import { GApp } from "@/core/GApp";
import { type DisplayObject, TICK_MS } from "@/engine";
import { ActionBase } from "./ActionBase";

const DEFAULT_LENGTH = 264;

/**
 * An even number of jolts, a few frames apart. In place of a target it takes the range as x and the delay as y; the
 * length is its data.
 */
export abstract class ShakeBase extends ActionBase {
  protected abstract readonly framesPerMove: number;
  private startsAt = 0;
  private frames = 0;
  private moves = 0;

  protected override begin(): void {
    const { delay = 0, time } = this.settings;
    this.startsAt = GApp.timer + (typeof this.data === "object" ? delay : this._ty);
    const frames = Math.floor((this.amount || time || DEFAULT_LENGTH) / TICK_MS);
    this.moves = Math.max(2, 2 * Math.floor(frames / (2 * this.framesPerMove)));
  }

  protected step(view: DisplayObject): boolean {
    if (GApp.timer < this.startsAt || ++this.frames % this.framesPerMove !== 0) return false;
    const move = this.frames / this.framesPerMove;
    this.jolt(view, move % 2 === 1);
    return move >= this.moves;
  }

  protected abstract jolt(view: DisplayObject, outwards: boolean): void;
}
