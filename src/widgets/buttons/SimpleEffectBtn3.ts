import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { Button, type Props } from "@/engine";
import { addBtnEff } from "../effects/addBtnEff";
import type { MeanEffect } from "../effects/MeanEffect";
import { type Worded, worded } from "../theme";
import { type PriceButtonParts, priceButtonSkin } from "./SimpleEffectBtn3.skin";

/** The button that buys: gold under a passing sheen, with the icon of what it costs before its label. */
export class SimpleEffectBtn3 extends Button<PriceButtonParts> {
  #effVisible = true;
  #sheen: MeanEffect | undefined;

  constructor() {
    super(priceButtonSkin);
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(enabled: boolean) {
    super.enabled = enabled;
    this.#drawSheen();
  }

  get effVisible(): boolean {
    return this.#effVisible;
  }

  set effVisible(visible: boolean) {
    this.#effVisible = visible;
    this.#drawSheen();
  }

  /** The path of the cost icon. */
  set smallIcon(path: string) {
    this.parts.costImg.set({ icon: path, visible: path !== "" });
  }

  /** Sets both the cost icon and the label. */
  set price({ tid, count }: GoodsAmount) {
    this.smallIcon = IconManager.getGoodsSmallIconSrc(tid);
    this.label = NumberUtil.toString1(count);
  }

  showEff(): void {
    this.effVisible = true;
  }

  hideEff(): void {
    this.effVisible = false;
  }

  showSmallIcon(): void {
    this.parts.costImg.visible = true;
  }

  hideSmallIcon(): void {
    this.parts.costImg.visible = false;
  }

  protected override childrenCreated(): void {
    this.#drawSheen();
  }

  /** Made on first need: most buttons of a long list never shine. Nor does one that cannot be pressed. */
  #drawSheen(): void {
    const shines = this.#effVisible && this.enabled;
    if (shines && this.created) this.#sheen ??= addBtnEff(this);
    this.#sheen?.set({ visible: shines });
  }
}

export function priceButton(...words: Worded<Omit<Props<SimpleEffectBtn3>, "skin">>): SimpleEffectBtn3 {
  return worded(new SimpleEffectBtn3(), words);
}
