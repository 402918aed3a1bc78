/*
 * Draws a featured mode as a large picture with its opening times, and follows the mode's link on
 * a tap. The picture and the entrance step both come from the item's index, so moving a mode in
 * the list changes its picture.
 */
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText, spacing } from "@/widgets/theme";
import { BIG_ENTRY, bigEntryFrame, type FeaturedMode } from "../schedule";

export const BIG_COLUMNS = 2;

const bigItemSkin = skin("ModelTimeBigItem", () => {
  const bgImg = image(FILL);
  const timeLab = outlinedText({ left: 30, bottom: spacing.lg });
  // The group itself must take touches, as a tap anywhere on the entry counts.
  const mainGroup = group({ ...BIG_ENTRY, touchThrough: false }, bgImg, timeLab);
  return { root: mainGroup, parts: { mainGroup, bgImg, timeLab } };
});

/** A featured mode and its opening times. A tap anywhere leads there. */
export class ModelTimeBigItem extends BaseItemRenderer<FeaturedMode, PartsOf<typeof bigItemSkin>> {
  /**
   * Set after the first data, so that later data changes the content without playing the entrance
   * again.
   */
  private entered = false;

  constructor() {
    super(bigItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.data && TaskHelp.skip(this.data.jumpId));
  }

  protected override dataChanged({ times }: FeaturedMode): void {
    const { mainGroup, bgImg, timeLab } = this.parts;
    bgImg.source = `daily_json.${bigEntryFrame(this.itemIndex)}_png`;
    timeLab.richText = Language.getString(times);
    // Entries side by side come in together: indexes 0 and 1 give step 0, 2 and 3 give step 1.
    if (!this.entered) TweenPlugin.showListItemTween(mainGroup, Math.floor(this.itemIndex / BIG_COLUMNS));
    this.entered = true;
  }
}
