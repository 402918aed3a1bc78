/*
 * Shows one prize of the gold draw as a card with a face, a picture, a name and a mark of its
 * quality. Each change of data fills all the parts anew, and the first one may also slide the card
 * in. The goods are kept for the tips that a tap opens, and the shining effect is kept so that the
 * next change can dispose it.
 */
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CARD_BY_MASTER_TYPE } from "@/core/resources/appearanceIcons";
import { IconManager } from "@/core/resources/IconManager";
import { CARD, cardPicture } from "@/draw/shared/drawArt";
import { Ease, FILL, group, type Image, image, type PartsOf, skin, Tween } from "@/engine";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, qualityColor } from "@/widgets/theme";
import { WidgetEffect } from "@/widgets/widgetEffects";

/** Only the first row slides in. */
const SLIDING = 3;
/**
 * The three cards of the first row start after 0, 100 and 200 ms, so the last one is in place
 * after 520 ms.
 */
const ENTRANCE = { fromX: 400, ms: 320, staggerMs: 100 };
/**
 * The wider bottom inset keeps the picture clear of the name.
 */
const COMPANION = { left: 12, right: 12, top: 18, bottom: 40 };
const WHOLE_CARD = { left: 6, right: 6, top: 6, bottom: 6 };
/** A prize that is no card shows its icon. */
const ICON = { left: 16, right: 16, top: 24, bottom: 48 };

/** The seal of the quality, on the card's corner. The finest ones shine. */
const SEAL = { x: 82, y: -10, scaleX: 0.65, scaleY: 0.65, includeInLayout: false };
const SHINING_SEAL = { ...SEAL, x: 70, y: -26 };

const goldCardSkin = skin("LotteryGoldCardItem", () => {
  const faceImg = image(FILL);
  const cardImg: Image = image();
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 12, width: CARD.width - 12, size: 16 });
  const quaImg: Image = image(SEAL);
  const card = group(FILL, faceImg, cardImg, nameTxt, quaImg);
  // The inner card is what slides, while the root keeps its place in the list and takes the taps.
  return { root: group({ ...CARD, touchThrough: false }, card), parts: { card, faceImg, cardImg, nameTxt, quaImg } };
});

/** One of the finest prizes, as a card on the page. */
export class LotteryGoldCardItem extends BaseItemRenderer<GoodsInfo, PartsOf<typeof goldCardSkin>> {
  private isfrist = true;
  private goodsInfo: GoodsInfo | undefined;
  private shine: MeanEffect | undefined;

  constructor() {
    super(goldCardSkin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Bound once, but it reads the goods at the tap, so the tips fit the prize shown at that
    // moment.
    this.on("tap", () => TipsManager.instance.show(this.goodsInfo));
  }

  protected override dataChanged(goods: GoodsInfo): void {
    const { faceImg, cardImg, nameTxt } = this.parts;
    const { templateInfo, quality, name } = goods;
    const masterType = templateInfo?.masttype ?? 0;
    const isCard = masterType === SHIKIGAMI_CARDS || masterType in CARD_BY_MASTER_TYPE;
    this.goodsInfo = goods;
    faceImg.source = cardPicture("face", quality);
    if (isCard) cardImg.set(masterType === SHIKIGAMI_CARDS ? COMPANION : WHOLE_CARD);
    else cardImg.set(ICON);
    // Without a template the source is cleared, so a card that gets new data does not keep its
    // last picture.
    cardImg.source =
      templateInfo &&
      (isCard ? IconManager.getBigIconByGoodsTemp(templateInfo) : IconManager.getGoodsIconURL(templateInfo.icon));
    nameTxt.set({ text: name, textColor: qualityColor(quality) });
    this.updateQua(quality);
    // The flag falls even for a card that did not slide, so later data never starts the entrance.
    if (this.isfrist && this.itemIndex < SLIDING && App.gamesetting.tweenPlay) this.enter();
    this.isfrist = false;
  }

  private updateQua(quality: number): void {
    const { card, quaImg } = this.parts;
    // A quality with an effect of its own shows that in place of the still seal, so there is one
    // or the other. The old effect goes first, or they would pile up as the data changes.
    const key = WidgetEffect.QUA_BIG_EFF[quality];
    quaImg.source = key ? undefined : `game_json.game_b_qua_${quality}_png`;
    this.shine?.dispose();
    this.shine = key ? card.addChild(App.uiEffFactory.getUIEffect(key).set(SHINING_SEAL)) : undefined;
  }

  private enter(): void {
    // The card is moved aside and made clear before the wait, so one whose turn comes later is not
    // seen in place beforehand.
    Tween.get(this.parts.card.set({ shiftX: ENTRANCE.fromX, alpha: 0 }))
      .wait(ENTRANCE.staggerMs * this.itemIndex)
      .to({ shiftX: 0, alpha: 1 }, ENTRANCE.ms, Ease.cubicOut);
  }
}
