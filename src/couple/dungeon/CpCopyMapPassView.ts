/*
 * Shows a floor's number as a banner in the middle of the stage for two seconds, 167 ms of
 * shrinking and 1833 ms of rest. One instance serves floor after floor, as it is only taken off
 * the stage at the end.
 */
import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { Layer } from "@/core/ui/layers/Layer";
import { CENTER, Group, image, row, Tween } from "@/engine";
import { copyArt } from "./copyArt";

const SIZE = { width: 440, height: 110 };
const SHRINK_MS = 167;
const HOLD_MS = 1833;

/** Announces a floor: the number shrinks into place, stays a moment and goes. */
export class CpCopyMapPassView extends Group {
  constructor() {
    super();
    this.set({ ...SIZE, touchEnabled: false, touchChildren: false });
  }

  show(floor = 0): void {
    // Clears the last floor's banner, or the new digits would lie over the old.
    this.removeChildren();
    // One picture for each digit: floor 12 takes `num_1` and `num_2`.
    const digits = [...String(floor)].map((digit) => image(copyArt(`num_${Number(digit)}`)));
    this.addChild(image(copyArt("big"), SIZE));
    this.addChild(row({ ...CENTER, gap: 2 }, image(copyArt("lead")), ...digits, image(copyArt("trail"))));
    this.set({ x: StageManager.stageWidthHalf - SIZE.width / 2, y: StageManager.stageHeightHalf - SIZE.height / 2 });
    App.layer.addToLayer(this, Layer.Frames);
    // Otherwise the end of an earlier run could remove the banner while the new number is showing.
    Tween.removeTweens(this);
    Tween.get<Group>(this)
      .set({ zoom: 3 })
      .to({ zoom: 1 }, SHRINK_MS)
      .wait(HOLD_MS)
      .call(() => this.removeFromParent());
  }
}
