import { StaticData } from "@/core/config/StaticData";
import type { DisplayObject } from "@/engine";
import { ActionMove } from "./ActionMove";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Pixels per frame of a flash, at an avatar scale of 1. */
    ACTIN_FLASH_SPEED: number;
  }
}

/** A fast straight move. */
export class ActionFlash extends ActionMove {
  protected override begin(view: DisplayObject): void {
    this.data = StaticData.ACTIN_FLASH_SPEED * StaticData.AVATAR_SCALE;
    super.begin(view);
    if (view.x === this._tx && view.y === this._ty) this.dispose();
  }
}
