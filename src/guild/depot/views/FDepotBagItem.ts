/*
 * Draws one slot of the depot grid and turns a tap on it into a purchase for depot points. The row
 * behind a slot is null for an empty cell, a GoodsInfo for a single piece or a BoxRow for a chest,
 * and both the drawing and the tap branch on that. Either kind of offer ends in the same confirm
 * dialog, which gets the price and a callback that sends the fitting request. The balance is
 * checked only once the player confirms.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { DateUtil } from "@/core/utils/DateUtil";
import { sumOf } from "@/core/utils/lists";
import { group, type PartsOf, skin } from "@/engine";
import { equipLevelName } from "@/items/tips/equipment/equipLevelName";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { plainItem } from "@/widgets/items/BaseItemView";
import { slideIn } from "@/widgets/lists/slideIn";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { DEPOT_COIN } from "../../model/rules";
import type { BoxRow, DepotRow } from "../depotRows";
import { FamilyDepotMsgProxy } from "../FamilyDepotMsgProxy";
import { takingPrice } from "../rules";

/** The slots that are in sight as the depot opens. */
const ENTRANCE = { cells: 25, drop: 86 };

const bagItemSkin = skin("FDepotBagItem", () => {
  const item = plainItem();
  return { root: group({ elastic: false }, item), parts: { item } };
});

/** A slot of the depot. A tap offers what lies there for depot points. */
export class FDepotBagItem extends BaseItemRenderer<DepotRow, PartsOf<typeof bagItemSkin>> {
  constructor() {
    super(bagItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      if (this.data instanceof GoodsInfo) offerGoods(this.data);
      else if (this.data) offerBox(this.data);
    });
  }

  protected override dataChanged(entry: DepotRow): void {
    const { item } = this.parts;
    // Null has to be ruled out first: an empty slot is no GoodsInfo either, and would otherwise be
    // read as a chest.
    const isBox = entry !== null && !(entry instanceof GoodsInfo);
    item.data = isBox ? new GoodsInfo(entry.tid, 1) : entry;
    item.specialNumType = isBox ? countsOf(entry) : levelOf(entry);
    item.gray = isBox && nextGift(entry) === undefined;
    slideIn(this, this.itemIndex, ENTRANCE);
  }
}

const levelOf = (goods: GoodsInfo | null): string =>
  goods?.isEquip && goods.templateInfo ? equipLevelName(goods.templateInfo) : "";

/**
 * Adds up all gifts behind the chest: with 1 of 2 and 0 of 3 left, the text gets 1 and 5. It stays
 * empty as long as depot_fcbc is not set.
 */
function countsOf({ indulTids }: BoxRow): string {
  if (!App.fdepot.sectBoxData.depot_fcbc) return "";
  const left = sumOf(indulTids, App.fdepot.getBoxCanBuyCount);
  return Language.getString("public022", left, sumOf(indulTids, App.fdepot.getBoxShowCount));
}

/**
 * The first gift in the order of indulTids that can still be bought; undefined when all are used
 * up, which also grays the slot.
 */
const nextGift = ({ indulTids }: BoxRow): number | undefined =>
  indulTids.find((gift) => App.fdepot.getBoxCanBuyCount(gift) > 0);

/**
 * Without a gift to buy, or without a price for it, the tap only tells how long the first gift
 * takes to renew, and a moment already past counts as 0 seconds.
 */
function offerBox(box: BoxRow): void {
  const gift = nextGift(box);
  const price = gift && IndulgenceGiftCate.instance.getTempById(gift)?.price;
  if (gift && price) offer(new GoodsInfo(box.tid, 1), price, () => DirectBuyMsgProxy.buyGoodsPackage(gift));
  else {
    const renewal = App.fdepot.getRefleshTime(box.indulTids[0] ?? 0) - App.clock.serverSecond;
    showTip("family_box_renews", DateUtil.formatDateBySec5_3(Math.max(0, renewal)));
  }
}

/** Chests go one by one, whatever lies in their slot. */
const offerGoods = (goods: GoodsInfo): void =>
  offer(goods.isEquip ? goods : new GoodsInfo(goods.tid, 1), takingPrice(goods.tid), () =>
    FamilyDepotMsgProxy.take(goods.id),
  );

function offer(goods: GoodsInfo, price: number, buy: () => void): void {
  Alert.showFn(Language.getString("family_depot_take"), {
    cost: { id: DEPOT_COIN, count: price },
    goods: [goods],
    confirm() {
      // Read on confirming, not on opening, since the balance can change while the dialog is up.
      // With a price of 120 and 90 points held, 30 are missing and nothing is bought.
      const missing = price - App.fdepot.dm;
      if (missing > 0) OutputAlert.show(DEPOT_COIN, missing);
      else buy();
    },
  });
}
