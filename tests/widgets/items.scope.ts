/*
 * Supplies a pack popup filled with fixed sample goods and texts, and adds its class to Scope so
 * that tests can construct it in the page. Its buy handler sends no order and just disposes the
 * popup.
 */
import { Currency } from "@/core/goods/currencies";
import { BaseActivePackPopUI } from "@/widgets/rows/BaseActivePackPopUI";
import { curios } from "../../tools/gallery/pages/widgets/sampleRecords";

class SamplePackPop extends BaseActivePackPopUI {
  protected override updateView(): void {
    const { popGroup, titleLab2, titleLab3, dataGroup, dataGroup2, buyLimitLab, buyBtn } = this.parts;
    popGroup.title = "奇珍宝匣";
    titleLab2.text = "购买即得";
    titleLab3.text = "额外赠送";
    dataGroup.goods = curios(4);
    dataGroup2.goods = curios(2);
    buyLimitLab.text = "限购 1/1";
    buyBtn.price = { tid: Currency.point, count: 1280 };
  }

  protected override __buyHandler(): void {
    this.dispose();
  }
}

declare module "../driver/page/scope" {
  interface Scope {
    SamplePackPop: typeof SamplePackPop;
  }
}

export { SamplePackPop };
