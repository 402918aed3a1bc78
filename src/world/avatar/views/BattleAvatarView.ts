import { StaticData } from "@/core/config/StaticData";
import type { Bitmap } from "@/engine";
import { AvatarConsts } from "../AvatarConsts";
import { AvatarView, centredBitmap } from "./AvatarView";

/** The figure of a fighting unit: it stands again after every blow, and can be marked as the player's target. */
export class BattleAvatarView extends AvatarView {
  private mark?: Bitmap;

  constructor() {
    super();
    this.scale = StaticData.AVATAR_SCALE;
  }

  get selected(): boolean {
    return this.mark !== undefined;
  }

  set selected(selected: boolean) {
    if (selected === this.selected || this.disposed) return;
    this.mark?.dispose();
    this.mark = selected ? this.addChildAt(centredBitmap("core_json.foe_selected_png"), 0) : undefined;
  }

  getAction(): string {
    return this._action;
  }

  /** Steps a dying figure that has left the layer's updates. */
  updateDie(): void {
    if (this._action === AvatarConsts.ACTION_DIE) this.update();
  }

  protected override actionOver(): void {
    if (!this.holdsPose) this.setAction(AvatarConsts.ACTION_STAND);
  }
}
