import { Container, type DisplayObject, type Props, Shape } from "@/engine";
import { sweepOutline } from "./sweepOutline";

/** For a target that does not know its size yet. */
const DEFAULT_RADIUS = 64;

/** Uncovers its target clockwise from twelve o'clock: cooldowns and round gauges. */
export class CoolingCircle extends Container {
  private readonly sweep = this.addChild(new Shape());
  private target: DisplayObject | undefined;
  private radius = 0;
  private percent = 0;

  /** @param radius Half the side of the square that is uncovered. */
  setTarget(target: DisplayObject, radius = target.width / 2): void {
    this.target?.set({ mask: null }).removeFromParent();
    this.target = this.addChildAt(target.set({ x: 0, y: 0 }), 0);
    this.radius = radius > 0 ? radius : DEFAULT_RADIUS;
    this.width = this.height = 2 * this.radius;
    target.mask = this.sweep.set({ x: this.radius, y: this.radius });
    this.progress = this.percent;
  }

  /** In percent. It can be tweened. */
  get progress(): number {
    return this.percent;
  }

  set progress(percent: number) {
    if (!this.target) return;
    this.percent = percent;
    const outline = sweepOutline(percent, this.radius);
    this.sweep.clear();
    if (outline.length > 0) this.sweep.polygon(outline).fill(0);
  }
}

export function coolingCircle(target: DisplayObject, props?: Props<CoolingCircle>): CoolingCircle {
  const circle = new CoolingCircle();
  circle.setTarget(target);
  return Object.assign(circle, props);
}
