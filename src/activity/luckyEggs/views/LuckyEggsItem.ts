/*
 * Shows one egg of the nest and animates its changes. The component keeps the egg that it last
 * showed and compares it with the new one, which tells a break from a new nest, before it switches
 * between the whole picture and the shell with its goods. The pictures change at once; the burst
 * and the drop play on top of that.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DrawEffect } from "@/draw/shared/drawArt";
import { Component, group, image, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import type { Egg } from "../rules";

const EGG = { width: 108, height: 126 };
const DROP = { from: -60, ms: 260 };

export const eggPicture = (name: string): string => `luckyeggs_json.egg_${name}_png`;

const eggSkin = skin("LuckyEggsItem", () => {
  const eggImg = image({ source: eggPicture("whole"), ...EGG });
  const shellImg = image({ source: eggPicture("broken"), ...EGG, visible: false });
  const goodsView = goodsItem({ size: 64, horizontalCenter: 0, top: 22, visible: false });
  return {
    root: group({ ...EGG, touchThrough: false }, eggImg, shellImg, goodsView),
    parts: { eggImg, shellImg, goodsView },
  };
});

/** An egg, or its shell with what it held. */
export class LuckyEggsItem extends Component<PartsOf<typeof eggSkin>> {
  private shown: Egg | undefined;

  constructor() {
    super(eggSkin);
  }

  /** @param isFresh Whether it has come with a new nest: then it drops in, even if the last one was whole too. */
  show(egg: Egg, isFresh: boolean): void {
    const { eggImg, shellImg, goodsView } = this.parts;
    const isBroken = egg.s !== undefined;
    const wasBroken = this.shown?.s !== undefined;
    // At the first showing there is nothing to compare with, so an egg that is already broken
    // appears as a shell without a burst.
    if (this.shown && isBroken && !wasBroken) this.playBreak();
    if (isFresh || (wasBroken && !isBroken)) this.playDrop();
    this.shown = egg;
    eggImg.visible = !isBroken;
    shellImg.visible = goodsView.visible = isBroken;
    if (isBroken) goodsView.data = new GoodsInfo(egg.tid, egg.count);
  }

  private playBreak(): void {
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, EGG.width / 2, EGG.height / 2));
  }

  private playDrop(): void {
    // A drop that is still running would go on setting shiftY and alpha against the new one.
    Tween.removeTweens(this);
    Tween.get<LuckyEggsItem>(this.set({ shiftY: DROP.from, alpha: 0 })).to({ shiftY: 0, alpha: 1 }, DROP.ms);
  }
}
