/*
 * Draws one tile of the preview list, with its icon, a shade while the function is closed, a line
 * of state and a red dot. dataChanged sets all of these from the pack and the player's chapter,
 * then lets the tile make its entrance once. Selection is handled apart from that, by sinking the
 * content inside a root that is tall enough for it.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { alter, CENTER, FILL, group, image, type PartsOf, rect, skin, Tween } from "@/engine";
import { isPackBought } from "@/shop/packs/isPackBought";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, ONE_LINE, panel, redDot, slotHighlight } from "@/widgets/theme";

const TILE = { width: 116, height: 122 } as const;
const ICON = 72;
const SINK = { y: 6, ms: 60 };
/**
 * Must equal the columns of the tile list in FucPreviewView, since enter works out the row from
 * it.
 */
const COLUMNS = 4;
/** Further rows are out of sight when the list first shows. */
const ENTERING = 12;

const itemSkin = skin("FucPreviewItem", () => {
  const openIcon = image({ ...CENTER, verticalCenter: -14, width: ICON, height: ICON });
  const mask = rect({ ...FILL, fillColor: colors.well, fillAlpha: 0.6 });
  const stateTxt = caption({ ...ONE_LINE, left: 4, right: 4, bottom: 8 });
  const light = slotHighlight({ ...FILL, visible: false });
  const redImg = redDot({ right: 0, top: 0 });
  const content = group(TILE, panel(FILL), openIcon, mask, stateTxt, light, redImg);
  return {
    root: group({ width: TILE.width, height: TILE.height + SINK.y }, content),
    parts: { content, openIcon, mask, stateTxt, redImg },
    states: { selected: [alter(light, { visible: true })] },
  };
});

/** A function of the preview: when it opens, and whether its pack is still to be had. */
export class FucPreviewItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof itemSkin>> {
  private hasEntered = false;

  constructor() {
    super(itemSkin);
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE, GEvent.CHAPTER_CHANGE]);
  }

  protected override dataChanged(pack: GiftPackTemp): void {
    const { openIcon, mask, stateTxt, redImg } = this.parts;
    // A pack without a chapter counts as chapter 0. With value1 at 5, a player in chapter 5
    // already has it open.
    const { value1: chapter = 0 } = pack;
    const isOpen = App.playerVo.chapter >= chapter;
    // Without an icon of its own the pack takes its place in the list, counted from 1;
    // FucPreviewView falls back the same way, so both show one picture.
    openIcon.source = previewIconURL(pack.icon ?? this.itemIndex + 1);
    mask.visible = !isOpen;
    redImg.visible = App.directBuy.callsBuyer(pack);
    // Closed is tested before bought, so a pack bought early still tells the chapter it waits for.
    if (!isOpen) stateTxt.set({ text: Language.getString("openFunc10", chapter), textColor: Color.A });
    else if (isPackBought(pack)) stateTxt.set({ text: Language.getString("funny40"), textColor: Color.A });
    else stateTxt.set({ text: Language.getString("openFunc11"), textColor: Color.C });
    this.enter();
  }

  protected override selectedChanged(): void {
    const { content } = this.parts;
    // A quick change of selection would otherwise leave two tweens pulling shiftY to different
    // ends.
    Tween.removeTweens(content);
    Tween.get(content).to({ shiftY: this.selected ? SINK.y : 0 }, SINK.ms);
  }

  private enter(): void {
    // dataChanged can run many times for one tile, but the entrance plays once. Index 7 enters
    // with row 1, index 11 with row 2, and index 12 not at all.
    if (this.hasEntered || this.itemIndex >= ENTERING) return;
    this.hasEntered = true;
    TweenPlugin.showListItemTween(this, Math.floor(this.itemIndex / COLUMNS));
  }
}
