/*
 * Tests the rank feature in one app that is started once for all cases. They cover the arithmetic
 * of steps and reward ids, the records that pushed messages fill, the wording of rows, the chain
 * of list requests and the popups after login. Pushed data, registered modes and values set on
 * `App` outlive the case that made them, so a new case should set whatever it relies on.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, describe, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { SwitchStore } from "@/core/switches/SwitchStore";
import { serverClock } from "@/core/time/ServerClock";
import { DAY_SECONDS } from "@/core/time/units";
import ranksFeature from "./feature";
import { scoreDisplay } from "./frame/scoreDisplay";
import { guildTexts, placeTexts } from "./kit/placeTexts";
import { LoginRankAction } from "./login/LoginRankAction";
import { loginPlaceName } from "./login/loginPlaceName";
import { initLoginRank } from "./login/loginRanks";
import { RankPush, RankRequest } from "./protocol";
import { RankType } from "./RankType";
import { addRankMode } from "./rankModes";
import { rankTabs } from "./rankScreen";
import { areaOfStep, OPEN_END, rewardKey, stepOfPlace } from "./rankSteps";

const app = await startTestApp(conditionsFeature, ranksFeature);
const { rank } = App;

describe("the steps of a list", () => {
  const ends = [1, 3, 4, 10, OPEN_END];

  it.each([
    [1, [1]],
    [2, [2, 3]],
    [3, [4]],
    [4, [5, 10]],
    [5, [11, OPEN_END]],
  ])("step %i has the places %j", (step, area) => {
    expect(areaOfStep(ends, step)).toEqual(area);
    // The first place of an area must lead back to its step. Place 5 is past 4 and within 10,
    // which is index 3 and so step 4.
    expect(stepOfPlace(ends, area[0] ?? 0)).toBe(step);
  });

  it("names the reward by step or by place, and nobody outside has any", () => {
    // `OPEN_END` takes in every place past 10, even those above 999.
    expect(rewardKey({ ends, preview: 72 }, 5000)).toBe("72_5");
    // Place 4 falls into step 2, whose id ends with its last place, 10, instead of the 2.
    expect(rewardKey({ ends: [3, 10], preview: 377, byPlace: true }, 4)).toBe("377_10");
    // These ends stop at 10 without `OPEN_END`, so place 11 belongs to no step.
    expect(rewardKey({ ends: [3, 10], preview: 377 }, 11)).toBeUndefined();
    // Season 5 with three sets wraps round to ((5 - 1) % 3) + 1 = 2.
    expect(rewardKey({ ends, preview: 493, seasons: 3 }, 1, 5)).toBe("493_2_1");
    expect(areaOfStep([], 1)).toEqual([]);
  });
});

it("refills the record that views hold, and gives nothing beyond the list", () => {
  const type = RankType.rank_cap;
  const person = (name: string, score: number) => ({ uid: score, name, score });
  app.push(RankPush.list, { type, order: 3, score: 7, rank: [person("ann", 9), person("bob", 8)] });
  const record = rank.getData(type);
  // The pushed entries carry no `rank`; it follows from their order, counted from 1.
  expect(record?.list.map((entry) => entry.rank)).toEqual([1, 2]);

  // This message leaves out `order` and `score`, which must go back to 0 instead of keeping 3 and
  // 7.
  app.push(RankPush.list, { type, rank: [person("eve", 10)] });
  // `toBe` asks for the same object, since a view that holds the record would otherwise go on
  // showing the old list.
  expect(rank.getData(type)).toBe(record);
  expect(record).toMatchObject({ order: 0, score: 0, list: [{ rank: 1, name: "eve", type }] });
  // `getRankDataByLv` takes only a place, so the list must be chosen first.
  rank.rankType = type;
  expect(rank.getRankDataByLv(2)).toBeUndefined();
});

it("lets lists share one last place, each with its own rewards", () => {
  // Both modes return this very object, so claiming through one list settles the other as well.
  const shared = { place: 2, claimed: false };
  for (const [type, preview] of [
    [RankType.DANBATTTLE_RANK_1, "glorious_1"],
    [RankType.DANBATTTLE_RANK_2, "glorious_2"],
  ]) {
    const rewards = { ends: [1, 2, 3], preview: preview ?? "" };
    addRankMode(type ?? "", { title: "", score: "", rewards, lastPlace: () => shared });
  }
  expect(rank.getIsNeedOpen(RankType.DANBATTTLE_RANK_1)).toBe(true);
  shared.claimed = true;
  expect(rank.getIsNeedOpen(RankType.DANBATTTLE_RANK_2)).toBe(false);
  expect(rank.getLastIndex(RankType.YAOCHI_2)).toBe(OPEN_END);
  expect(rank.getRewardStatus(RankType.YAOCHI_2)).toBe(true);
  expect(rank.getRewardList(RankType.YAOCHI_2, 1)).toEqual([]);
});

it("forgets the place of a period once the next one has ended without the player", () => {
  const type = RankType.YUNYOU_RANK;
  app.push(RankPush.lastPlaces, { [type]: { place: 4, claimed: false } });
  expect(rank.getLastIndex(type)).toBe(4);
  // The message replaces the whole table, so a type missing from it loses its place.
  app.push(RankPush.lastPlaces, {});
  expect(rank.getLastIndex(type)).toBe(OPEN_END);
  expect(rank.getRewardStatus(type)).toBe(true);
});

// The rows lie on both sides of a change: 1000 is drawn in full, while 1005 gets another caption
// and only the digit 5.
it.each([
  ["2", 1005, "rank_json.rank_999_cap_png", "5"],
  ["2", 1000, "rank_json.rank_2_cap_png", "1000"],
])("draws the score of index %s, %i", (index, score, caption, digits) => {
  expect(scoreDisplay(index, score)).toEqual({ caption, digits });
});

it("words a guild's place by the guild, and an empty one as such", () => {
  addRankMode(RankType.FAMILY_KILL_DEVIL, { title: "", score: "", texts: guildTexts });
  const entry = { type: RankType.FAMILY_KILL_DEVIL, rank: 1, name: "ann", familyn: "青云门", score: 12, cap: 5 };
  // `power` is empty although `cap` is 5, because the mode's texts are spread over the usual ones.
  // `guildTexts` gives no score, so the usual one stays.
  expect(placeTexts(entry)).toMatchObject({
    name: "青云门",
    note: expect.stringContaining("ann"),
    power: "",
    score: "12",
  });
  expect(placeTexts(undefined)).toMatchObject({ name: "虚位以待", score: "" });
});

it("asks for one list after the other until the button has a dot", () => {
  vi.spyOn(SwitchStore.instance, "isEnabled").mockReturnValue(true);
  App.playerVo.chapter = 99;
  App.common.sendOver = true;
  const [first, second, third] = rankTabs().map(({ rankType }) => rankType);
  // The expectations below count on each reading of `app.requests` giving only what was sent since
  // the last one.
  const asked = () => app.requests.flatMap(([id, type]) => (id === RankRequest.list ? [type] : []));
  const answer = (type: RankType = RankType.rank_cap) => {
    app.push(RankPush.list, { type, rank: [{ uid: 7, name: "ann", score: 9 }] });
    return asked();
  };
  expect(answer(first)).toEqual([]);
  // The first two lists count as worshipped and the third does not, so the asking goes on to the
  // third and stops with its answer.
  app.push(RankPush.worship, { [String(first)]: 1, [String(second)]: 1 });
  expect(asked()).toEqual([second]);
  expect(answer(second)).toEqual([third]);
  expect(answer(third)).toEqual([]);
  vi.restoreAllMocks();
});

describe("the leaders who greet after login", () => {
  afterEach(() => vi.restoreAllMocks());

  // Day 3 is the last quiet day and day 4 the first on which lists are queued.
  it.each([
    { day: 3, seen: false, queued: [] },
    { day: 4, seen: false, queued: ["17101", "17102"] },
    { day: 4, seen: true, queued: ["17102"] },
  ])("on server day $day, the first list seen: $seen", ({ day, seen, queued }) => {
    const add = vi.fn();
    Object.assign(App, { aqueue: { addAction: add } });
    vi.spyOn(App.common, "checkDayRPClickStatus").mockImplementation((key) => seen && key === 17101);
    vi.spyOn(SwitchStore.instance, "isEnabled").mockReturnValue(true);
    App.playerVo.chapter = 99;
    // The opening day itself is day 1, so day 4 needs an opening three days back, in milliseconds.
    serverClock.openTime = serverClock.serverTime - (day - 1) * DAY_SECONDS * 1000;
    // An empty array is truthy, so a list counts as sent even without places.
    app.push(RankPush.login, { 17101: [], 17102: [] });
    initLoginRank();
    expect(add.mock.calls.map(([action, , key]) => [action, key])).toEqual(queued.map((key) => [LoginRankAction, key]));
  });

  it("names the guild in guild lists, and the score only where there is one", () => {
    const leader = { n: "ann", fn: "青云门", r: 1, x: 1, f: 0, v: 0 };
    expect(loginPlaceName(leader)).toBe("ann");
    expect(loginPlaceName({ ...leader, s: 9, type: RankType.rank_cap })).toBe("ann\n9");
    expect(loginPlaceName({ ...leader, s: 9, type: RankType.MINE_FAMILY })).toBe("青云门\n9");
    // This type returns the bare name before the score or the guild is looked at.
    expect(loginPlaceName({ ...leader, s: 9, type: RankType.rank_cross_four_boss })).toBe("ann");
  });
});
