/*
 * Drives one button's dot, lit by a gift or a task, through `App.seenDots` and checks when it
 * counts as news. The steps build on one another: once the dot is noted, a call both changes `lit`
 * and records the causes lit at that moment, so their order matters.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { anyDot } from "@/core/redpoint/RedDot";
import seenDotsFeature from "./feature";
import { SeenDotsPush, SeenDotsRequest } from "./protocol";

const app = await startTestApp(seenDotsFeature);

it("calls for what joins or comes back, and not for what was seen, even if the data come late", () => {
  const lit = { gift: true, task: false };
  const dot = anyDot({ check: () => lit.gift, events: [] }, { check: () => lit.task, events: [] });
  const calls = (change: Partial<typeof lit>) => {
    Object.assign(lit, change);
    return App.seenDots.isNews("button", dot);
  };
  expect(calls({})).toBe(true);
  App.seenDots.note("button", dot);
  // What the note sent serves below as the server's copy. It still names the gift, although later
  // calls drop it from the local state.
  const [, , seen] = app.requests.filter(([id]) => id === SeenDotsRequest.note).at(-1) ?? [];
  expect([calls({}), calls({ task: true }), calls({ task: false })]).toEqual([false, true, false]);
  expect([calls({ gift: false }), calls({ gift: true })]).toEqual([false, true]);

  // After a reload the dots are dark until their models are filled.
  Object.assign(lit, { gift: false });
  // With no causes remembered, the dark gift cannot count as gone out, so it stays seen when it
  // lights again.
  Reflect.get(App.seenDots, "lastCauses").clear();
  app.push(SeenDotsPush.all, { button: seen as never });
  expect([calls({}), calls({ gift: true }), calls({ task: true })]).toEqual([false, false, true]);
  app.push(SeenDotsPush.all, {});
  expect(calls({ task: false })).toBe(true);
});
