/*
 * Plays the thrust effect towards the target, then hands over to the teleport it extends, with its
 * own fixed settings in place of any data given.
 */
import { GConfig } from "@/core/GConfig";
import type { DisplayObject } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FightEffects } from "../visuals/FightEffects";
import { SkillAction } from "../visuals/SkillAction";
import { ActionTeleport } from "./ActionTeleport";

const DASH = { vanishTime: 520, teleport: 320 };

/** A dash: a teleport of fixed length behind a thrust. */
export class ActionSprint extends ActionTeleport {
  protected override begin(view: DisplayObject): void {
    this.data = DASH;
    const aimY = this._ty - GConfig.NPC_BRUISE_OFF_Y;
    // This must come before `super.begin`, which overwrites `_tx` and `_ty` with the landing
    // point; the thrust aims at the original target.
    SkillAction.do(
      FightEffects.EFFECT_TUCI,
      AvatarConsts.B_B,
      view.x,
      view.y,
      this._tx,
      aimY,
      -GConfig.ROLE_BRUISE_OFF_Y,
    );
    super.begin(view);
  }
}
