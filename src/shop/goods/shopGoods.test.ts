/*
 * Runs the shop feature inside one started test app and checks it from the outside. Server
 * messages are pushed into the app, and the red point checks, the offered slot and the shop's
 * lists are then read back. The purchase counts are tested on bare rows, without any push.
 * `BARGAIN`, the first row of the mystical shop, is the row that the dot test follows from
 * unaffordable to bought out.
 */
import { shopRowId } from "@sandbox/content/shop/defineShops";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, test } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { levelRow } from "@/core/player/rules";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import switchesFeature from "@/core/switches/feature";
import { SmeltGoods } from "@/items/bag/rules";
import { shopGoodsSlot } from "@/widgets/buy/OutputAlert";
import frameFeature from "../frame/feature";
import packsFeature from "../packs/feature";
import shopFeature from "./feature";
import { ShopPush } from "./protocol";
import { SellType } from "./rules";
import { ShopUtils } from "./ShopUtils";

const app = await startTestApp(conditionsFeature, switchesFeature, packsFeature, shopFeature, frameFeature);
const BARGAIN = shopRowId(SellType.Mystical, 1);

// The third row leaves 5 - 2 = 3, although `storagew` and `wb` alone would leave 0, so `storaged`
// decides there. In the fourth, `storage` goes before `storaged`: 4 - 1 = 3. The count is not held
// at zero, as 2 - 3 = -1 shows, and a limit of 0 or -1 gives 999.
it.each([
  { row: undefined, limit: 0, left: 999 },
  { row: { db: 3 }, limit: 0, left: 999 },
  { row: { storaged: 5, db: 2, storagew: 1, wb: 1 }, limit: 5, left: 3 },
  { row: { storage: 4, lb: 1, storaged: 9 }, limit: 4, left: 3 },
  { row: { storagel: 2, lb: 3 }, limit: 2, left: -1 },
  { row: { storaged: -1 }, limit: -1, left: 999 },
])("a row $row has $left purchases left", ({ row, limit, left }) => {
  expect([ShopUtils.limitCount(row), ShopUtils.canBuyCount(row)]).toEqual([limit, left]);
});

test("a shop shows its dot while a tagged row can be bought and paid for", () => {
  const events = app.record("MYSTICALSHOP", "SVIPSHOP_UPDATE");
  const isRed = () => RedPointUtils.checkShopBuyRP(SellType.Mystical);
  app.push(PlayerPush.info, { chapter: 8, gold: 4999 });
  expect(isRed()).toBe(false);
  // One gold more than before turns the dot on. This push leaves out the chapter, which has to
  // keep its earlier value.
  app.push(PlayerPush.info, { gold: 5000 });
  expect([isRed(), shopGoodsSlot.get()?.(BARGAIN)]).toEqual([true, expect.objectContaining({ id: BARGAIN })]);

  // More than its limit, as a lowered limit may leave it.
  app.push(ShopPush.bought, { [BARGAIN]: { db: 2 } });
  // A count below zero must act like a sold out row. Only the purchase push is recorded as an
  // event; the two gold pushes raise neither of the names listened for.
  expect([isRed(), shopGoodsSlot.get()?.(BARGAIN), events]).toEqual([false, undefined, [["MYSTICALSHOP"]]]);
});

test("the smelting shop calls for experience only while there is a further level", () => {
  // Between the two calls below nothing but the grade changes, so the coins held cannot explain
  // the different answers.
  app.push(GoodsPush.all, [{ id: 1, tid: SmeltGoods.coin, count: 999, btype: BagType.Counters, time: 0 }]);
  const callsAt = (grade: number) => {
    app.push(PlayerPush.info, { chapter: 8, grade });
    return [RedPointUtils.checkShopBuyRP(SellType.Smelting), RedPointUtils.checkSmeltingExpRP()];
  };
  const top = levelRow(1)?.maxgrade ?? 0;
  expect([callsAt(top - 1), callsAt(top)]).toEqual([
    [true, true],
    [false, false],
  ]);
});

test.each([SellType.Mystical, SellType.FairyRoad, SellType.Smelting, SellType.SoulStone])(
  "shop %i, which can call for attention, has a tagged row",
  (shop) => {
    // An empty shop fails here as well, since filtering no rows also gives an empty list.
    expect(App.shop.getSellGoodsByType(shop).filter(({ typeicon }) => typeicon)).not.toEqual([]);
  },
);

test("a row for a higher grade is listed once the player has it", () => {
  const countAt = (svip: number) => {
    app.push(PlayerPush.info, { svip });
    return App.shop.getSellGoodsByType(SellType.Svip).length;
  };
  // The list is asked for again after each push, so the fourth row has to appear without any shop
  // message.
  expect([countAt(1), countAt(2)]).toEqual([3, 4]);
});
