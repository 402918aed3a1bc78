/*
 * Starts one app with the conditions feature, gives its player grade 60 and chapter 20, and
 * measures rows, reward sums and gift packs against that state. The tests share the app, the
 * privilege store and the registered condition types.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "../App";
import type { GiftPackTemp, PrivilegeTemp } from "../config/rows";
import { PlayerPush } from "../player/protocol";
import { addCondition } from "./addCondition";
import { CondHelp } from "./CondHelp";
import { ConditionType } from "./ConditionType";
import conditionsFeature from "./feature";
import { giftPackBoughtSlot, packGoal } from "./giftPackConditions";
import { PrivilegeHelp } from "./PrivilegeHelp";

const { Level, Chapter, ServerDay } = ConditionType;
const UNBUILT_TYPE = 9999;

const app = await startTestApp(conditionsFeature);
app.push(PlayerPush.info, { grade: 60, chapter: 20 });

const row = (columns: Partial<PrivilegeTemp>): PrivilegeTemp => ({ id: 1, masterType: 6, sonType: 1, ...columns });
const level = (value: number) => ({ condictionType: Level, condictionValue: value });
const andChapter = (value: number) => ({ condictionType1: Chapter, condictionValue1: value });

// The last column is the text asked for with true, about unreached conditions: level 50 holds at
// grade 60 and chapter 30 does not at chapter 20, so just the chapter is named. A desc gives way
// to that text only when part of the conditions is unreached.
it.each<[Partial<PrivilegeTemp>, reached: boolean, text: string, unreachedText: string]>([
  [{}, true, "", ""],
  [{ ...level(60), desc: "说明" }, true, "等级达到60级开启", "说明"],
  [level(1005), false, "达到巅峰5级开启", "达到巅峰5级开启"],
  [{ ...level(50), ...andChapter(30) }, false, "等级达到50级且到达第30关开启", "到达第30关开启"],
  [{ ...level(50), ...andChapter(30), desc: "说明" }, false, "说明", "到达第30关开启"],
  [{ ...level(70), ...andChapter(30), desc: "说明" }, false, "说明", "说明"],
  [{ condictionType: UNBUILT_TYPE, desc: "说明" }, false, "说明", "说明"],
])("judges and words the row %j", (columns, reached, text, unreachedText) => {
  expect(PrivilegeHelp.isReachByTemp(row(columns))).toBe(reached);
  expect(PrivilegeHelp.getCondDescByTemp(row(columns))).toBe(text);
  expect(PrivilegeHelp.getCondDescByTemp(row(columns), true)).toBe(unreachedText);
});

it("asks a feature's own condition, about the caller's subject", () => {
  addCondition(138, { progress: (wing) => (wing === 2 ? 7 : 0), text: (grade) => `仙翼${grade}阶` });
  // Wing 2 has progress 7, which meets 7, while wing 3 has 0.
  expect([2, 3].map((wing) => PrivilegeHelp.checkReachByCondType(138, 7, undefined, wing))).toEqual([true, false]);

  const camp = { con: 138, conval: 4 };
  // Wing 2 is not passed here, so the progress is 0, below 4; a row without conditions is reached,
  // a missing row is not.
  expect([camp, {}, undefined].map(CondHelp.isReachByTemp)).toEqual([false, true, false]);
  CondHelp.showCondTip(camp);
  expect(app.shown).toEqual(["仙翼4阶"]);
});

it("sums the rewards of the reached rows", () => {
  const store = App.privilegetemp;
  store.setup({
    1: row({ reward: 1 }),
    2: row({ ...level(60), reward: 10 }),
    3: row({ ...level(61), reward: 100 }),
    4: row({ sonType: 2, reward: 1000 }),
  });
  // Row 3 wants level 61 and stays out at grade 60: 1 + 10.
  expect(store.getTotalReward(6, 1)).toBe(11);
  expect(store.getTotalRewardByMas(6)).toBe(1011);
  // With 61 in place of the player's grade, rows 2 and 3 count, 10 + 100; row 1 has no condition
  // and adds nothing.
  expect(store.getTotalRewardByMasAndSubAndVal(6, 1, 61)).toBe(110);
  expect([store.getAllSontype(6), store.getAllSontype(7)]).toEqual([[1, 2], undefined]);
});

it("offers a pack that is not bought and whose conditions are met", () => {
  giftPackBoughtSlot.fill((_mastype, tid) => tid === 2);
  const pack: GiftPackTemp = { tid: 1, mastype: 1, sontype: 1, type2: Level, value2: 60 };
  const late = { ...pack, type4: ServerDay, value4: 1e6 };
  const bought = { ...pack, tid: 2 };
  const offered = PrivilegeHelp.isGPackCanShowByTemp;
  expect([offered(pack), offered(late), offered(bought)]).toEqual([true, false, false]);
  // Skipping the fourth condition drops the server day, and false for hideBought lets the bought
  // pack through.
  expect([offered(late, true, true), offered(bought, false)]).toEqual([true, true]);
  // The first pair is unset, so the second one gives the text.
  expect([PrivilegeHelp.getCondDescByTemp2(late), packGoal(late)]).toEqual(["等级达到60级开启", "等级达到60级"]);
});
