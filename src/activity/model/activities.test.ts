/*
 * Drives the activity model from outside: each test pushes definitions, progress or player info
 * into one shared app, then reads the outcome from `App.funny`, the red point checks or the
 * recorded events and requests. Time comes from a stubbed server clock. A definitions push is the
 * full list, so each one also takes away the activities that an earlier test had put there.
 */
import { defineActivity, type TierRecipe } from "@sandbox/content/activity/defineActivity";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, test, vi } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { PlayerPush } from "@/core/player/protocol";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { ActivityType } from "./ActivityType";
import activityFeature from "./feature";
import { type ActivityDefinition, FunnyPush, FunnyRequest, TierStatus } from "./protocol";
import { CondKind } from "./rules";

const app = await startTestApp(conditionsFeature, activityFeature);
const { funny } = App;
const START = 1000;

/**
 * Builds a definition that is present from second 1000 on. The row is spread last, so a field it
 * carries replaces the default given before it.
 */
function activity(id: number, type: number, tiers: Partial<TierRecipe>[], fields = {}): ActivityDefinition {
  const recipes = tiers.map((tier) => ({ title: "", rewards: "", ...tier }));
  const row = defineActivity({ id, type, p5: 1, schedule: { firstDay: 1, days: 1 }, ...fields }, recipes);
  return { round: 1, startTime: START, showEnd: 9000, endTime: 9000, isExist: true, ...row };
}

function pushClaims(id: number, claims: number[], onlineSeconds?: number): void {
  // Numbers the tiers by place: activity 4 gets 401, 402 and 403. Progress finds its tier by this
  // id, and an id that matches none is skipped. The status goes out as `Unmet` even for claimed
  // tiers, so any other status that a test reads was worked out by the client.
  const tiers = claims.map((haveGet, index) => ({
    id: id * 100 + index + 1,
    haveGet,
    haveFinish: 0,
    status: TierStatus.Unmet,
  }));
  app.push(FunnyPush.progress, [{ id, tiers, onlineSeconds, actData: { p1: 0, p2: 0, p3: 0, p4: 0, p5: {} } }]);
}

/**
 * Time stands still between two calls, so limits can be tried to the exact second.
 */
const setSecond = (second: number) => vi.spyOn(App.clock, "serverSecond", "get").mockReturnValue(second);

test("a group lists its present activities in order, and records outlast their definitions", () => {
  // Its `sort` of 9 puts the login gift behind the charge activity, though its id is lower.
  const login = activity(1, ActivityType.LoginGift, [{}], { sort: 9 });
  const others = [activity(2, ActivityType.TotalCharge, [{}]), activity(3, ActivityType.Rebate, [{}])];
  app.push(FunnyPush.definitions, [login, ...others]);
  pushClaims(1, [1]);
  const [charge, held] = funny.getFunnyListByP5(1);
  expect([charge?.id, held?.id, funny.getRebateFunnys(1)[0]?.id]).toEqual([2, 1, 3]);

  // Leaves out 2 and 3. The charge activity is no longer present, yet its record can still be
  // found by type.
  app.push(FunnyPush.definitions, [login]);
  // Compares identity: a page that holds the record must see later updates, so a new definition
  // may not replace the object. The claim count survives because tiers are matched by id.
  expect(funny.getFunnyListByP5(1)[0]).toBe(held);
  expect(held?.bagList[0]?.haveGet).toBe(1);
  expect(funny.getExistFunnyVoByType(ActivityType.TotalCharge)).toBeUndefined();
  expect(funny.getFunnyListByType(ActivityType.TotalCharge)).toEqual([charge]);
});

test("collection tiers follow the bag, and stay silent once all are claimed out", () => {
  // Also while the activity only lingers, so that nobody is left with what he has collected.
  setSecond(9500);
  const p7 = `${Currency.gold},100|${Currency.point},10`;
  app.push(FunnyPush.definitions, [activity(4, ActivityType.Exchange, [{ p7 }, {}, { p7 }], { endTime: 9999 })]);
  pushClaims(4, [0, 0, 1]);
  const states = () => funny.getFunnyVoById(4)?.bagList.map(({ status, haveFinish }) => `${status}:${haveFinish}`);
  const events = app.record(GEvent.FUNNY_USER_UPDATE);

  // 550 gold pays five times and 29 points twice, so the scarcer goods decide: `1:2`. The tier
  // without a `p7` stays unmet, and the claimed one keeps its status whatever the bag holds.
  app.push(PlayerPush.info, { gold: 550, point: 29 });
  expect(states()).toEqual(["1:2", "0:0", "2:0"]);
  app.push(PlayerPush.info, { gold: 99 });
  expect(states()).toEqual(["0:0", "0:0", "2:0"]);
  // With every tier claimed, the next change of gold raises no third event.
  pushClaims(4, [1, 1, 1]);
  app.push(PlayerPush.info, { gold: 500 });
  expect(events).toEqual([[GEvent.FUNNY_USER_UPDATE], [GEvent.FUNNY_USER_UPDATE]]);
});

