/*
 * Drives the guild's model by pushing server messages into a test app, and compares the state of
 * `App.family`, the signals heard and the requests sent. The rules for positions and the order of
 * guilds are called directly. All tests share one app, so state lives on between them, apart from
 * the membership that the empty push before each test ends.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { causesOf } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { byStanding } from "../select/order";
import feature from "./feature";
import { mayAppoint, mayRemove, Position } from "./positions";
import { GuildOp, GuildPush, GuildRequest, GuildResult, type GuildSummary } from "./protocol";
import { guildDot } from "./redPoints";

const { Leader, Deputy, Elder, Member } = Position;
/**
 * Without `register` and `start` the guild's own red point checks are not added, and `App.ui`
 * needs no more than the two functions below.
 */
const app = await startTestApp({ ...feature, register: undefined, start: undefined });
const hasUI = vi.fn(() => false);
const closeAll = vi.fn();
Object.assign(App, { ui: { hasUI, closeAll } });

beforeEach(() => app.push(GuildPush.info, {}));

it("merges what the server tells of the guild, and forgets it with the membership", () => {
  const heard = app.record("SECT_OUTTIME", "FAMILY_INFO", "FAMILY_CLEARED");
  // `cur` and `last` name the keys: `cycle_5` is absent and gives 0, `cycle_4` gives 9. `melcf`
  // equals `last`, so that cycle is the player's first.
  app.push(GuildPush.info, { id: 3, g: 2, n: "青云阁", pd: Elder, med: { cur: 5, last: 4, cycle_4: 9 }, melcf: 4 });
  expect(App.family.fupgradeStatus).toBe(false);
  expect(App.family.monsterEggInfo).toEqual({ cycle_cur: 0, cycle_last: 9, last: 4, isFirst: true });
  app.push(GuildPush.info, { id: 3, g: 3, swu: 7 });
  expect(App.family).toMatchObject({ isJoin: true, fupgradeStatus: true, familyInfo: { n: "青云阁", g: 3 } });
  // The position came with the first push only and has outlived the second. Elder is 3, which is
  // enough for 3 but not for 2.
  expect([App.family.holds(Elder), App.family.holds(Deputy)]).toEqual([true, false]);
  expect(heard.map(([name]) => name)).toEqual(["FAMILY_INFO", "SECT_OUTTIME", "FAMILY_INFO"]);

  // The player was removed while the link was cut, and looks at a screen of the guild.
  hasUI.mockReturnValueOnce(true);
  app.push(GuildPush.info, {});
  expect(App.family).toMatchObject({ isJoin: false, fupgradeStatus: false });
  expect(closeAll).toHaveBeenCalledOnce();
  expect(heard.slice(3)).toEqual([["FAMILY_CLEARED"], ["FAMILY_INFO"]]);
  expect(App.family.holds(Member)).toBe(false);
});

it("words results, and asks anew when the server says that something is out of date", () => {
  app.push(GuildPush.result, GuildResult.Applied);
  expect(app.shown).toHaveLength(1);
  app.push(GuildPush.result, GuildResult.Silent);
  expect(app.shown).toEqual([]);
  app.push(GuildPush.result, GuildResult.Outdated);
  expect(app.requests).toEqual([[GuildRequest.operate, GuildOp.Refresh, null, null, null]]);
});

