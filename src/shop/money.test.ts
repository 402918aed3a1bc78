/*
 * Checks the rules of the shop's cards, treasures, grade gifts and function preview against one
 * app that all the tests share. Server messages are imitated with app.push, and the answers are
 * read from the models on App; the last tests call plain rule functions instead. Pushed state
 * outlives a test, so each card test pushes the fields it depends on. The clock is set anew before
 * each test, because one of them moves it.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, test } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import switchesFeature from "@/core/switches/feature";
import { serverClock } from "@/core/time/ServerClock";
import { DAY_SECONDS, HOUR_SECONDS } from "@/core/time/units";
import cardsFeature from "./cards/feature";
import { CARD_TOKEN, CardPush } from "./cards/protocol";
import { CardStep } from "./cards/rules";
import { treasureDay } from "./first/rules";
import { jumpIndexOf } from "./preview/rules";
import { chooseGift } from "./vip/rules";

const app = await startTestApp(switchesFeature, cardsFeature);
/**
 * A whole number of days, so with the utcOffset of 0 used below it falls exactly on a midnight.
 */
const MIDNIGHT = 20_000 * DAY_SECONDS;
/**
 * Takes seconds like the rest of the tests, while sync wants milliseconds, hence the factor of
 * 1000.
 */
const setClock = (second: number) => serverClock.sync({ time: second * 1000, openTime: 0, utcOffset: 0 });

beforeEach(() => setClock(MIDNIGHT + 10 * HOUR_SECONDS));

test.each([
  ["not active", 1, {}, CardStep.Buy],
  ["free, its reward left", 1, { o1: 1, tcs1: 1 }, CardStep.ClaimDaily],
  ["free, its reward taken", 1, { o1: 1, tcs1: 1, c1: 1 }, CardStep.Keep],
  ["bought", 2, { o2: 1 }, CardStep.ClaimActivation],
  ["opened", 2, { o2: 1, a2: 1 }, CardStep.ClaimDaily],
  ["done for today", 3, { o3: 1, a3: 1, c3: 1 }, CardStep.Done],
])("a card that is %s has its own next step", (_name, type, states, step) => {
  // The zeros come before the row's own fields, so they wipe what earlier rows pushed and the row
  // then overrides them. Without them, o1 from the second row would still be set in the later
  // ones.
  app.push(CardPush.states, { o1: 0, o2: 0, o3: 0, a1: 0, a2: 0, a3: 0, c1: 0, c2: 0, c3: 0, tcs1: 0, ...states });
  expect(App.pc.nextStep(type)).toBe(step);
});

test("a token opens the first card alone, for seven of the server's days", () => {
  app.push(CardPush.states, { o1: 0, o2: 0, tcs1: 0 });
  app.push(GoodsPush.all, [{ id: 1, tid: CARD_TOKEN, count: 1, btype: BagType.Props, time: 0 }]);
  expect([1, 2].map((type) => App.pc.nextStep(type))).toEqual([CardStep.Activate, CardStep.Buy]);
  app.push(CardPush.states, { t1: MIDNIGHT + 10 * HOUR_SECONDS });
  // The seven days count from the midnight before the activation, not from the activation itself:
  // at ten o'clock on the first day 604800 - 36000 = 568800 seconds are left.
  expect(App.pc.getReaminFreeTime()).toBe(7 * DAY_SECONDS - 10 * HOUR_SECONDS);
  // Eight days on the period is over, and the remainder stops at 0 instead of turning negative.
  setClock(MIDNIGHT + 8 * DAY_SECONDS);
  expect(App.pc.getReaminFreeTime()).toBe(0);
});

test("the supreme cards follow the fields that a push carries", () => {
  const events = app.record(GEvent.PRIVILEGE_CARD_UPDATE);
  app.push(CardPush.states, { o1: 1, c1: 1 });
  // Carries c1 alone. That isGold is still true afterwards shows that fields absent from a push
  // keep their value.
  app.push(CardPush.states, { c1: 0 });
  expect(App.supreme.supremeVO).toMatchObject({ isGold: true, isgetGold: false, isPoint: false });
  expect(events.length).toBeGreaterThan(0);
});

test("a treasure's first day begins with the midnight after it was won", () => {
  // The clock stands at ten o'clock. A time of 0 gives day 0, and so does one second past
  // midnight, whose next midnight is still to come. Midnight itself counts at once, as does 14
  // hours before it; 25 hours before it, one more midnight has passed, which gives 2.
  expect(
    [0, MIDNIGHT + 1, MIDNIGHT, MIDNIGHT - 14 * HOUR_SECONDS, MIDNIGHT - 25 * HOUR_SECONDS].map(treasureDay),
  ).toEqual([0, 0, 1, 1, 2]);
});

test.each([
  { name: "a gift below", bought: [3], shown: 2, announced: 2 },
  { name: "no gift", bought: [0, 1, 2, 3], shown: 4, announced: 5 },
  { name: "no gift, and asks for a grade", bought: [0, 1, 2, 3], asked: 2, shown: 2, announced: 3 },
  { name: "asked for more than is shown", bought: [], asked: 20, shown: 8, announced: 20 },
])("the gift page opens for a player of grade 3 who has $name left", ({ bought, asked, shown, announced }) => {
  expect(chooseGift(3, (grade) => bought.includes(grade), asked)).toEqual({ shown, announced });
});

test("the preview turns to the next function, and stays once all are done", () => {
  const packs = [1, 2, 3].map((tid) => ({ tid, mastype: 32, sontype: tid }));
  const jump = (done: number, selected: number) => jumpIndexOf(packs, ({ tid }) => tid <= done, selected);
  // From -1 the preview goes to index 0 although pack 1 is done; from 0 it moves on to 1; with all
  // three done it stays at 2.
  expect([jump(1, -1), jump(1, 0), jump(3, 2)]).toEqual([0, 1, 2]);
});
