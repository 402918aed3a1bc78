/*
 * Builds a gallery page with two lists: line items fed by made-up offers, and a pack renderer
 * shown once for each of its three states. The pack gets nothing but a state as its data and
 * derives its texts, buttons and done mark from it. Nothing can be bought from the offers, as
 * their callback is empty.
 */
import { Currency } from "@/core/goods/currencies";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import type { ShopOffer } from "@/widgets/rows/BaseShopItem";
import { BaseShopLineItem } from "@/widgets/rows/BaseShopLineItem";
import { page } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { curio, curios, filledList } from "./sampleRecords";

type PackState = "onSale" | "elsewhere" | "bought";

class SamplePack extends BasePackOrShopItem<PackState> {
  protected override updateView(state: PackState): void {
    const { titleLab, limitLab, rewardGroup, buyBtn, goBtn } = this.parts;
    titleLab.text = "每日特惠礼包";
    limitLab.text = state === "bought" ? "限购 0/1" : "限购 1/1";
    // The number of goods grows with the index, so an item at index 2 shows five.
    rewardGroup.items = curios(3 + this.itemIndex);
    buyBtn.set({ label: "288", visible: state === "onSale" });
    goBtn.visible = state === "elsewhere";
    this.showDone(state === "bought");
    this.setCostIcon(Currency.point);
  }
}

/**
 * With `left` at 0 the text reads 0/3 and the offer counts as sold out. Quality 5 costs 5 × 30,000
 * = 150,000.
 */
const offer = (quality: number, left: number): ShopOffer => ({
  goods: curio(quality, 5),
  price: { tid: Currency.gold, count: quality * 30_000 },
  limitText: `每日限购 ${left}/3`,
  soldOut: left === 0,
  buy() {},
});

export default defineGalleryPage({
  title: "商品",
  needsGame: true,
  // The offers sit in an inner array, so the first list has one item that holds all three.
  build: () =>
    page(
      filledList(BaseShopLineItem, [[offer(3, 3), offer(5, 1), offer(7, 0)]]),
      filledList<PackState, SamplePack>(SamplePack, ["onSale", "elsewhere", "bought"]),
    ),
});
