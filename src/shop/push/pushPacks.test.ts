/*
 * Checks which pushed packs are on offer and which one pops up, against one test app that all the
 * tests share. Each test writes its rows with `offer`, feeds the player's record through `state`
 * as a server push, and reads the result from `App.directBuy`. Because the app is shared,
 * `beforeEach` resets the gate, the player and the record.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import conditionsFeature from "@/core/conditions/feature";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { chargeGateSlot } from "@/core/player/charging";
import { PlayerPush } from "@/core/player/protocol";
import switchesFeature from "@/core/switches/feature";
import { SwitchStore } from "@/core/switches/SwitchStore";
import { offeredCampPacks } from "../direct/campTypes";
import packsFeature from "../packs/feature";
import { type PackEntry, PackPush } from "../packs/protocol";
import { CAMP_LINE, FOR_MONEY, GIFT_PACKS_SWITCH, PackType } from "../packs/rules";
import { PushTime, PushTrigger } from "./pushPacks";

const app = await startTestApp(conditionsFeature, switchesFeature, packsFeature);
const gate = { isOpen: true };
// The slot reads `gate.isOpen` at each call, so a test closes paying just by setting the field.
chargeGateSlot.fill({ vouchersOpen: () => true, isOpen: () => gate.isOpen, allows: () => true });
const now = () => App.clock.serverSecond;

/**
 * Rows count as pushed packs unless they bring their own `mastype`, as the camp test does. They
 * are keyed by `tid`, so a repeated one would replace the earlier row.
 */
function offer(...rows: (Omit<GiftPackTemp, "mastype"> & { mastype?: number })[]): void {
  const packs = rows.map((row) => ({ mastype: PackType.Push, ...row }));
  IndulgenceGiftCate.instance.setup(Object.fromEntries(packs.map((pack) => [pack.tid, pack])));
}
const state = (entry: PackEntry) => app.push(PackPush.states, { mast_74: entry });
const ids = (packs: readonly GiftPackTemp[]) => packs.map(({ tid }) => tid);

beforeEach(() => {
  gate.isOpen = true;
  // Without `sendOver`, `getDayPushPackTemp` returns undefined whatever the rows say.
  App.common.sendOver = true;
  // Chapter 30 reaches tiers 10 and 20 of the rebirth test but not 40.
  app.push(PlayerPush.info, { chapter: 30, svip: 0 });
  state({});
});

test("offers only the highest tier of the rebirth line, and nothing of it once that is bought", () => {
  const tier = (tid: number, level: number) => ({ tid, sontype: 26, type1: ConditionType.Chapter, value1: level });
  offer(tier(1, 10), tier(2, 20), tier(3, 40), { tid: 4, sontype: 1 }, { tid: 5, sontype: 20 });
  const lists = () => [ids(App.directBuy.getPushPackList()), ids(App.directBuy.getOpenPushPackList(26))];
  // Tier 2 is the highest reached, and it follows the other packs. Pack 5 belongs to a palace
  // seat, and no seat is contested here.
  expect(lists()).toEqual([[4, 2], [2]]);
  state({ p_74: [2] });
  // Tier 1 is reached and not bought, yet it must not step in for tier 2.
  expect(lists()).toEqual([[4], []]);
});

test("offers no pack for money where paying is closed", () => {
  const tier = { tid: 1, sontype: 26, price: 12 };
  offer({ ...tier, buytype: FOR_MONEY }, { tid: 2, sontype: 1, price: 12, buytype: Currency.point });
  const lists = () => [26, 1].map((line) => ids(App.directBuy.getOpenPushPackList(line)));
  expect(lists()).toEqual([[1], [2]]);
  gate.isOpen = false;
  expect(lists()).toEqual([[], [2]]);
});

test("sells a timed pack up to its last second, and not before its timer has started", () => {
  offer({ tid: 1, sontype: 1, p1: PushTime.Timed });
  const isOpen = () => App.directBuy.getOpenPushPackList().length === 1;
  expect(isOpen()).toBe(false);
  // An end equal to the current second still counts, as `isInTime` compares with `>=`; one second
  // less is over.
  state({ bgt: { 1: now() } });
  expect(isOpen()).toBe(true);
  state({ bgt: { 1: now() - 1 } });
  expect([isOpen(), App.directBuy.getPushPackList()]).toEqual([false, []]);
});

test("announces once that the time of a pack is over", () => {
  const end = now() + 60;
  state({ bgt: { 1: end } });
  // Recording starts after the state push, so an update sent by that push is not counted.
  const announced = app.record(GEvent.GOODPACKAGE_UPDATE);
  const clock = vi.spyOn(App.clock, "serverSecond", "get");
  onTestFinished(() => clock.mockRestore());
  // The heartbeat drives the check. At `end` the pack is still on sale, so the event is due at
  // `end + 1`, and `end + 2` must not repeat it.
  const counts = [end - 1, end, end + 1, end + 2].map((second) => {
    clock.mockReturnValue(second);
    DispatcherManager.dispatch(QVEvent.HEARTBEAT);
    return announced.length;
  });
  expect(counts).toEqual([0, 0, 1, 1]);
});

test.each([
  ["after login", PushTrigger.Login, 31, {}, 1],
  ["at a tenth chapter", PushTrigger.Chapter, 30, {}, 1],
  ["at no other chapter", PushTrigger.Chapter, 31, {}, undefined],
  ["once a day, also when a second pack has not been shown", PushTrigger.Login, 30, { popped: [1] }, undefined],
  ["also when only the second has been shown", PushTrigger.Login, 30, { popped: [2] }, 1],
])("pops the daily pack up %s", (_case, trigger, chapter, entry, expected) => {
  // Only the first daily pack matters. Once 1 has popped, 2 does not take its place; if only 2 has
  // popped, 1 still comes.
  offer({ tid: 1, sontype: 1, p1: PushTime.Daily }, { tid: 2, sontype: 2, p1: PushTime.Daily });
  app.push(PlayerPush.info, { chapter });
  state(entry);
  // A closed switch would also give undefined, so this makes sure that the cases expecting nothing
  // fail for their own reason.
  expect(SwitchStore.instance.isEnabled(GIFT_PACKS_SWITCH)).toBe(true);
  expect(App.directBuy.getDayPushPackTemp(trigger)?.tid).toBe(expected);
});

test("offers a camp's pack until its pet is claimed", () => {
  offer({ tid: 1, mastype: PackType.Camp, sontype: CAMP_LINE });
  const bought = { p_59: [1], counts: { 1: 1 } };
  const offeredAfter = (entry: PackEntry) => {
    app.push(PackPush.states, { mast_59: entry });
    return ids(offeredCampPacks());
  };
  // Buying alone does not end the offer: with 1 still in `unclaimed` the pack stays, and it goes
  // when that entry is gone.
  expect([{}, { ...bought, unclaimed: [1] }, bought].map(offeredAfter)).toEqual([[1], [1], []]);
});
