/*
 * Checks which offers the shop lists, sells and marks with a red dot, for the refunded packs, the
 * week pack, the xianyu packs and the one-kill packs. One app is started for the whole run, and
 * each test pushes server state into it and reads the managers on App. State carries over from
 * test to test, so a switch or record that would disturb a later one has to be put back.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, test } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { PlayerPush } from "@/core/player/protocol";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import switchesFeature from "@/core/switches/feature";
import { SwitchPush } from "@/core/switches/protocol";
import oneKillFeature from "./oneKill/feature";
import { AllBuyStatus, allBuyStatus, singlePacks } from "./oneKill/rules";
import packsFeature from "./packs/feature";
import { PackPush } from "./packs/protocol";
import vipFeature from "./vip/feature";
import weekFeature from "./week/feature";
import { WeekPackPush } from "./week/protocol";
import xianYuFeature from "./xianyu/feature";
import { XIAN_YU_SWITCHES } from "./xianyu/rules";
import zeroFeature from "./zero/feature";
import { type ZeroPackEntry, ZeroPackPush } from "./zero/protocol";
import { ZERO_PACKS_SWITCH } from "./zero/rules";

const offers = [zeroFeature, weekFeature, xianYuFeature, oneKillFeature];
const app = await startTestApp(conditionsFeature, switchesFeature, packsFeature, vipFeature, ...offers);
// Pushed once for all the tests below, none of which changes the chapter again.
app.push(PlayerPush.info, { chapter: 50 });

test("the refunded packs come one after another, and stay listed until the last price is back", () => {
  const { zerop, directBuy } = App;
  const all = zerop.packs.map(({ tid }) => tid);
  const last = all.at(-1) ?? 0;
  // Pushes the ids as bought, together with a time in server seconds under the gd_ key of the last
  // pack. With the default of 0 that time has long passed.
  const bought = (tids: number[], until = 0) => {
    const entry: ZeroPackEntry = { p_13: tids };
    entry[`gd_${last}`] = until;
    app.push(ZeroPackPush.state, { mast_13: entry });
  };
  // Pairs the id of the pack on offer with its place in the series, which counts from 1.
  const standing = () => [directBuy.getZeroTemp()?.tid, zerop.getSortBySonType(1)];
  expect([standing(), zerop.getIsLastPack(1, 1)]).toEqual([[all[0], 1], false]);

  // With all but the last bought, the last pack is on offer and its place equals the length of the
  // series.
  bought(all.slice(0, -1));
  expect([standing(), zerop.getIsLastPack(1, all.length)]).toEqual([[last, all.length], true]);
  // Everything is bought, yet the time of the last pack lies 60 seconds ahead, so it is still
  // listed.
  bought(all, App.clock.serverSecond + 60);
  expect(standing()).toEqual([last, all.length]);
  // A time equal to the current second already counts as over, and nothing is listed any more.
  bought(all, App.clock.serverSecond);
  expect(directBuy.getZeroTemp()).toBeUndefined();

  // Clearing the purchases first makes sure that the switch alone is what hides the packs in the
  // next check.
  app.push(ZeroPackPush.state, { mast_13: {} });
  app.push(SwitchPush.switches, { disabled: [ZERO_PACKS_SWITCH] });
  expect(directBuy.getZeroTemp()).toBeUndefined();
  // Turned on again, because the next test needs these packs on offer in the same app.
  app.push(SwitchPush.switches, { disabled: [] });
});

test("a pack whose price comes back calls whoever can pay for it, until the series is bought", () => {
  const [first] = App.zerop.packs;
  const price = first?.price ?? 0;
  const calls = (gold: number) => {
    app.push(PlayerPush.info, { gold });
    return RedPointUtils.checkZeroBuyRed(1);
  };
  // One gold short gives no call, and exactly the price is enough.
  expect([calls(price - 1), calls(price)]).toEqual([false, true]);
  app.push(ZeroPackPush.state, { mast_13: { p_13: App.zerop.packs.map(({ tid }) => tid) } });
  expect(calls(price)).toBe(false);
});

// The cases read os as bits, the lowest for day 1. With ld 3 and nothing set, day 3 opens; 0b101
// has days 1 and 3, so the missed day 2 comes up; 0b111 has all three and leads on to day 4. The
// day stops at 7 even for ld 9, and 127, seven set bits, is needed in vs as well before the pack
// is over.
test.each([
  [{ ld: 3, os: 0b000 }, 3, false],
  [{ ld: 3, os: 0b101 }, 2, false],
  [{ ld: 3, os: 0b111 }, 4, false],
  [{ ld: 9, os: 127, vs: 127 }, 7, true],
  [{ ld: 9, os: 255, vs: 0 }, 7, false],
])("the week pack with %o opens on day %i", (record, day, isOver) => {
  // The vs of 0 stands first so that rows without one do not inherit the value of the row before.
  app.push(WeekPackPush.state, { vs: 0, ...record });
  expect([App.wp.getCanCompDay(false), App.wp.isOver()]).toEqual([day, isOver]);
});

test("only players of a higher grade see a dot on the second track of the week", () => {
  app.push(WeekPackPush.state, { ld: 1, os: 0, vs: 0 });
  // Day 1 is due on the first track only, and day 2 is not due while ld is 1.
  expect([App.wp.isDue(1, false), App.wp.isDue(1, true), App.wp.isDue(2, false)]).toEqual([true, false, false]);
  app.push(PlayerPush.info, { svip: 1 });
  expect(App.wp.isDue(1, true)).toBe(true);
});

test("packs that are for once leave the list when they are bought, and weekly ones stay", () => {
  const listed = () => [App.xx.getDisplayTempVec(26).length, App.xx.getDisplayTempVec(27).length];
  const all = listed();
  app.push(PackPush.states, { mast_26: { p_26: [26001] }, mast_27: { p_27: [27001] } });
  // One purchase shortens list 26 by one and leaves list 27 at its length.
  expect(listed()).toEqual([Number(all[0]) - 1, all[1]]);
  app.push(SwitchPush.switches, { disabled: [XIAN_YU_SWITCHES[26]] });
  // getIsAllBuy answers true while something can still be bought, and false for a series whose
  // switch is off.
  expect([App.xx.getIsAllBuy(26), App.xx.getIsAllBuy(27)]).toEqual([false, true]);

  const weekly = App.xx.getDisplayTempVec(27);
  // Marks all the weekly packs as bought, with a count derived from each limit; a pack without a
  // limit counts as 1.
  const hasAny = (timesOf: (limit: number) => number) => {
    const counts = Object.fromEntries(weekly.map(({ tid, limit = 1 }) => [tid, timesOf(limit)]));
    app.push(PackPush.states, { mast_27: { p_27: weekly.map(({ tid }) => tid), counts } });
    return App.xx.getIsAllBuy(27);
  };
  // One purchase of each leaves some with a higher limit open, so the answer is true; with every
  // limit used up it is false.
  expect([hasAny(() => 1), hasAny((limit) => limit)]).toEqual([true, false]);
});

test.each([
  ["nothing", [], AllBuyStatus.Offered],
  ["the free pack", [0], AllBuyStatus.Offered],
  ["a priced pack", [1], AllBuyStatus.TooLate],
  ["the free and a priced pack", [0, 1], AllBuyStatus.TooLate],
  ["all three", [0, 1, 2], AllBuyStatus.AllBought],
])("who has bought %s finds the pack of all packs accordingly", (_what, bought, status) => {
  const singles = singlePacks();
  // indexOf compares by identity, so this works only as long as singlePacks hands out the same row
  // objects on each call. With copies it would give -1 and no pack would count as bought.
  expect(allBuyStatus((pack) => bought.includes(singles.indexOf(pack)))).toBe(status);
});
