/*
 * Presents item icons in their different states, then reward strips and count displays. The
 * quality grid and the marked item are prepared ahead of the page, since they need a step after
 * creation: one is given its items and the other an extra mark. The rest is built in place, with
 * single records wrapped in lists where the sample is a list renderer.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { GALLERY_ID } from "@sandbox/content/widgets/galleryId";
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { tileList } from "@/engine";
import { heldCounts } from "@/widgets/items/BaseGoodsCountView";
import { goodsCount } from "@/widgets/items/GoodsCountView";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { JumpIconItem } from "@/widgets/items/JumpIconItem";
import { MoonTreasureGoodsItem } from "@/widgets/items/MoonTreasureGoodsItem";
import { NewGoodsSelectItem } from "@/widgets/items/NewGoodsSelectItem";
import { oldstoneIcon } from "@/widgets/items/OldstoneIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { SHARD_MARK } from "@/widgets/items/typeMarks";
import { insetPanel, page } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { section, spread } from "../../samples";
import { curio, curios, filledList } from "./sampleRecords";

/**
 * Spread into a new object where a list also needs a selection, so this shared one isn't changed.
 */
const ACROSS = { horizontal: true };

export default defineGalleryPage({
  title: "道具",
  needsGame: true,
  build() {
    const qualities = tileList({ renderer: GoodsItemRenderer, columns: 6, gap: 6 });
    // Ends with two edge cases, a count of 123,456 to show how a large number is written and a
    // null to show a tile without an item.
    qualities.items = [...curios(10), curio(99, 123_456), null];
    const shard = goodsItem({ name: "heldItem", data: curio(4, 20), longTouchShowTips: true, showRedPoint: true });
    // Added through the item itself once it exists, as the mark isn't among the options passed
    // above.
    shard.addTypeIcon(SHARD_MARK);
    return page(
      section("品质", qualities),
      section(
        "消耗与状态",
        spread(
          goodsItem({ name: "costItem", data: GoodsInfo.costOf(curio(5, 5)) }),
          goodsItem({ data: GoodsInfo.costOf({ tid: Currency.gold, count: 120_000 }) }),
          shard,
          filledList(MoonTreasureGoodsItem, [{ item: curio(6, 2), haveGet: true }], ACROSS),
          filledList(NewGoodsSelectItem, [curio(3)], { ...ACROSS, requireSelection: true }),
          filledList(JumpIconItem, [{ jumpid: GALLERY_ID, icon: GALLERY_ID }], ACROSS),
        ),
      ),
      section("奖励", insetPanel(rewardStrip({ goods: curios(3) }), rewardStrip({ goods: curios(9), size: 64 }))),
      section(
        "数量",
        heldCounts({ name: "holdings", gidArr: [Currency.gold, Currency.point, SampleGoods.curio(5)] }),
        spread(
          goodsCount({ goodsId: Currency.lingqi, goodsCount: 36_500 }),
          smallIcon({ goodsTid: SampleGoods.goldPouch, isJump: true }),
          oldstoneIcon(),
        ),
      ),
    );
  },
});
