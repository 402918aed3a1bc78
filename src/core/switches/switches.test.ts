/*
 * Checks how switches, unlock conditions, openers and go-to links together let a player through or
 * turn them away with a tip. One test app serves the whole run: the tests push server messages
 * into it, then read the tips shown, the requests sent and the events recorded. Because that app
 * is shared, the setup before each test puts the player back at chapter 20, grade 1 and svip 0,
 * which meets neither condition of the gated function. Opening a screen is stubbed, so only the
 * calls and their parameters are examined.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, describe, expect, it, vi } from "vitest";
import { App } from "../App";
import { ConditionType } from "../conditions/ConditionType";
import conditionsFeature from "../conditions/feature";
import { PrivilegeHelp } from "../conditions/PrivilegeHelp";
import { OPEN_CONDITIONS } from "../conditions/rules";
import { GEvent } from "../events/GEvent";
import { activityJumpSlot, addJump } from "../links/addJump";
import { TaskHelp } from "../links/TaskHelp";
import { PlayerPush, PlayerRequest } from "../player/protocol";
import { checkByName, RedPointUtils } from "../redpoint/RedPointUtils";
import { UIConst } from "../ui/UIConst";
import { UIManager } from "../ui/UIManager";
import switchesFeature from "./feature";
import { openHelper } from "./openHelper";
import { SwitchPush, Unveil } from "./protocol";
import { openByName, SwitchHelps } from "./SwitchHelps";
import { SwitchId } from "./SwitchId";

/**
 * Has no row in the condition table below, so being enabled is enough to open it.
 */
const FREE = 144;
const GATED = 254;
const GATED_TIP = "到达第30关或等级达到80级开启";

const app = await startTestApp(conditionsFeature, switchesFeature, { models: () => ({ ui: UIManager.instance }) });
const gate = { masterType: OPEN_CONDITIONS, sonType: GATED };
const preview = { switchId: GATED, name: "", desc: "" };
// Both privilege rows belong to one switch and act as alternatives: chapter 30 or grade 80 is
// enough.
replaceTables({
  privilegetemp: {
    1: { id: 1, ...gate, condictionType: ConditionType.Chapter, condictionValue: 30 },
    2: { id: 2, ...gate, condictionType: ConditionType.Level, condictionValue: 80 },
  },
  funcpreviewtemp: {
    10: { ...preview, chapter: 10, curl: "plain", rurl: "" },
    30: { ...preview, chapter: 30, curl: "wings", rurl: "1,1" },
  },
});

const opened = vi.spyOn(App.ui, "$open").mockReturnValue(true);
const hasUI = vi.spyOn(App.ui, "hasUI");

beforeEach(() => {
  // The spy outlives a test. Without this, openings made by one helper test would break the next
  // one's check that nothing was opened.
  opened.mockClear();
  hasUI.mockReturnValue(false);
  app.push(SwitchPush.switches, { disabled: [] });
  app.push(PlayerPush.info, { chapter: 20, grade: 1, svip: 0 });
});

