/*
 * Shows the boxes of one hall as a scrolling list of rows, two boxes to a row. When the view gets
 * its data it fetches the hall's boxes, cuts them into rows and gives each row to an item, which
 * hands it on to a horizontal list of its own. The hall and the row class are constructor
 * arguments, as is the box class of a row, so subclasses can reuse the whole page for another
 * hall.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { showWaitingPrizes } from "@/draw/shared/drawPages";
import { FILL, ItemRenderer, list, type PartsOf, row, scroller, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { hint, page, spacing } from "@/widgets/theme";
import { type BoxHall, BoxHalls } from "../protocol";
import { boxesIn } from "../rules";
import { LskgmBoxItem } from "./LskgmBoxItem";

const BOXES_PER_ROW = 2;
/** Only these rows rise into place. */
const RISING = 3;

/**
 * The box class is built into the skin as the list's renderer, so each row class makes a skin for
 * its own kind of box.
 */
const rowSkin = (renderer: new () => LskgmBoxItem) =>
  skin("LskgmThingItem", () => {
    const boxes = list({ renderer, horizontal: true, gap: spacing.md });
    return { root: row({ justify: "center" }, boxes), parts: { boxes } };
  });

/** A row of boxes. */
export class LskgmThingItem extends ItemRenderer<GiftPackTemp[], PartsOf<ReturnType<typeof rowSkin>>> {
  private hasEntered = false;

  constructor(Box: new () => LskgmBoxItem = LskgmBoxItem) {
    super(rowSkin(Box));
  }

  protected override dataChanged(boxes: GiftPackTemp[]): void {
    this.parts.boxes.items = boxes;
    if (!this.hasEntered && this.itemIndex < RISING && App.gamesetting.tweenPlay) {
      TweenPlugin.showListItemTween(this, this.itemIndex);
    }
    // This is set even for a row that did not rise. A row first filled at index 5 therefore stays
    // still if it is later filled again at index 1.
    this.hasEntered = true;
  }
}

const viewSkin = (id: string, place: number, renderer: new () => LskgmThingItem) =>
  skin(id, () => {
    const coinView = moneyView();
    const rowList = list({ renderer, gap: spacing.md });
    const root = page(
      FILL,
      row({ justify: "center" }, coinView),
      hint(`lottery_box_note_${place}`, { textAlign: "center" }),
      scroller(rowList),
    );
    return { root, parts: { coinView, rowList } };
  });

/** The boxes that the coins of a hall fill. */
export class LotterySkgmThingView extends BaseUI<PartsOf<ReturnType<typeof viewSkin>>> {
  constructor(
    id = "LotterySkgmThingView",
    private readonly hall: BoxHall = BoxHalls.draws,
    Row: new () => LskgmThingItem = LskgmThingItem,
  ) {
    // The hall's place also picks the note above the list: place 1 shows "lottery_box_note_1".
    super(id, viewSkin(id, hall.place, Row));
  }

  protected override initData(): void {
    const boxes = boxesIn(this.hall);
    // Five boxes make three rows, cut at 0 to 2, 2 to 4 and 4 to 6, of which the last holds a
    // single box. No boxes make no rows.
    const rows = Math.ceil(boxes.length / BOXES_PER_ROW);
    this.parts.coinView.follow(this.hall.coin);
    this.parts.rowList.items = Array.from({ length: rows }, (_, index) =>
      boxes.slice(index * BOXES_PER_ROW, (index + 1) * BOXES_PER_ROW),
    );
    // Of a wheel that was cut off by a reload.
    showWaitingPrizes(this.hall.source);
  }
}
