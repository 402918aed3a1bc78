/*
 * Holds the list rows of the first recharge screen: the tab of a tier, the goods of a pack and the
 * card of one day. A card takes a pack row as its data, looks up the claimed state and the goods
 * for it, and hands both on to the goods items as one object each.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { group, image, list, type PartsOf, skin } from "@/engine";
import { MoonTreasureGoodsItem } from "@/widgets/items/MoonTreasureGoodsItem";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { insetPanel, redDot, spacing } from "@/widgets/theme";
import { PictureTab } from "../../showcase/PictureTab";
import { tierPacks } from "../rules";

const GOODS_OF_A_DAY = 2;
/** A tier of the first recharge, by its price. */
export class FirstCPop2BtnItem extends PictureTab {
  protected override pictureOf(tier: number): string {
    // The tier's first pack names the picture. Without a pack or an icon the place in the list
    // does: itemIndex 0 gives fc2_btn_1.
    return `firstcharge2_json.fc2_btn_${tierPacks(tier)[0]?.icon ?? this.itemIndex + 1}_png`;
  }

  protected override isRed(tier: number): boolean {
    return RedPointUtils.checkFirstCharge2BtnRp(tier);
  }
}

/** Goods of a pack, dimmed and ticked once they have been claimed. */
export class FirstCPop2GoodsItem extends MoonTreasureGoodsItem {}

const awardSkin = skin("FirstCPop2AwardItem", () => {
  const dayImg = image();
  const goodsList = list({ renderer: FirstCPop2GoodsItem, gap: spacing.sm, align: "center" });
  const redImg = redDot();
  return {
    root: group(
      { width: 140 },
      insetPanel({ left: 0, right: 0, padding: [spacing.sm, 0], align: "center" }, dayImg, goodsList),
      redImg,
    ),
    parts: { dayImg, goodsList, redImg },
  };
});

/** What a day of a tier brings. */
export class FirstCPop2AwardItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof awardSkin>> {
  constructor() {
    super(awardSkin);
    // Whether a pack is claimed or due is read from App.directBuy and isn't part of the row's
    // data, so a claim has to reach the card through this event.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE]);
  }

  protected override dataChanged(pack: GiftPackTemp): void {
    const { dayImg, goodsList, redImg } = this.parts;
    // The status belongs to the pack as a whole, so its goods are all marked as claimed together.
    const haveGet = App.directBuy.getGoodPackageStatus(pack.mastype, pack.tid);
    dayImg.source = `firstcharge2_json.fc2_day_${pack.p1}_png`;
    goodsList.items = App.goods
      .getGoodsListByPreId(pack.preview ?? "")
      .slice(0, GOODS_OF_A_DAY)
      .map((item) => ({ item, haveGet }));
    showRedPoint(redImg, App.directBuy.isPackDue(pack));
  }
}
