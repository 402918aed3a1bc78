/*
 * Draws one button of the element bar: the seal of its element, or a common picture for all of
 * them. The skin's selected state shows the highlight, so the data handler deals only with the
 * picture and its entrance.
 */
import { App } from "@/core/App";
import { alter, FILL, group, ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { slotHighlight } from "@/widgets/theme";
import { elementSeal, skgmPicture } from "../../frame/shikigamiPictures";

/**
 * Shares its number range with the slots' sonType values, so no real element may be 0.
 */
export const ALL_ELEMENTS = 0;

const upBtnSkin = skin("SkgmUpBtnItem", () => {
  const typeImg = image({ left: 5, top: 5, width: 38, height: 38 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 48, height: 48, touchThrough: false }, typeImg, highlight),
    parts: { typeImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** Chooses an element of the line-up, or all of them. */
export class SkgmUpBtnItem extends ItemRenderer<number, PartsOf<typeof upBtnSkin>> {
  constructor() {
    super(upBtnSkin);
  }

  protected override dataChanged(element: number): void {
    this.parts.typeImg.source = element === ALL_ELEMENTS ? skgmPicture("skgmp_all") : elementSeal(element);
    if (App.gamesetting.tweenPlay) TweenPlugin.showRewardTween(this.parts.typeImg, this.itemIndex);
  }
}
