/*
 * Shows a round as text such as `d3r` for round 3, above the stage's middle by the height handed
 * to the callback, shifted by `offsetY`.
 */
import { StageManager } from "@/core/StageManager";
import { CountBanner } from "./CountBanner";

/** The banner of a round. */
export class MapRoundsEffect extends CountBanner {
  constructor() {
    super({ background: "bs_r_bg", glyphPrefix: "bs_r_", fadeMs: 167, holdMs: 1333 });
  }

  show(rounds: number, complete?: () => void, offsetY = 0): void {
    if (complete) this.own(complete);
    void this.present(`d${rounds}r`, (height) => StageManager.stageHeightHalf - height + offsetY);
  }
}
