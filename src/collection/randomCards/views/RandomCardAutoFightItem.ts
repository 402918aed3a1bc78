import { image } from "@/engine";
import { RandomCardFightItem } from "./RandomCardFightItem";

const SHADOW = { horizontalCenter: 0, top: 70 };

/** A card of a list that leaves no choice. */
export class RandomCardAutoFightItem extends RandomCardFightItem {
  protected override initView(): void {
    this.parts.selBox.visible = false;
    this.addChildAt(image("rc_21_png", SHADOW), 0);
  }
}
