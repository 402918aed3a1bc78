/*
 * Brings a follower one step nearer to its owner with each `update`, and stands it still once it
 * is about as near as `keepDistance`. The step is a percentage of the way left, held between the
 * two ends of `STEP`.
 */
import { GMath, type XY } from "@/core/utils/GMath";
import { PERCENT } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import { AvatarConsts } from "../avatar/AvatarConsts";
import { AvatarHelp } from "../avatar/AvatarHelp";
import type { BattleAvatarView } from "../avatar/views/BattleAvatarView";

const STEP = { least: 1, most: 10 };

/** Walks a figure after its owner, the faster the further it has fallen behind. */
export class FollowAction {
  private speed = 1;
  private keepDistance = 0;

  static create(speed?: number, keepDistance?: number): FollowAction {
    return new FollowAction().setData(speed, keepDistance);
  }

  /** @param speed The percent of the remaining way that one step takes. */
  setData(speed = 1, keepDistance = 100): this {
    this.speed = clamp(speed, 1, PERCENT);
    this.keepDistance = keepDistance;
    return this;
  }

  update(follower: BattleAvatarView, owner: XY): void {
    const distance = GMath.distance(follower.x, follower.y, owner.x, owner.y);
    const remaining = distance - this.keepDistance;
    // Walking starts only when more than the least step is left, so the clamped step cannot carry
    // the follower inside the kept distance.
    const action = remaining > STEP.least ? AvatarConsts.ACTION_WALK : AvatarConsts.ACTION_STAND;
    if (follower.getAction() !== action) follower.setAction(action);
    if (action === AvatarConsts.ACTION_STAND) return;

    // At distance 200 with 100 to keep and speed 5, the step is 5 pixels, a share of 0.025 of the
    // whole way to the owner.
    const share = clamp((remaining * this.speed) / PERCENT, STEP.least, STEP.most) / distance;
    follower.direction8 = AvatarHelp.getDirection8(follower.x, follower.y, owner.x, owner.y);
    follower.x += (owner.x - follower.x) * share;
    follower.y += (owner.y - follower.y) * share;
  }
}
