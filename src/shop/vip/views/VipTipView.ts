/*
 * Draws a small card with the first item of a grade's first gift pack, and keeps it moving in a
 * circle. `setVip` decides what it shows and whether it shows at all, while the movement starts
 * once in `initData` and runs on its own. The circle shifts an inner group, so the place that the
 * parent's layout gives the view is left alone.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, image, type PartsOf, skin, Tween } from "@/engine";
import { builder } from "@/widgets/builder";
import { plainItem } from "@/widgets/items/BaseItemView";
import { ONE_LINE, valueText } from "@/widgets/theme";
import { giftPacksOf } from "../rules";
import { getVipBanner } from "../vipArt";

const SIZE = { width: 116, height: 128 } as const;
const FLOAT = { radius: 5, ms: 3200 };

const vipTipSkin = skin("VipTipView", () => {
  const tipImg = image({ left: 0, top: 0 });
  const item = plainItem({ size: 58, horizontalCenter: 0, top: 18 });
  const gradeTxt = valueText({ ...ONE_LINE, width: SIZE.width, bottom: 28, size: 16 });
  const floatGroup = group(SIZE, tipImg, item, gradeTxt);
  return { root: group(SIZE, floatGroup), parts: { floatGroup, tipImg, goodsItem: item, gradeTxt } };
});

/** Announces the gift of another grade, floating beside the page's own. */
export class VipTipView extends BaseUI<PartsOf<typeof vipTipSkin>> {
  /** The turn of the circle on which it floats, in radians. */
  turn = 0;

  constructor() {
    super("VipTipView", vipTipSkin);
  }

  set tipImgVis(visible: boolean) {
    this.parts.tipImg.visible = visible;
    this.visible = visible;
  }

  /** Hides the tip for grade 0, and for one without gifts. */
  setVip(grade = 0): void {
    const { tipImg, goodsItem, gradeTxt } = this.parts;
    // Grade 0 means no tip here, so its packs aren't even looked up.
    const [gift] = grade ? giftPacksOf(grade) : [];
    const [first] = previewGoods(gift?.preview);
    this.tipImgVis = first !== undefined;
    if (!first) return;
    tipImg.source = getVipBanner(grade);
    goodsItem.data = GoodsInfo.of(first);
    gradeTxt.text = StringUtil.getVipStr(grade);
  }

  protected override initData(): void {
    const { floatGroup } = this.parts;
    const float = () => {
      // At turn 0 the card is 5 to the right of its place, and a quarter turn later 5 below it.
      floatGroup.shiftX = Math.cos(this.turn) * FLOAT.radius;
      floatGroup.shiftY = Math.sin(this.turn) * FLOAT.radius;
    };
    // A full turn ends where it began, so the loop restarts without a jump.
    Tween.get<VipTipView>(this, { loop: true, onChange: float })
      .set({ turn: 0 })
      .to({ turn: 2 * Math.PI }, FLOAT.ms);
  }
}

export const vipTip = builder(VipTipView);
