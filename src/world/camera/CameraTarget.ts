/*
 * Computes a point once a tick, from `start` until `stop`, for a camera to read as its target. The
 * role and foe are read afresh each time, so their movements and the foe's death show at the next
 * tick.
 */
import { App } from "@/core/App";
import type { XY } from "@/core/utils/GMath";

/** Something for the camera to follow: the point halfway between a role and its living foe. */
export class CameraTarget implements XY {
  x = 0;
  y = 0;
  role: Readonly<XY> | undefined;
  foe: Readonly<XY & { isDie: boolean }> | undefined;
  protected started = false;

  start(): void {
    if (this.started) return;
    this.started = true;
    App.enterFrame.registeEnterFrame2(this.enterFrameHandler, this);
    // Gives a valid position at once, before the first tick.
    this.enterFrameHandler();
  }

  stop(): void {
    this.started = false;
    App.enterFrame.unRegisteEnterFrame2(this.enterFrameHandler, this);
  }

  enterFrameHandler(): void {
    const { role, foe } = this;
    // Without a living foe the role is paired with itself, so the midpoint is the role's own
    // place.
    const other = foe && !foe.isDie ? foe : role;
    this.x = role && other ? Math.floor((role.x + other.x) / 2) : 0;
    this.y = role && other ? Math.floor((role.y + other.y) / 2) : 0;
  }

  dispose(): void {
    this.stop();
    this.role = this.foe = undefined;
  }
}
