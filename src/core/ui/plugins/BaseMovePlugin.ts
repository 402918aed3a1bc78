import { type DisplayObject, ticker } from "@/engine";
import { clamp } from "@/engine/math";
import { GMath2 } from "../../utils/GMath2";

export interface MoveOptions {
  /** The middle of the swing; by default where the target is. */
  x?: number;
  y?: number;
  radius?: number;
  /** The direction of the swing in degrees: 0 is sideways, 90 up and down. */
  angle?: number;
  /** Milliseconds between steps. */
  interval?: number;
  /** The share of half a swing that one step covers. */
  speed?: number;
}

/** Swings an object to and fro along a line, until it is disposed. */
export class BaseMovePlugin<Options extends MoveOptions = MoveOptions> {
  private target: DisplayObject | undefined;
  private stop: (() => void) | undefined;

  registerTarget(target: DisplayObject, options: Partial<Options> = {}, delay = 0): void {
    this.unRegisterTarget();
    const { interval = 100, speed = 0 }: MoveOptions = options;
    const move = this.mover(target, options);
    const phaseStep = Math.PI * (clamp(speed, 0, 1) || 0.1);
    let phase = 0;
    const step = () => {
      phase += phaseStep;
      move(Math.sin(phase));
    };
    const start = () => {
      this.stop = ticker.every(interval, step);
    };
    if (delay > 0) this.stop = ticker.after(delay, start);
    else start();
    this.target = target;
    target.on("DISPOSE", this.unRegisterTarget, this);
    if (target.disposed) this.unRegisterTarget();
  }

  unRegisterTarget(): void {
    this.stop?.();
    this.target?.off("DISPOSE", this.unRegisterTarget, this);
    this.stop = this.target = undefined;
  }

  dispose(): void {
    this.unRegisterTarget();
  }

  /** Gives what one step does to the target, for a swing between -1 and 1. */
  protected mover(target: DisplayObject, options: Partial<Options>): (swing: number) => void {
    const { x = target.x, y = target.y, radius = 10, angle = 0 }: MoveOptions = options;
    return (swing) => target.set(GMath2.getCirclePos2(x, y, swing * radius, angle % 180));
  }
}
