/*
 * Runs the shared card machinery against a test app, with the wings and the fire as its two card
 * systems. Pushes fill the records, after which the tests ask `App.tool`, or look at the recorded
 * events, requests and tips. The app is started once for all tests, so each test pushes the stars
 * that it rests on.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeAll, expect, it, vi } from "vitest";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { ActionQueueManager } from "@/core/ui/actions/ActionQueueManager";
import { EventType } from "@/pve/events/protocol";
import { TriggerEventManager } from "@/pve/events/TriggerEventManager";
import { FireManager } from "../fire/FireManager";
import { TrumpManager } from "../trump/TrumpManager";
import { PinionManager } from "../wings/PinionManager";
import { PinionMsgProxy } from "../wings/PinionMsgProxy";
import { PinionPush } from "../wings/protocol";
import { addCardSystem } from "./addCardSystem";
import { confirmItemShow } from "./confirmItemShow";
import { codedOperations, fillPattern, readPattern } from "./operations";
import { starWithinStep, stepOf } from "./rules/curves";
import { itemShowSlot } from "./slots";
import { ToolManager } from "./ToolManager";
import { confirmStar } from "./views/cards/raiseStar";

let app: Awaited<ReturnType<typeof startTestApp>>;

beforeAll(async () => {
  const models = () => ({
    pinion: PinionManager.instance,
    tool: ToolManager.instance,
    trump: TrumpManager.instance,
    triggevt: TriggerEventManager.instance,
    aqueue: new ActionQueueManager(),
  });
  // These two calls make the type codes of the wings and the fire answerable. The trump is a model
  // without being added, as `confirmItemShow` keeps its time there by default.
  const register = () => {
    addCardSystem(PinionManager.instance);
    addCardSystem(FireManager.instance);
  };
  app = await startTestApp(defineFeature({ models, register, proxies: [PinionMsgProxy] }));
});

// The first push comes before the player is in the world, so card 1 gets its star unannounced and
// is no longer new in the second. Card 2 arrives with two stars at once and is passed over as
// well, which leaves 3 and 4.
it("presents only the cards that gain their first star while the player is there", () => {
  const addAction = vi.spyOn(App.aqueue, "addAction").mockImplementation(() => undefined);
  const events = app.record(GEvent.PINION_USE, GEvent.PINION_STAR_INFO);
  app.push(PinionPush.stars, { 1: 1 });
  App.common.inWorld = true;
  app.push(PinionPush.stars, { 1: 1, 4: 1, 2: 2, 3: 1, ill: 3, cnsd_4: 70 });
  app.push(PinionPush.stars, { nsd_4: { 1: 2 } });

  // Card 3 comes before card 4, though the push names 4 first: JavaScript lists number-like keys
  // in ascending order.
  expect(addAction.mock.calls.map(([, ...args]) => args)).toEqual([
    [153, 3, 1, 153],
    [153, 4, 1, 153],
  ]);
  expect(events).toEqual([["PINION_STAR_INFO", 0], ["PINION_USE"], ["PINION_STAR_INFO", 4], ["PINION_STAR_INFO", 0]]);
});

it("answers by type code, and neutrally for a code or a question that is not the owner's", () => {
  const { tool } = App;
  // The total power expected below is 900 + 70 = 970, from `cgrd_2` and `cnsd_2`. The 2 after it
  // is the entry for kind 1 in `nsd_2`.
  app.push(PinionPush.stars, { 1: 0, 2: 3, 3: 0, 4: 0, cgrd_2: 900, cnsd_2: 70, nsd_2: { 1: 2 } });
  app.push(PinionPush.awake, { 2: 1 });
  const answers = (type: number) => [
    tool.getUpStarGrade(type, 2),
    tool.getAwakeStar(type, 2),
    tool.getTotalCap(type, 2),
    tool.getStarSwalllow(type, 2, 1),
    tool.getUpgradeGodForce(type),
  ];
  // Code 259 gives 1 as its star where 153 gives 3, since it goes by the awakening push. Code 1
  // has no owner, so every answer is zero.
  expect([153, 259, 1].map(answers)).toEqual([
    [3, 1, 970, 2, 22],
    [1, 1, 0, 0, 2],
    [0, 0, 0, 0, 0],
  ]);

  // Each code gets the same five calls. They make five requests for 153, three for 176 and none
  // for 1, and the whole list is compared, so a stray request would fail the test.
  for (const type of [153, 176, 1]) {
    tool.sendStar(type, 2);
    tool.sendUse(type, 2);
    tool.usePill(type, 2, 3);
    tool.sendFetter(type, 1);
    tool.requestSkgAwake(type, 2);
  }
  expect(app.requests).toEqual([
    [795, 1, null, null, [2, 1, 0]],
    [798, 2, 2],
    [795, 4, 3, 2],
    [796, null, null, null, [1, 1, 0]],
    [985, 1, 2],
    // The fire is not in the album, which alone raises stars and wears looks by type code.
    [834, 367, 3, 176, 2],
    [834, 203, 1],
    [834, 365, 2],
  ]);
});

it("counts the card of a god-ware for what the god-ware gives, though its stars have no power", () => {
  const { pinion, tool } = App;
  // A card without a god-ware row gives an empty array, which `flatMap` drops. The expected list
  // of one therefore also says that just one card has such a row.
  const worth = pinion.getAllTemp().flatMap(({ sonType }) => {
    if (!pinion.godwareRow(sonType)) return [];
    app.push(PinionPush.stars, { [sonType]: 1 });
    return tool.getTotalCap(153, sonType);
  });
  expect(worth).toEqual([expect.toSatisfy((power: number) => power > 0)]);
});

it.each([
  { piece: "a sword", mt: NINE_SWORDS, pause: 60 },
  { piece: "a wing", mt: 153, pause: 120 },
])("offers to show $piece once $pause seconds have passed since the last piece", ({ mt, pause }) => {
  // Moves the last show back in time instead of waiting. The pause is compared with `<=`, so a
  // sword is still refused after exactly 60 seconds and brings up the question after 61.
  const answerAfter = (seconds: number) => {
    app.shown.length = 0;
    App.trump.showTime = App.clock.serverSecond - seconds;
    confirmItemShow({ mt, st: 1, cap: 0, star: 1, gr: 1, jt: 0, sw: 0, p1: 0, p2: 0, p3: 0, p4: 0 });
    return app.shown[0];
  };
  expect([pause, pause + 1].map(answerAfter)).toEqual(["platform7", "chat134"].map((key) => Language.getString(key)));
});

it("tells who has shown a piece so, and lets a player who may not speak yet try again at once", () => {
  // Confirms at once, so that the code behind the question runs within the call.
  vi.spyOn(Alert, "show").mockImplementation((_question, { confirm } = {}) => confirm?.());
  App.trump.showTime = 0;
  const afterShow = (posted: boolean) => {
    app.shown.length = 0;
    vi.spyOn(itemShowSlot, "get").mockReturnValue(() => posted);
    confirmItemShow({ mt: 153, st: 1, cap: 0, star: 1, gr: 1, jt: 0, sw: 0, p1: 0, p2: 0, p3: 0, p4: 0 });
    return [App.trump.showTime, ...app.shown];
  };
  // The refused post has to come first: it leaves `showTime` at 0, so the second call is not held
  // up by the pause. The other way round, the time just set would block it.
  expect([false, true].map(afterShow)).toEqual([[0], [App.clock.serverSecond, Language.getString("lottery53")]]);
});

it("pays for one star at a time, so that a double tap takes no substitutes unasked", () => {
  const held = vi.spyOn(App.goods, "getCountByTId").mockReturnValue(20_000);
  const [card] = App.pinion.getAllTemp();
  const send = vi.fn();
  // The second call for star 1 is the double tap. It sends nothing, while the call for star 2 goes
  // through, which gives 1 and 2 rather than 1, 1 and 2.
  for (const star of [1, 1, 2]) if (card) confirmStar(card, star, () => send(star));
  // The next test needs its 20,000 to be counted for one card only, so this lasting answer has to
  // go first.
  held.mockRestore();
  expect(send.mock.calls).toEqual([[1], [2]]);
});

it("stacks the spare items of the cards that have all their stars", () => {
  vi.spyOn(App.goods, "getCountByTId").mockReturnValueOnce(20_000);
  const stacks = (star: number) => {
    app.push(PinionPush.stars, { 1: star });
    return App.tool.getPatchVecByQua(153, 4).map(({ count }) => count);
  };
  // With four stars card 1 is not full, so nothing is listed and the single mocked count is still
  // there for the second call. With five, 20,000 items split into 9999 + 9999 + 2.
  expect([stacks(4), stacks(5)]).toEqual([[], [9999, 9999, 2]]);
});

it("passes the dot of a card's story boss on to the card, once that is owned", () => {
  const card = { tid: 1, masType: 153, sonType: 3, maxgrade: 5, p9: 77 };
  const dotAt = (star: number, hasDot: boolean) => {
    // The gift is marked as taken, so that it cannot light the dot in place of the story.
    app.push(PinionPush.stars, { 3: star, gift_3: 1 });
    vi.spyOn(App.triggevt, "checkEventRP").mockReturnValue(hasDot);
    return App.tool.getCardItemRp(153, card);
  };
  const story = { id: 77, type: EventType.Story, name: "", desc: "", icon: "", reward: "" };
  vi.spyOn(TemplateManager, "getTriggEventTempById").mockReturnValue(story);
  vi.spyOn(App.pinion.dots, "isOpen", "get").mockReturnValue(true);
  // The middle case is the control: an owned card whose boss has no dot shows none, so the last
  // answer comes from the boss.
  expect([dotAt(0, true), dotAt(1, false), dotAt(1, true)]).toEqual([false, false, true]);
});

it("reads back what a pattern sent, and nothing of another form", () => {
  // The first entry is the message id, which is no part of the pattern.
  const [, ...pattern] = codedOperations(834, { card: 176, pill: 367 }).pill ?? [];
  expect(fillPattern(pattern, { son: 2, kind: 3 })).toEqual([367, 3, 176, 2]);
  expect(readPattern(pattern, [367, 3, 176, 2, null])).toMatchObject({ son: 2, kind: 3 });
  // In turn: a wrong fixed code, a negative number, a number as text, and a value too many. A
  // trailing null, as above, is no such surplus.
  for (const args of [
    [176, 3, 176, 2],
    [367, -1, 176, 2],
    [367, "3", 176, 2],
    [367, 3, 176, 2, 9],
  ]) {
    expect(readPattern(pattern, args), String(args)).toBeUndefined();
  }
});

// Ten stars fill a step, and the full step shows until the next grade: 10 is step 1 with ten
// stars, 11 is step 2 with one. On this track of 105 grades, 103 stays in step 10 instead of
// opening an eleventh, while its stars still count as 3.
it.each([
  [0, 0, 0],
  [10, 1, 10],
  [11, 2, 1],
  [95, 10, 5],
  [103, 10, 3],
])("shows grade %i as step %i with %i stars", (grade, step, stars) => {
  const track = { tid: 1, masType: 152, sonType: 1, maxgrade: 105 };
  expect([stepOf(track, grade), starWithinStep(grade)]).toEqual([step, stars]);
});