it("keeps no value of an earlier battle, and follows the hunt box by box", () => {
  app.push(GuildPush.battleResult, { type: 2, result: 1, item: { 101: 5 }, atk: 8, def: 9 });
  app.push(GuildPush.battleResult, { type: 0, result: 0, atk: 0, def: 0 });
  expect(App.family.resultInfo).toEqual({ type: 2, result: 0, item: [{ tid: 101, count: 5 }], atk: 0, def: 0 });

  const heard = app.record("FAMILY_HUNTER_BOX", "FAMILY_HUNTER_BOX_ADD", "FAMILY_HUNTER_BOSS_HP");
  const box = (boxid: number, end: number) => ({ boxid, end });
  app.push(GuildPush.hunter, { hp: 5, boxs: box(1, 10) });
  // The same life again is silent, and box 1 is known, so it is replaced in place: its end of 10
  // becomes 20.
  app.push(GuildPush.hunter, { hp: 5, boxs: box(1, 20) });
  app.push(GuildPush.hunter, { boxs: box(2, 30), sulist: { boxid: 1 } });
  app.push(GuildPush.hunter, { sulist: { boxid: 2 } });
  expect(App.family.hunterInfo).toMatchObject({ boxs: [box(1, 20), box(2, 30)], sulist: [{ boxid: 1 }, { boxid: 2 }] });
  expect(heard).toEqual([
    ["FAMILY_HUNTER_BOSS_HP"],
    ["FAMILY_HUNTER_BOX_ADD", 0, box(1, 10)],
    ["FAMILY_HUNTER_BOX"],
    ["FAMILY_HUNTER_BOX_ADD", 1, box(2, 30)],
  ]);

  const bosses: unknown[] = [];
  // The listener reads `bid` on the signal for the life. It sees the new boss only because
  // `changeHunter` stores all plain fields before it announces the first.
  DispatcherManager.addListener("FAMILY_HUNTER_BOSS_HP", () => bosses.push(App.family.hunterInfo.bid));
  app.push(GuildPush.hunter, { hp: 8, bid: 112_001 });
  expect(bosses).toEqual([112_001]);
});

it("lets only leader and deputies decide about those below them", () => {
  // A position of 0 counts as none. A deputy is 2, so a present or next position of 2 is not below
  // him. The leader's move from 4 to 2 fails because appointments go one step at a time.
  const cases: [own: number | undefined, present: number, next: number, allowed: boolean][] = [
    [undefined, Member, Elder, false],
    [0, Member, Elder, false],
    [Elder, Member, Elder, false],
    [Deputy, Member, Elder, true],
    [Deputy, Elder, Deputy, false],
    [Deputy, Deputy, Elder, false],
    [Leader, Elder, Deputy, true],
    [Leader, Deputy, Leader, false],
    [Leader, Member, Deputy, false],
  ];
  for (const [own, present, next, allowed] of cases) expect(mayAppoint(own, present, next)).toBe(allowed);
  expect([mayRemove(Deputy, Member), mayRemove(Deputy, Elder), mayRemove(undefined, Member)]).toEqual([
    true,
    false,
    false,
  ]);
});

it("orders the guilds to choose from, and judges names strictly", () => {
  const guild = (id: number, g: number, svip: number, swd: number) => ({ id, g, svip, swd }) as GuildSummary;
  // Guild 1 precedes guild 2 by `svip`, although its `swd` is lower; then 4 in `swd` beats 3.
  // Guilds 3 and 4 tie and start in reverse, so the id has to decide.
  const sorted = [guild(5, 1, 0, 0), guild(4, 2, 0, 3), guild(3, 2, 0, 3), guild(2, 2, 0, 4), guild(1, 2, 1, 0)];
  expect(sorted.sort(byStanding).map(({ id }) => id)).toEqual([1, 2, 3, 4, 5]);
  for (const name of ["", "青 云", "青", "一二三四五六七"]) expect(App.family.checkFamilyName(name)).toBe(false);
  expect(App.family.checkFamilyName("青云_a")).toBe(true);
});

it("calls from outside for each thing that waits in the guild, and not for the guild as a whole", () => {
  replaceTables({ privilegetemp: {} });
  app.push(GuildPush.info, { id: 3 });
  let hasHunt = false;
  // `hasHunt` is read at each call, so a later change counts at once. `getRankRewardRP` is given
  // because the dot calls it directly, for two rank types, while its other parts go by name.
  addRedPointChecks({
    checkDonateRedPointHandler: () => true,
    checkFamilyHunter: () => hasHunt,
    getRankRewardRP: () => false,
  });
  expect(causesOf(guildDot)).toHaveLength(1);
  hasHunt = true;
  expect(causesOf(guildDot)).toHaveLength(2);
});
