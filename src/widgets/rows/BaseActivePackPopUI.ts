import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { type ActivePackParts, activePackSkin } from "./BaseActivePackPopUI.skin";

/** The pop-up of an activity's pack: two titled lines of goods, a limit and the buy button. */
export abstract class BaseActivePackPopUI extends PopUI<ActivePackParts> {
  constructor(id = "BaseActivePackPopUI") {
    super(id, activePackSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, this.__buyHandler);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** All that the pack brings, and what of it has been earned already. */
  protected showGoods(all: readonly GoodsAmount[], earned: readonly GoodsAmount[]): void {
    const { dataGroup, secondSection, dataGroup2 } = this.parts;
    dataGroup.goods = all;
    dataGroup2.goods = earned;
    secondSection.visible = earned.length > 0;
  }

  protected showPrice(isBought: boolean, price: number, formerPrice: number | undefined): void {
    const { buyBtn, haveBuyImg, buyLimitLab } = this.parts;
    buyBtn.set({ visible: !isBought, label: Language.getString("directbuy02", price) });
    haveBuyImg.visible = isBought;
    buyLimitLab.richText = formerPrice && !isBought ? Language.getString("funny73", formerPrice) : "";
  }

  protected abstract updateView(): void;

  protected abstract __buyHandler(): void;
}
