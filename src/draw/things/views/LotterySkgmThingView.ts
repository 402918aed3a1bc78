import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { parsePrize } from "@/draw/shared/prizes";
import { FILL, ItemRenderer, list, type PartsOf, row, scroller, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { hint, page, spacing } from "@/widgets/theme";
import { BOX_COIN, THING_BOX_TYPE, THING_SOURCE } from "../protocol";
import { LskgmBoxItem } from "./LskgmBoxItem";

const BOXES_PER_ROW = 2;
/** Only these rows rise into place. */
const RISING = 3;

const rowSkin = skin("LskgmThingItem", () => {
  const boxes = list({ renderer: LskgmBoxItem, horizontal: true, gap: spacing.md });
  return { root: row({ justify: "center" }, boxes), parts: { boxes } };
});

/** A row of boxes. */
class LskgmThingItem extends ItemRenderer<GiftPackTemp[], PartsOf<typeof rowSkin>> {
  private hasEntered = false;

  constructor() {
    super(rowSkin);
  }

  protected override dataChanged(boxes: GiftPackTemp[]): void {
    this.parts.boxes.items = boxes;
    if (!this.hasEntered && this.itemIndex < RISING && App.gamesetting.tweenPlay) {
      TweenPlugin.showListItemTween(this, this.itemIndex);
    }
    this.hasEntered = true;
  }
}

const viewSkin = skin("LotterySkgmThingView", () => {
  const coinView = moneyView();
  const rowList = list({ renderer: LskgmThingItem, gap: spacing.md });
  const root = page(
    FILL,
    row({ justify: "center" }, coinView),
    hint("lottery_box_note", { textAlign: "center" }),
    scroller(rowList),
  );
  return { root, parts: { coinView, rowList } };
});

/** The boxes that the coins of the draws fill. */
export class LotterySkgmThingView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("LotterySkgmThingView", viewSkin);
  }

  protected override initData(): void {
    const boxes = IndulgenceGiftCate.instance.getMasTypeTempByMas(THING_BOX_TYPE);
    const rows = Math.ceil(boxes.length / BOXES_PER_ROW);
    this.parts.coinView.follow(BOX_COIN);
    this.parts.rowList.items = Array.from({ length: rows }, (_, index) =>
      boxes.slice(index * BOXES_PER_ROW, (index + 1) * BOXES_PER_ROW),
    );
    this.showCutOff();
  }

  /** A prize whose wheel was cut off by a reload. */
  private showCutOff(): void {
    const result = App.lottery.takeResult(THING_SOURCE);
    if (!result) return;
    App.aqueue.addAction(RewardBoxAction, result.i.map(parsePrize));
    LotteryMsgProxy.reportShown(result);
  }
}
