/*
 * Feeds server pushes to a started test app and checks the counts, bags, events and labels that
 * come of them. The tests share one app, so stacks and player data carry over, and the last test
 * needs `sendOver` not to have been pushed before it.
 */
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PlayerPush } from "@/core/player/protocol";
import { BagType } from "./BagType";
import { Currency } from "./currencies";
import { GoodsInfo } from "./GoodsInfo";
import { dropLabelSlot } from "./GoodsManager";
import { GoodsTemplate } from "./GoodsTemplate";
import { parseGoodsList } from "./goodsList";
import { GoodsPush, GoodsReason } from "./protocol";

const app = await startTestApp();
const CURIO = SampleGoods.curio(3);
const SWORD = equipmentId(2001, 4, 2);
const stack = (id: number, tid: number, count: number, btype: number) => ({ id, tid, count, btype, time: 0 });

it("reads the digits of an id", () => {
  const { masterType, sonType, subType, iconId, goodsGrade, goodsEquipClass } = GoodsTemplate;
  const read = (tid: number) =>
    [masterType, sonType, subType, iconId, goodsGrade, goodsEquipClass].map((of) => of(tid));
  // The last number comes from the final four digits without their last two: 0030 gives 0, and
  // 1601 below gives 16.
  expect(read(200140030)).toEqual([2, 2001, 1, 200140, 30, 0]);
  expect(read(100201601)).toEqual([1, 1002, 2, 100201, 601, 16]);
  expect([500900001, -500900001, 0].map(GoodsTemplate.isManyDescAndPreBox)).toEqual([true, false, false]);
});

it("reads goods lists, skipping what names no goods", () => {
  // The empty entry reads as id 0 and "x" as NaN, so both fail the id check; "4,-1" fails on its
  // count.
  expect(parseGoodsList("1,5|2||x,3|4,-1")).toEqual([
    { tid: 1, count: 5 },
    { tid: 2, count: 1 },
  ]);
});

it("keeps bags and counts through changes, moves and a fresh login", () => {
  app.push(PlayerPush.info, { gold: 70 });
  app.push(GoodsPush.all, [stack(1, CURIO, 2, 503), stack(2, CURIO, 3, 503), stack(3, SWORD, 1, 502)]);
  const sword = App.goods.getGoodsInfoByGoodsId(3);
  const counts = () => [CURIO, SWORD, Currency.gold, 1].map((tid) => App.goods.getCountByTId(tid));
  // The two curio stacks add up to 5, gold comes from the player record, and an id that nobody
  // holds counts 0.
  expect(counts()).toEqual([5, 1, 70, 0]);

  const events = app.record(GEvent.GOODS_UPDATE, GEvent.EQUIP_BAG_UPDATE, GEvent.SOUL_BODY_EQUIP_BAG);
  app.push(GoodsPush.changed, [stack(1, CURIO, 0, 503), stack(3, SWORD, 1, BagType.WornEquipment)]);
  // The sword's move touches two bags, so its id stands under both events. `splice` also empties
  // the recording for the next check.
  expect(events.splice(0)).toEqual([
    ["GOODS_UPDATE", [1, 3]],
    ["EQUIP_BAG_UPDATE", [3]],
  ]);
  // `toBe` asks for the same object: a move must update the known stack in place, as views hold on
  // to it.
  expect(App.goods.getRoleWearEquip()[2001]).toBe(sword);
  expect(App.goods.getGoodsListByBagType(BagType.Equipment)).toEqual([]);
  expect(counts()).toEqual([3, 1, 70, 0]);

  // Stacks 2 and 3 are missing from this full list and so are gone, which their bags announce
  // before that of the new stack 4. One sword leaves and another comes, so its count stays 1.
  app.push(GoodsPush.all, [stack(4, SWORD, 1, 36)]);
  expect(events.map(([name]) => name)).toEqual(["GOODS_UPDATE", "EQUIP_BAG_UPDATE", "SOUL_BODY_EQUIP_BAG"]);
  expect(counts()).toEqual([0, 1, 70, 0]);
});

it("tells why a piece cannot be worn", () => {
  // The piece needs grade 30, so 29 is just too low; the curio fails at any grade because it is no
  // equipment.
  const reasons = [29, 30].map((grade) => {
    app.push(PlayerPush.info, { grade });
    return new GoodsInfo(SWORD).canWear;
  });
  expect([...reasons, new GoodsInfo(CURIO).canWear]).toEqual(["等级不足", "", "该物品无法穿戴"]);
});

it("shows gains by their reason, and none before the game has started", () => {
  const labelled: number[] = [];
  dropLabelSlot.fill(({ count }) => labelled.push(count));
  const gain = (reason: GoodsReason, count: number) =>
    app.push(GoodsPush.gained, { reason, goods: [{ tid: CURIO, count }] });
  App.common.isSaveAwardList = true;

  gain(GoodsReason.Drop, 1);
  app.push(PlayerPush.sendOver, undefined);
  gain(GoodsReason.Drop, 2);
  gain(GoodsReason.Quiet, 3);
  gain(GoodsReason.Reward, 4);
  gain(GoodsReason.Purchase, 5);
  // The 1 came before `sendOver`, the 3 is quiet and the 4 waits in the award list.
  expect(labelled).toEqual([2, 5]);
  expect(App.common.delayAwardList).toEqual([{ tid: CURIO, count: 4 }]);
});
