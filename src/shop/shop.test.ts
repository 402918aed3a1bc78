/*
 * Drives the pack, payment and VIP features through one test app that is started once for all the
 * tests. The tests push server messages with app.push and then read the models on App, the
 * recorded events, the windows and requests, or a stubbed platform call. The order of pushes
 * within a test matters, since a later one is often checked against what an earlier one left
 * behind.
 */
import { SamplePack, SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, test, vi } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { chargeGateSlot } from "@/core/player/charging";
import { PlayerPush } from "@/core/player/protocol";
import { withoutOffers } from "@/core/redpoint/offersMayCall";
import switchesFeature from "@/core/switches/feature";
import { SwitchPush } from "@/core/switches/protocol";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { DEFENCE_GIFT } from "@/pve/defence/defenceGifts";
import { DirectBuyMsgProxy } from "./packs/DirectBuyMsgProxy";
import packsFeature from "./packs/feature";
import { PackPush, PackRequest } from "./packs/protocol";
import { ClaimStatus, PackType } from "./packs/rules";
import paymentFeature from "./payment/feature";
import { PaymentPush } from "./payment/protocol";
import vipFeature from "./vip/feature";
import { VipPush } from "./vip/protocol";

const app = await startTestApp(conditionsFeature, switchesFeature, packsFeature, paymentFeature, vipFeature);
const { dailyGold, dailyChests, timedOffer } = SamplePack;
/** The only one of its line. */
const target = 124_101;
const templates = IndulgenceGiftCate.instance;

test("a pack push replaces only the master types that it carries", () => {
  const { directBuy } = App;
  app.push(PackPush.states, {
    mast_28: { p_28: [dailyGold], counts: { [dailyGold]: 3 } },
    mast_124: { p_124: [target], counts: { [target]: 1 }, unclaimed: [target] },
  });
  const packs = [dailyGold, dailyChests].flatMap((tid) => templates.getTempById(tid) ?? []);
  const sorted = packs.toSorted(directBuy.packSort);
  expect(sorted.map(({ tid }) => tid)).toEqual([dailyChests, dailyGold]);
  expect(sorted.map((pack) => PrivilegeHelp.isGPackCanShowByTemp(pack))).toEqual([true, false]);

  // The entry for 28 is empty: with neither list nor counts in it, the 3 purchases stay. Master
  // type 124 isn't in this push at all, so its target remains claimable, and a target with
  // something to claim is not yet over.
  app.push(PackPush.states, { mast_28: {} });
  expect(directBuy.getGoodPackageRemainCount(PackType.DayShop, dailyGold)).toBe(3);
  expect(directBuy.getGoodPackageGetStatus(PackType.Target, target)).toBe(ClaimStatus.Claimable);
  expect(directBuy.checkModelTargetIsOver(DEFENCE_GIFT)).toBe(false);

  // This entry leaves out the unclaimed list while the purchase count is still 1, so the target
  // now counts as over.
  app.push(PackPush.states, { mast_124: { p_124: [target], counts: { [target]: 1 } } });
  expect(directBuy.checkModelTargetIsOver(DEFENCE_GIFT)).toBe(true);
});

test("a pack for a currency calls whoever has that on its own screens, but not from the main screen", () => {
  app.push(PackPush.states, { mast_28: { p_28: [], counts: {} } });
  const pack = templates.getTempById(dailyGold);
  if (!pack) throw new Error("there is no pack");
  const calls = () => App.directBuy.callsBuyer(pack);
  // One short of the price must not call, the exact price must. Wrapped in withoutOffers, the same
  // check stays false in both cases.
  for (const [point, inside] of [
    [(pack.price ?? 0) - 1, false],
    [pack.price, true],
  ] as const) {
    app.push(PlayerPush.info, { point });
    expect([calls(), withoutOffers({ check: calls, events: [] }).check()]).toEqual([inside, false]);
  }
});

test("buy information is announced first, and a rate of 0 keeps the old one", () => {
  const events = app.record(GEvent.GOODPACKAGE_UPDATE, GEvent.DIRECTBUY_INFO, GEvent.CAMP_EXP_GOLD_ADD);
  app.push(PackPush.buyInfo, { orders: 1 });
  app.push(PackPush.campRates, { etp: 50 });
  // The etp of 0 must not overwrite the 50, yet the ptp in the same push is taken.
  app.push(PackPush.campRates, { etp: 0, ptp: 120 });
  expect(events.flat().slice(0, 3)).toEqual(["DIRECTBUY_INFO", "GOODPACKAGE_UPDATE", "CAMP_EXP_GOLD_ADD"]);
  expect(App.directBuy).toMatchObject({ isFirstCharge: true, etp: 50, ptp: 120 });
});

// The last column tells whether a window opens in place of the buy request. Only the first row
// expects that; even tid 1, which has no template, goes out as a request.
test.each([
  ["the ticket's price", dailyChests, [], true],
  ["the ticket's price with tickets switched off", dailyChests, [PlatformSwitch.Vouchers], false],
  ["another price", timedOffer, [], false],
  ["a currency", dailyGold, [], false],
  ["no template", 1, [], false],
])("a ticket holder buys a pack with %s", (_name, tid, disabled, asks) => {
  app.push(GoodsPush.all, [{ id: 1, tid: SIX_YUAN_TICKET, count: 1, btype: BagType.Props, time: 0 }]);
  app.push(SwitchPush.switches, { disabled });
  DirectBuyMsgProxy.buyGoodPackageWithTicket(tid);
  expect(app.shown).toHaveLength(asks ? 1 : 0);
  expect(app.requests).toEqual(asks ? [] : [[PackRequest.buy, null, tid]]);
});

test("an order reaches the platform only within its limits", () => {
  const gameExtraAction = vi.fn();
  vi.stubGlobal("vyrPlatSdk", { gameExtraAction });
  // The gate lets a fee of 600 through and stops 3000, so of the two orders only the second
  // reaches the stubbed SDK.
  chargeGateSlot.fill({ vouchersOpen: () => true, isOpen: () => true, allows: (fee) => fee <= 600 });
  app.push(PaymentPush.created, { orderId: "dear", total_fee: 3000 });
  app.push(PaymentPush.created, { orderId: "cheap", total_fee: 600 });
  expect(gameExtraAction.mock.calls.map(([, order]) => order.orderId)).toEqual(["cheap"]);
});

test("VIP grades follow the table, and a granted grade brings its experience", () => {
  // Thresholds are inclusive: 599 is still grade 0, 600 is grade 1 and 3000 is grade 2. Huge
  // experience stops at the highest grade. The method is handed to map detached, so it has to work
  // without its receiver.
  expect([0, 599, 600, 2999, 3000, 1e12].map(App.vip.getGradeByExp)).toEqual([0, 0, 1, 1, 2, App.vip.maxVipGrade]);
  app.push(PlayerPush.info, { svip: 2 });
  app.push(VipPush.rewards, { taken: [1] });
  expect(App.vip.svipgp).toBe(3000);
  // At grade 2 with reward 1 taken, only reward 2 is open; 3 lies above the grade.
  expect([1, 2, 3].map((grade) => App.vip.canTakeReward(grade))).toEqual([false, true, false]);
});
