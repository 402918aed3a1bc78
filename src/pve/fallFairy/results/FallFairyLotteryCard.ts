import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, Ease, group, image, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { fallFairyMapArt } from "../fallFairyArt";
import type { CardGoods } from "../protocol";

const SIZE = { width: 100, height: 142 };
const HALF_TURN_MS = 130;

const cardSkin = skin("FallFairyLotteryCard", () => {
  const backImg = image("", SIZE);
  const itemView = goodsItem({ ...CENTER, size: 68, visible: false });
  const cardGroup = group(SIZE, backImg, itemView);
  return { root: group({ ...SIZE, touchThrough: false }, cardGroup), parts: { backImg, itemView, cardGroup } };
});

/** A reward card of one quality. It can be turned while the layers cleared have paid for it. */
export class FallFairyLotteryCard extends BaseItemRenderer<number, PartsOf<typeof cardSkin>> {
  flipOver = false;

  constructor() {
    super(cardSkin);
  }

  protected get resultInfo(): CardGoods {
    return App.fallfairy.resultInfo;
  }

  /** @param isSilent Says nothing of a card that stays closed. */
  skip(isSilent = false): void {
    const quality = this.data;
    if (this.flipOver || quality === undefined) return;
    const { fallfairy } = App;
    const goods = fallfairy.hasCount < (fallfairy.levelInfo.level ?? 0) && this.resultInfo[quality]?.shift();
    if (!goods) {
      if (!isSilent) showTip(`fallf11_${quality}`);
      return;
    }
    this.flipOver = true;
    fallfairy.hasCount++;
    this.playFlip(GoodsInfo.of(goods));
    DispatcherManager.dispatch(GEvent.FALL_FAIRY_FLIP);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.skip());
  }

  protected override dataChanged(quality: number): void {
    this.parts.backImg.source = fallFairyMapArt(`card_${quality}`);
  }

  private playFlip(goods: GoodsInfo): void {
    const { cardGroup, itemView, backImg } = this.parts;
    const turnUp = () => {
      backImg.source = fallFairyMapArt(`card_open_${this.data}`);
      itemView.set({ visible: true, data: goods });
    };
    cardGroup.set({ anchorOffsetX: SIZE.width / 2, x: SIZE.width / 2 });
    Tween.get(cardGroup)
      .to({ scaleX: 0.02 }, HALF_TURN_MS, Ease.quadIn)
      .call(turnUp)
      .to({ scaleX: 1 }, HALF_TURN_MS, Ease.quadOut);
  }
}
