/*
 * Draws one pyx in the row at the top of the page, with its name, a selection highlight and a red
 * point for anything to do about the suit, its parts or its skills. The list supplies the suit
 * number, and PYX_EVENTS redraw the item.
 */
import { App } from "@/core/App";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, column, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot, slotHighlight, spacing } from "@/widgets/theme";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS, pyxChecks } from "../redPoints";

const SIDE = 84;
/** Those that fit on the screen slide in once. */
const ENTERING = 5;

const topItemSkin = skin("LingXiaoPyxTopItem", () => {
  const icon = image("", { width: SIDE, height: SIDE });
  // Starts hidden and is shown by the selected state alone; the class never touches it, so it
  // isn't among the parts.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot();
  const nameLab = outlinedText(ONE_LINE);
  return {
    root: column(
      { width: 96, gap: spacing.xs, align: "center", touchThrough: false },
      group(icon, highlight, redPointImg),
      nameLab,
    ),
    parts: { icon, redPointImg, nameLab },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A pyx in the row to choose from: grey until it is activated. */
export class LingXiaoPyxTopItem extends BaseItemRenderer<number, PartsOf<typeof topItemSkin>> {
  private hasEntered = false;

  constructor() {
    super(topItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(PYX_EVENTS);
  }

  protected override dataChanged(suit: number): void {
    const { icon, redPointImg, nameLab } = this.parts;
    const row = App.lx.pyxState.suitRow(suit);
    icon.source = pyxArt.suit(row?.icon ?? 0);
    icon.filters = App.lx.getLxPyxSuitGrade(suit) > 0 ? [] : [UIFilter.getGrayFilter()];
    nameLab.text = row?.name ?? "";
    redPointImg.visible = pyxChecks.checkLxPyxTopItemRed(suit);
    // Indexes 0 to 4 slide in; an item that starts at index 5 or later appears at once.
    if (!this.hasEntered && this.itemIndex < ENTERING) TweenPlugin.showTopToBtmTween(this);
    // Set even when nothing slid, so an item first drawn at index 7 and later given index 2
    // doesn't slide in late. Redraws on events don't repeat the movement either.
    this.hasEntered = true;
  }
}
