import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { CARD, cardPicture } from "@/draw/shared/drawArt";
import { Ease, FILL, group, type Image, image, type PartsOf, skin, Tween } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, qualityColor } from "@/widgets/theme";

/** Only the first row slides in. */
const SLIDING = 3;
const ENTRANCE = { fromX: 400, ms: 320, staggerMs: 100 };
const COMPANION = { left: 12, right: 12, top: 18, bottom: 40 };
const WHOLE_CARD = { left: 6, right: 6, top: 6, bottom: 6 };

const goldCardSkin = skin("LotteryGoldCardItem", () => {
  const faceImg = image(FILL);
  const cardImg: Image = image();
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 12, width: CARD.width - 12, size: 16 });
  const card = group(FILL, faceImg, cardImg, nameTxt);
  return { root: group({ ...CARD, touchThrough: false }, card), parts: { card, faceImg, cardImg, nameTxt } };
});

/** One of the finest prizes, as a card on the page. */
export class LotteryGoldCardItem extends BaseItemRenderer<GoodsInfo, PartsOf<typeof goldCardSkin>> {
  private isfrist = true;
  private goodsInfo: GoodsInfo | undefined;

  constructor() {
    super(goldCardSkin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.on("tap", () => TipsManager.instance.show(this.goodsInfo));
  }

  protected override dataChanged(goods: GoodsInfo): void {
    const { faceImg, cardImg, nameTxt } = this.parts;
    const { templateInfo, quality, name } = goods;
    this.goodsInfo = goods;
    faceImg.source = cardPicture("face", quality);
    cardImg.set(templateInfo?.masttype === SHIKIGAMI_CARDS ? COMPANION : WHOLE_CARD);
    cardImg.source = templateInfo && IconManager.getBigIconByGoodsTemp(templateInfo);
    nameTxt.set({ text: name, textColor: qualityColor(quality) });
    if (this.isfrist && this.itemIndex < SLIDING && App.gamesetting.tweenPlay) this.enter();
    this.isfrist = false;
  }

  private enter(): void {
    Tween.get(this.parts.card.set({ shiftX: ENTRANCE.fromX, alpha: 0 }))
      .wait(ENTRANCE.staggerMs * this.itemIndex)
      .to({ shiftX: 0, alpha: 1 }, ENTRANCE.ms, Ease.cubicOut);
  }
}
