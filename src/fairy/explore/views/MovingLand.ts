import { App } from "@/core/App";
import { Group, type Image, image } from "@/engine";
import { LAND } from "../exploreArt";

const PACE = 0.4;

/** The land that passes by the explorers. */
export class MovingLand extends Group {
  /** How many times the usual pace; 0 stands still. */
  speed = 0;
  private readonly halves: readonly [Image, Image];
  private way = 0;

  constructor() {
    super();
    // The second half is the first's mirror image, so that one runs into the other.
    this.halves = [image({ ...LAND, x: 0, y: 0 }), image({ ...LAND, x: 2 * LAND.width, y: 0, scaleX: -1 })];
    for (const half of this.halves) this.addChild(half);
    this.set({ ...LAND, touchChildren: false, scrollRect: { x: 0, y: 0, ...LAND } });
    App.enterFrame.registeEnterFrame(this.walk, this);
    this.own(() => App.enterFrame.unRegisteEnterFrame(this.walk, this));
  }

  set source(source: string) {
    for (const half of this.halves) half.source = source;
  }

  private walk(): void {
    if (this.speed === 0 || !this.visibleOnStage) return;
    this.way = (this.way + PACE * this.speed) % (2 * LAND.width);
    const [first, second] = this.halves;
    first.x = this.way > LAND.width ? 2 * LAND.width - this.way : -this.way;
    second.x = 2 * LAND.width - this.way;
  }
}
