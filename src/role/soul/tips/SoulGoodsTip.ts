import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GoodsTipBaseView } from "@/items/tips/goods/GoodsTipBaseView";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";

export const section = (titleKey: string, content: string): DescriptionRow => ({
  title: Language.getString(titleKey),
  content,
});

/** What the tips of the soul's goods share: the power in the head, in place of a level. */
export abstract class SoulGoodsTip extends GoodsTipBaseView {
  protected abstract power(template: GoodsTemp): number;

  protected override initTipbg(template: GoodsTemp): void {
    this.parts.head.set({ goodsInfo: this.goodsData, kind: "" }).showPower(this.power(template));
  }

  /** These goods are spent on the soul's screen, to which the go button leads. */
  protected override use(): void {
    this.__jumpHandler();
  }
}