// The two verdicts differ for `Charge` alone: as an extra condition it has no test, and a kind
// without a test counts as met, as 7 does in both columns. Activity 5 still has an unclaimed tier,
// while 999 is unknown and so passes as over.
test.each([
  [CondKind.Level, 30, true, true],
  [CondKind.Level, 31, false, false],
  [CondKind.Chapter, 13, false, false],
  [CondKind.ActivityOver, 5, false, false],
  [CondKind.ActivityOver, 999, true, true],
  [CondKind.Extra, "9", true, true],
  [CondKind.Extra, "11", false, false],
  [CondKind.Charge, 1, false, true],
  [7, 999, true, true],
])("condition kind %i with threshold %s is %s, and %s as an extra condition", (kind, threshold, plain, asExtra) => {
  app.push(PlayerPush.info, { grade: 30, chapter: 12 });
  app.push(FunnyPush.definitions, [activity(5, ActivityType.LoginGift, [{}])]);
  expect(funny.checkReachCond(kind, threshold, 10)).toBe(plain);
  expect(funny.checkReachCondWithP8(kind, threshold, 10)).toBe(asExtra);
});

// Without the linked type the pop shows at 9 s and is gone at 10, so `p4` is excluded; with it the
// pop still shows at 20 s, so `p5` is included.
test.each([
  [9, false, true],
  [10, false, false],
  [20, true, true],
  [21, true, false],
])("%i s after its start, with the linked type present: %s, a login pop shows: %s", (elapsed, linked, shows) => {
  const pop = activity(6, 1, [{ value: ActivityType.LoginGift, p4: 10, p5: 20 }]);
  app.push(FunnyPush.definitions, linked ? [pop, activity(1, ActivityType.LoginGift, [])] : [pop]);
  setSecond(START + elapsed);
  expect(funny.getFunnyListByType(1).map((record) => funny.checkLoginPopFunnyAct(record))).toEqual([shows]);
});

test("online seconds count on from the push", () => {
  // Has to come before the push, since the 590 seconds count from the moment they arrive: 9 s
  // later makes 599, one short of the target, and 10 s later makes 600.
  setSecond(START);
  app.push(FunnyPush.definitions, [activity(7, ActivityType.SuperDiscount, [{ target: 600 }])]);
  pushClaims(7, [0], 590);
  setSecond(START + 9);
  expect(RedPointUtils.checkSuperDiscountRP()).toBe(false);
  setSecond(START + 10);
  expect(RedPointUtils.checkSuperDiscountRP()).toBe(true);
});

test.each([
  { miniClientType: 0, chosen: 12 },
  { miniClientType: 1, chosen: undefined },
  { miniClientType: 2, chosen: 11 },
])("on mini client $miniClientType the exclusive lottery is $chosen", ({ miniClientType, chosen }) => {
  // Swaps the whole platform object for one that has just this field.
  Object.assign(App, { platform: { miniClientType } });
  app.push(PlayerPush.info, { grade: 30 });
  app.push(FunnyPush.definitions, [
    activity(11, ActivityType.ExclusiveLottery, [], { p4: "1,30|1,31" }),
    activity(12, ActivityType.ExclusiveLottery, []),
  ]);
  expect(funny.getCurrExLotFunnyVo()?.id).toBe(chosen);
});

test("features find their own records, floors and days", () => {
  const shop = activity(21, ActivityType.SecretShop, [{ value: 1 }, { value: 2, p3: 2 }, { value: 2 }], { sort: 99 });
  // The overrides follow the spread, which turns a present activity into one that is only
  // announced. Week 2 therefore lists nothing, but its start is given as the next time.
  const coming = { ...activity(24, ActivityType.ThemeGift, [], { p1: 2 }), isExist: false, startTime: 500_000 };
  const others = [activity(22, ActivityType.SecretTasks, []), activity(23, ActivityType.ThemeGift, [], { p1: 1 })];
  app.push(FunnyPush.definitions, [shop, coming, ...others]);
  // One full day after the start, which makes it day 2.
  setSecond(START + 86_400);
  const ids = (records: { id: number }[] = []) => records.map(({ id }) => id);

  expect(ids(funny.getSereFunnyList())).toEqual([22, 21]);
  expect(ids(funny.getSecretAreaBagData(2))).toEqual([2102, 2103]);
  expect([1, 2].map((week) => ids(funny.getThemeWeekByType(week)))).toEqual([[23], []]);
  expect([1, 2].map((week) => funny.getThemeWeekNextTime(week))).toEqual([undefined, 500_000]);
  const days = funny.getSereFunnyList().map((record) => funny.getHolidayTaskInfo(record));
  // Entry 1 is the shop, whose high `sort` puts it last. Its tiers without a `p3` fall under day
  // 1; 2102 belongs to day 2.
  expect(ids(days[1]?.[1])).toEqual([2101, 2103]);
  // The method is handed over without its object, so it has to work without `this`.
  expect(funny.getSereFunnyList().map(funny.getQMKHCurDay)).toEqual([2, 2]);
});

test("a click flag is sent once", () => {
  app.push(FunnyPush.marks, { flags: [3], exchanges: [], muted: [] });
  // Flag 3 is known from the push. The first 6 must be remembered at once, or the second would be
  // sent too.
  for (const flag of [3, 6, 6]) funny.setClickFlag(flag);
  expect(app.requests).toEqual([[FunnyRequest.clickFlag, 6]]);
});
