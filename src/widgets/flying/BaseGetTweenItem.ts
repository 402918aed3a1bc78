/*
 * Shows a small icon that bobs from its construction on, until the first effective write to
 * `curveTo` puts it on a curve. The points have to be set before that: without `beginPos` it does
 * not bob, and while one of the three is missing the setter does nothing.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { GEase } from "@/core/ui/graphics/GEase";
import { GMath, type XY } from "@/core/utils/GMath";
import { Container } from "@/engine";
import { BaseIconView } from "@/widgets/items/BaseIconView";

const SIZE = { width: 40, height: 40 } as const;

/** An icon that bobs at `beginPos` until a tween of `curveTo` flies it to `endPos`, bending towards `anchorPos`. */
export class BaseGetTweenItem extends Container {
  beginPos: XY | undefined;
  anchorPos: XY | undefined;
  endPos: XY | undefined;

  private readonly icon = this.addChild(new BaseIconView());
  private readonly createdAt = GApp.timer;
  private readonly bobHeight = GMath.randomInt(5, 8);
  private position = 0;
  /** Where the bobbing left it. */
  private takeOffY: number | undefined;

  constructor() {
    super();
    this.icon.set(SIZE);
    App.enterFrame.registeEnterFrame(this.bob, this);
  }

  set source(source: string) {
    this.icon.source = source;
  }

  /** The position on the curve, 0 to 1. */
  get curveTo(): number {
    return this.position;
  }

  set curveTo(position: number) {
    const { beginPos, anchorPos, endPos } = this;
    if (!beginPos || !anchorPos || !endPos) return;
    App.enterFrame.unRegisteEnterFrame(this.bob, this);
    // Only the first write stores the height, so the curve starts where the bobbing stopped and
    // not with a jump. With `beginPos.y` at 100 and the icon bobbed up by 6, it starts from 94.
    this.takeOffY ??= this.y;
    this.position = position;
    this.x = GEase.bezier(beginPos.x, anchorPos.x, endPos.x, position);
    this.y = GEase.bezier(this.takeOffY, anchorPos.y, endPos.y, position);
  }

  private bob(): void {
    if (!this.beginPos) return;
    // Adding the creation time shifts the phase, so icons made at different times do not bob in
    // step.
    const turns = (GApp.timer + this.createdAt) / StaticData.STAND_FLOW_CYCLE;
    this.y = this.beginPos.y + Math.sin(turns * 2 * Math.PI) * this.bobHeight;
  }
}
