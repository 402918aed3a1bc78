/*
 * Draws a choice as a picture with a red dot in its top right corner. Both depend on the number
 * that the row holds, through two methods that a subclass supplies. Selection changes nothing but
 * the opacity, from 0.6 to 1.
 */
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { alter, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot } from "@/widgets/theme";

const UNSELECTED = 0.6;

const pictureTabSkin = skin("PictureTab", () => {
  const btnImg = image({ alpha: UNSELECTED });
  const redImg = redDot({ right: 0, top: 0 });
  return {
    root: group(btnImg, redImg),
    parts: { btnImg, redImg },
    states: { selected: [alter(btnImg, { alpha: 1 })] },
  };
});

/** A picture to choose some packs by, with a dot while one of them can be had. */
export abstract class PictureTab extends BaseItemRenderer<number, PartsOf<typeof pictureTabSkin>> {
  constructor() {
    super(pictureTabSkin);
    // The dot can change while the choice stays the same, so new data alone would not keep it
    // current.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE]);
  }

  protected abstract pictureOf(choice: number): string;
  protected abstract isRed(choice: number): boolean;

  protected override dataChanged(choice: number): void {
    this.parts.btnImg.source = this.pictureOf(choice);
    showRedPoint(this.parts.redImg, this.isRed(choice));
  }
}
