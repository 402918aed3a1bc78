/*
 * Shows a strip of draw records that rolls upwards by itself. `App.dragonwish.records` feeds the
 * list at the start and again at each DRAGONWISH_RECORD event, while a frame callback moves the
 * scroll position. Both end with the strip.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { type List, list, type PartsOf, Scroller, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { TipsManager } from "@/widgets/items/TipsManager";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import type { WishRecord } from "../protocol";
import { nameWithoutServer } from "../rules";

/**
 * Added to `scrollV` at each call of `roll`, so the pace follows the frame rate.
 */
const SPEED = 0.8;

const recordSkin = skin("DragonWishRecordItem", () => {
  const textLab = outlinedText({ ...ONE_LINE, size: 15 });
  return { root: textLab, parts: { textLab } };
});

/** Who has drawn what. A tap tells of the prize. */
class DragonWishRecordItem extends BaseItemRenderer<WishRecord, PartsOf<typeof recordSkin>> {
  constructor() {
    super(recordSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.textLab, () => {
      // Reads `data` at the time of the tap, so a row that has been given another record shows the
      // prize of that one.
      if (this.data) TipsManager.instance.show(new GoodsInfo(this.data.itemId));
    });
  }

  protected override dataChanged({ name, itemId }: WishRecord): void {
    const prize = new GoodsInfo(itemId);
    const color = GoodsQuality.getColorStringByQuality(prize.quality);
    // The name goes into rich text, so any markup in it has to be escaped or it would be read as
    // formatting.
    const player = escapeMarkup(nameWithoutServer(name));
    // Not every kind of goods need have a text. Where none is found, the shorter sentence without
    // a kind is used.
    const kind = Language.find(`dragonwish_${prize.templateInfo?.masttype}`);
    this.parts.textLab.richText = kind
      ? Language.getString("dragonwish6_1", player, kind, color, prize.name)
      : Language.getString("dragonwish6", player, color, prize.name);
  }
}

/** The latest draws of all players, passing upwards without end. */
export class WishRecords extends Scroller<List<WishRecord, DragonWishRecordItem>> {
  constructor() {
    super(list({ renderer: DragonWishRecordItem, gap: 2, useVirtualLayout: false }));
    fadeCutRows(this);
    listenWhileAlive(this, [GEvent.DRAGONWISH_RECORD], () => this.show());
    App.enterFrame.registeEnterFrame2(this.roll, this);
    // Must name the same function and owner as the registration, or the callback would outlive the
    // strip.
    this.own(() => App.enterFrame.unRegisteEnterFrame2(this.roll, this));
    this.show();
  }

  private show(): void {
    // Hands over a copy, so the list does not share its array with the model.
    this.viewport.items = [...App.dragonwish.records];
  }

  private roll(): void {
    const furthest = this.viewport.height - this.height;
    // Stands still off the stage or when all rows fit. With rows 200 high in a strip of 84,
    // `furthest` is 116, reached after about 145 calls, and the next call jumps back to 0.
    if (this.stage && furthest > 0) this.scrollV = this.scrollV >= furthest ? 0 : this.scrollV + SPEED;
  }
}
