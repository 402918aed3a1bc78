/*
 * Works out a bone's transform from its rest pose, the tracks of an action and its parent. The
 * fields first hold values relative to the parent, then `follow` converts them in place to model
 * coordinates. They are rewritten from the rest data on each pose, so nothing accumulates.
 */
import { RADIANS_PER_DEGREE } from "../math";
import type { ActionData, BoneData } from "./format";
import { sampleKeys } from "./sampleKeys";

/** Where a bone is in the model's own coordinates. Scales multiply along each bone's axes, so nothing shears. */
export class Bone {
  x = 0;
  y = 0;
  rotation = 0;
  scaleX = 1;
  scaleY = 1;

  constructor(
    private readonly data: BoneData,
    private readonly parent?: Bone,
  ) {}

  /** The parent must have been posed already. */
  pose(action: ActionData | undefined, time: number): void {
    const { name, x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = this.data;
    const tracks = action?.bones?.[name];
    this.x = x + sampleKeys(tracks?.x, time, 0);
    this.y = y + sampleKeys(tracks?.y, time, 0);
    this.rotation = rotation + sampleKeys(tracks?.rotation, time, 0);
    this.scaleX = scaleX * sampleKeys(tracks?.scaleX, time, 1);
    this.scaleY = scaleY * sampleKeys(tracks?.scaleY, time, 1);
    if (this.parent) this.follow(this.parent);
  }

  private follow(parent: Bone): void {
    const cos = Math.cos(parent.rotation * RADIANS_PER_DEGREE);
    const sin = Math.sin(parent.rotation * RADIANS_PER_DEGREE);
    const along = this.x * parent.scaleX;
    const across = this.y * parent.scaleY;
    // A parent mirrored on one axis reverses the child's turn, so 30 degrees count as -30;
    // mirrored on both, the signs cancel.
    const isMirrored = parent.scaleX * parent.scaleY < 0;
    // With an unscaled parent at (10, 0) turned 90 degrees, a local (5, 0) lands at (10, 5).
    this.x = parent.x + along * cos - across * sin;
    this.y = parent.y + along * sin + across * cos;
    this.rotation = parent.rotation + (isMirrored ? -this.rotation : this.rotation);
    this.scaleX *= parent.scaleX;
    this.scaleY *= parent.scaleY;
  }
}
