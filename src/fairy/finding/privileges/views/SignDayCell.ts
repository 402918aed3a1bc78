/*
 * Draws a day with its reward and marks, and decides what a tap on it does. A subclass passes the
 * state to showDay from its dataChanged and supplies the request in take. The red point is more
 * than a mark: showDay sets it and tapped reads it to choose between taking the reward and showing
 * its tips, so hiding it for looks would also stop the taking.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { CENTER, column, FILL, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, redDot, slotHighlight, tick } from "@/widgets/theme";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";

/**
 * Id and size are parameters because the cells differ: the track uses 84 and the VIP row 76.
 */
const cellSkin = (id: string, size: number) =>
  skin(id, () => {
    const goods = plainItem({ width: size, height: size });
    const reachedImg = slotHighlight({ ...FILL, visible: false });
    const takenImg = tick(CENTER);
    const redPoint = redDot();
    const dayLab = caption({ ...ONE_LINE });
    const cell = group({ width: size, height: size }, goods, reachedImg, takenImg, redPoint);
    const parts = { goods, reachedImg, takenImg, redPoint, dayLab };
    return { root: column({ gap: 2, align: "center" }, cell, dayLab), parts };
  });

interface DayShown {
  day: number;
  reward: readonly GoodsAmount[];
  isTaken: boolean;
  isReady: boolean;
}

/** What a day gives. A tap takes it once it is ready, and tells of it before and after. */
export abstract class SignDayCell<T> extends BaseItemRenderer<T, PartsOf<ReturnType<typeof cellSkin>>> {
  private goodsId: number | undefined;

  constructor(id: string, size: number) {
    super(cellSkin(id, size));
    this.onTap(this, this.tapped);
  }

  protected abstract take(): void;

  /**
   * Only the first entry of the reward is shown. An empty reward leaves amount undefined, which
   * clears both the item and goodsId, so a tap then has no tips to show.
   */
  protected showDay({ day, reward: [amount], isTaken, isReady }: DayShown): void {
    const { goods, takenImg, redPoint, dayLab } = this.parts;
    this.goodsId = amount?.tid;
    goods.set({ data: amount && GoodsInfo.of(amount), gray: isTaken });
    takenImg.visible = isTaken;
    // A ready day gets no red point until the fairy is gained, that is, until her star grade is
    // above 0.
    redPoint.visible = isReady && App.ff.getStarGrade(Fairy.SignIn) > 0;
    dayLab.text = Language.getString("ff_sign_day", day);
  }

  private tapped(): void {
    // This stands before both branches, so without the fairy a tap neither takes the reward nor
    // shows its tips.
    if (!ensureGained(Fairy.SignIn)) return;
    if (this.parts.redPoint.visible) this.take();
    else if (this.goodsId) App.goods.showGoodsTips(this.goodsId);
  }
}
