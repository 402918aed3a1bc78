/*
 * Draws one cell of the title category row: an icon picked by position, a line with the active and
 * shown counts from the title book, and a red dot. New data and the subscribed events both concern
 * the same figures, which are read afresh from titleBookSlot and not kept in the cell.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, redDot, slotHighlight } from "@/widgets/theme";
import { titleBookSlot } from "../titleBookSlot";

const categorySkin = skin("PersonalizeBtnItem", () => {
  const iconImg = image({ horizontalCenter: 0, top: 6 });
  const progressTxt = caption({ ...ONE_LINE, left: 0, right: 0, bottom: 6 });
  const dot = redDot();
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 92, height: 108, touchThrough: false }, highlight, iconImg, progressTxt, dot),
    parts: { iconImg, progressTxt, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A category of titles, with how many of them the player has. */
export class PersonalizeBtnItem extends BaseItemRenderer<{ index: number }, PartsOf<typeof categorySkin>> {
  private hasEntered = false;

  constructor() {
    super(categorySkin);
  }

  protected override initEvent(): void {
    const book = titleBookSlot.get();
    // With an empty slot there is no book event to listen to, so the cell subscribes to nothing
    // and changes only when it is given data.
    if (book) this.refreshOn([book.event, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE]);
  }

  protected override dataChanged({ index }: { index: number }): void {
    const { iconImg, progressTxt, dot } = this.parts;
    // Both counts fall back to 0 when the slot is empty or the book knows no progress for this
    // index.
    const { active = 0, shown = 0 } = titleBookSlot.get()?.progress(index) ?? {};
    // Icons and red dots count from 1 by place in the list, not by the category's `index`: the
    // first cell takes appell_icon_1_png.
    const position = this.itemIndex + 1;
    iconImg.source = `appell_json.appell_icon_${position}_png`;
    progressTxt.text = Language.getString("112", active, shown);
    dot.visible = RedPointUtils.checkAppellTogRedPoint(position);
    // The entrance plays at most once per renderer. The flag is set even when tweens are off, so a
    // later redraw does not start it.
    if (!this.hasEntered && App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, this.itemIndex);
    this.hasEntered = true;
  }
}
