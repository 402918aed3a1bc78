import type { XY } from "@/core/utils/GMath";
import { CameraTarget } from "./CameraTarget";

/** A point that rises steadily until it is stopped. */
export class CameraLiftTarget extends CameraTarget {
  /** Pixels a tick. */
  mx = 0;
  my = -4;
  private tx = 0;
  private ty = 0;

  override start(point: Partial<XY> | undefined = this.role): void {
    if (!this.started && point) {
      this.tx = point.x ?? 0;
      this.ty = point.y ?? 0;
    }
    super.start();
  }

  override enterFrameHandler(): void {
    this.tx += this.mx;
    this.ty += this.my;
    this.x = Math.floor(this.tx);
    this.y = Math.floor(this.ty);
  }
}
