/*
 * Carries a view to its target in an arc that peaks 30 pixels above the higher of the two ends.
 * `begin` works out the frames and speeds once, and `step` then lets gravity eat the upward speed
 * frame by frame and changes the sideways speed at the peak.
 */
import { GMath } from "@/core/utils/GMath";
import type { DisplayObject } from "@/engine";
import { RoleView } from "@/world/avatar/views/RoleView";
import { ActionBase, moveBy } from "./ActionBase";

const JUMP_HEIGHT = 30;
const GRAVITY = 0.4;
/** How much of the way across is covered while rising. */
const RISING_SHARE = { downwards: 0.4, otherwise: 0.8 };

/**
 * From height = GRAVITY × frames² / 2. A height of 30 takes √150, about 12.2 frames.
 */
const framesToFall = (height: number) => Math.sqrt((2 * height) / GRAVITY);

/** A jump in an arc. A rider leaves the mount for it. */
export class ActionJump extends ActionBase {
  private riseFrames = 0;
  private fallFrames = 0;
  private risingSpeedX = 0;
  private fallingSpeedX = 0;
  private upwardSpeed = 0;

  protected override begin(view: DisplayObject): void {
    if (view instanceof RoleView) view.hideMount();
    // Y grows downwards, so the smaller y is the higher end. Both ends lie at least 30 below the
    // peak, so neither frame count can be 0 in the divisions below.
    const apex = Math.min(view.y, this._ty) - JUMP_HEIGHT;
    const across = this._tx - view.x;
    const rising = across * (this._ty > view.y ? RISING_SHARE.downwards : RISING_SHARE.otherwise);
    this.riseFrames = framesToFall(view.y - apex);
    this.fallFrames = framesToFall(this._ty - apex);
    this.risingSpeedX = GMath.toFixed(rising / this.riseFrames, 1);
    this.fallingSpeedX = (across - rising) / this.fallFrames;
    // The speed that gravity uses up just at the peak: 2 × 30 / 12.2 gives 4.9, which falls by 0.4
    // a frame.
    this.upwardSpeed = GMath.toFixed((2 * (view.y - apex)) / this.riseFrames, 1);
  }

  protected step(view: DisplayObject): boolean {
    this.upwardSpeed -= GRAVITY;
    moveBy(view, this._enterFrame > this.riseFrames ? this.fallingSpeedX : this.risingSpeedX, -this.upwardSpeed);
    // On level ground this is 12.2 + 12.2, about 24.5, so frame 25 is the last.
    return this._enterFrame > this.riseFrames + this.fallFrames;
  }

  /**
   * Also runs when the jump is cut short, so the rider gets the mount back unless the view itself
   * is gone.
   */
  protected override end(view: DisplayObject): void {
    if (view instanceof RoleView) view.showMount();
  }
}