it("opens a function that is enabled and reached by any of its rows, and says why not", () => {
  // The middle call is silent, so two refusals leave a single tip.
  expect([SwitchHelps.isopen(FREE), SwitchHelps.isopen(GATED, false), SwitchHelps.isopen(GATED)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(app.shown).toEqual([GATED_TIP]);
  // The chapter stays at 20, so the grade row alone opens the function.
  app.push(PlayerPush.info, { grade: 80 });
  expect(SwitchHelps.isopen(GATED)).toBe(true);

  const events = app.record(GEvent.SWITCH_CHANGE);
  for (const disabled of [[FREE], [FREE], [GATED]]) app.push(SwitchPush.switches, { disabled });
  // An event names the switches whose state changed: repeating [FREE] gives none, and going from
  // [FREE] to [GATED] changes both.
  expect(events.map(([, changed]) => changed)).toEqual([[FREE], [FREE, GATED]]);
  // Grade 80 still meets the gate; the refusal comes from the disabled switch, which is tested
  // before the conditions and has a text of its own.
  expect(SwitchHelps.checkIsClose(GATED)).toBe(true);
  expect(app.shown).toEqual(["该功能暂时关闭，敬请期待"]);
});

it("stops asking for a function's condition once it is unveiled", () => {
  app.push(SwitchPush.openInfo, { [GATED]: Unveil.Pending });
  expect([PrivilegeHelp.isOpenBySubtype(FREE), PrivilegeHelp.isOpenBySubtype(GATED)]).toEqual([false, false]);
  expect(app.shown).toEqual([GATED_TIP]);

  App.openfeatures.unveil(GATED);
  App.openfeatures.unveil(GATED);
  expect(app.requests).toEqual([[PlayerRequest.openFeature, GATED]]);
  // The player is still at chapter 20 and grade 1, so this yes comes from the unveiling and not
  // from a condition.
  expect(PrivilegeHelp.isOpenBySubtype(GATED)).toBe(true);
});

it("shows the preview's dot from its chapter until the reward is taken", () => {
  // At chapter 20 the preview of chapter 10 has been reached but gives no dot; the one of chapter
  // 30 does so below.
  expect(RedPointUtils.checkFunRedpoint()).toBe(false);
  app.push(PlayerPush.info, { chapter: 30 });
  expect([checkByName("checkFunRedpoint"), checkByName("checkFamilyRedPoint")]).toEqual([true, false]);

  const events = app.record(GEvent.FUN_OPEN_GET);
  for (const open of [[], ["10", "30"]]) app.push(SwitchPush.previewsTaken, { open });
  expect(events).toHaveLength(1);
  expect(RedPointUtils.checkFunRedpoint()).toBe(false);
});

it("lets a player chat who passes either gate", () => {
  const gates = { [SwitchId.CoupleChatVip]: 2, [SwitchId.CoupleChatChapter]: 30 };
  replaceTables({
    switchtemp: Object.fromEntries(Object.entries(gates).map(([id, grade]) => [id, { id: Number(id), grade }])),
  });
  expect(SwitchHelps.checkMarryChatEnabled()).toBe(false);
  expect(app.shown).toEqual([expect.stringMatching(/2.*第30关/)]);
  // Chapter 20 and svip 0 still miss both thresholds, so the yes that follows shows that disabling
  // the first switch lifts the restriction.
  app.push(SwitchPush.switches, { disabled: [SwitchId.CoupleChatVip] });
  expect(SwitchHelps.checkMarryChatEnabled()).toBe(true);
  app.push(SwitchPush.switches, { disabled: [] });
  app.push(PlayerPush.info, { svip: 2 });
  expect(SwitchHelps.checkMarryChatEnabled()).toBe(true);
});

describe("an open helper", () => {
  // A plain number gates a whole page, a nested record single sub pages: page 3 is closed at sub
  // page 1 and open at 0.
  const open = openHelper({ screen: UIConst.TURNUP, switches: [FREE], pages: { 2: GATED, 3: { 1: GATED } } });

  it("tests the switch of the page and of the sub page", () => {
    expect([open(2), open(3, 1), open(3, 0), open()]).toEqual([false, false, true, true]);
    expect(app.shown).toEqual([GATED_TIP, GATED_TIP]);
    // Refused calls never reach `$open`; an omitted page or sub page arrives there as 0.
    expect(opened.mock.calls.map(([, params]) => params)).toEqual([
      [3, 0],
      [0, 0],
    ]);
  });

  it("turns the page of a screen that is open already", () => {
    const events = app.record(GEvent.TOG_CHANGE);
    hasUI.mockReturnValue(true);
    open(1);
    open(1, 4);
    // Here an omitted sub page is left out of the event instead of being sent as 0.
    expect(events).toEqual([
      [GEvent.TOG_CHANGE, 1],
      [GEvent.TOG_CHANGE, 1, 4],
    ]);
    expect(opened).not.toHaveBeenCalled();
  });

  it("that has not started gives one tip", () => {
    openByName("openRecharge");
    expect(app.shown).toHaveLength(1);
  });
});

describe("a go-to link", () => {
  it("stops at a closed switch, and otherwise clears the way and passes on the extra arguments", () => {
    const go = vi.fn();
    const closeAll = vi.spyOn(App.ui, "closeAll");
    const events = app.record(GEvent.CLOSE_EVENT_POP);
    addJump(10_000, go, { openType: GATED, page: UIConst.TURNUP });
    // Both ids answer no, but only the closed switch gives a tip; the unregistered 9999 stays
    // silent.
    expect([TaskHelp.skip(10_000), TaskHelp.skip(9999)]).toEqual([false, false]);
    expect([app.shown, events]).toEqual([[GATED_TIP], []]);

    app.push(PlayerPush.info, { chapter: 30 });
    hasUI.mockReturnValue(true);
    // The link id comes as text here, although the link was registered under a number.
    const task = { tem: { jid: "10000", type: 248 } };
    expect(TaskHelp.taskSkip(task)).toBe(true);
    expect(go.mock.calls).toEqual([[task]]);
    expect([closeAll.mock.calls.length, events.length]).toEqual([1, 1]);
  });

  it("above 10,000 leads to a page of a running activity", () => {
    const open = vi.fn();
    // A link id packs group and type: 1_210_021 is 12 × 100,000 + 10,021. The id 10_001 carries no
    // group, so the stub's default of 12 applies and the type alone fails.
    activityJumpSlot.fill({ isRunning: (type, group = 12) => type === 10_021 && group === 12, open });
    expect([1_210_021, 10_001].map((id) => TaskHelp.skip(id))).toEqual([true, false]);
    expect(open.mock.calls).toEqual([[12, 10_021]]);
    expect(app.shown).toEqual(["活动尚未开启"]);
    // Another event has such an activity, but not this one.
    expect([1_210_021, 1_310_021].map((id) => TaskHelp.isOpen(id))).toEqual([true, false]);
  });

  it("above 10,000 that a feature has registered leads to its place", () => {
    const go = vi.fn();
    addJump(30_999, go);
    expect(TaskHelp.skip("30999")).toBe(true);
    expect(go).toHaveBeenCalledOnce();
  });
});
