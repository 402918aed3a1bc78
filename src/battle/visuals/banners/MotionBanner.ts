import { GApp } from "@/core/GApp";
import { Container, type DisplayObject } from "@/engine";
import type { Motion } from "../Motion";

/** One part of a banner, its motion, and the point from which that is measured. */
export type Track = readonly [part: DisplayObject, motion: Motion, x: number, y: number];

/** A banner over the screen whose parts each follow a motion. It leaves when they are over, and can be played again. */
export class MotionBanner extends Container {
  private tracks: readonly Track[] = [];
  private tick = 0;

  constructor() {
    super();
    this.touchChildren = false;
  }

  update(): void {
    const moving = this.tracks.map(([part, motion, x, y]) => motion.apply(part, this.tick, x, y));
    this.tick++;
    if (!moving.includes(true)) this.recycle();
  }

  recycle(): void {
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
    this.removeFromParent();
  }

  protected play(layer: Container, tracks: readonly Track[]): void {
    this.tracks = tracks;
    this.tick = 0;
    layer.addChild(this);
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
    this.update();
  }
}
