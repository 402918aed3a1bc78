/*
 * Checks tweens by stepping the shared ticker by chosen amounts and reading the target afterwards,
 * then samples the easing curves directly. The running tweens are shared as well, so a tween left
 * over from one test would upset the counts expected in the next.
 */
import { expect, test, vi } from "vitest";
import { ticker } from "../time/ticker";
import { Ease } from "./Ease";
import { Tween } from "./Tween";

test("a sequence carries time over its steps, ends exactly and reports the last change before its call", () => {
  const target = { x: 0.1, text: "" };
  const log: (number | string)[] = [];
  Tween.get(target, { onChange: () => log.push(target.x) })
    .wait(25)
    .to({ x: 100.1 }, 50)
    .set({ text: "halfway" })
    .to({ x: 0.3 }, 25, Ease.backOut)
    .call(() => log.push("done"));
  // The wait uses 25 ms and leaves 25 of the move's 50: 0.1 + 100 * 0.5 = 50.1.
  ticker.step(50);
  expect(target.x).toBeCloseTo(50.1);
  ticker.step(50);
  expect(target).toEqual({ x: 0.3, text: "halfway" });
  expect(log.slice(-2)).toEqual([0.3, "done"]);
  expect(ticker.frameCallbackCount).toBe(0);
});

test("a loop starts every round from its first values, until it is removed from within", () => {
  const target = { x: 0, y: 0 };
  let rounds = 0;
  const afterwards = vi.fn();
  Tween.get(target, { loop: true })
    .to({ x: 10 }, 100)
    .to({ y: 10 }, 100)
    .call(() => ++rounds === 3 && Tween.removeTweens(target))
    .call(afterwards);
  // A round lasts 200 ms, so this is 50 ms into the second, with `y` back at 0.
  ticker.step(250);
  expect(target).toEqual({ x: expect.closeTo(5), y: 0 });
  // The third round's call removes the tween, so `afterwards` has run in two rounds only.
  ticker.step(1000);
  expect([rounds, afterwards.mock.calls.length, Tween.runningCount]).toEqual([3, 2, 0]);
});

test("an unset start value jumps to the goal, and a loop without duration ends", () => {
  const target = { left: Number.NaN };
  Tween.get(target).to({ left: 8 }, 100);
  Tween.get({}, { loop: true }).wait(0);
  ticker.step(50);
  expect(target.left).toBe(8);
  ticker.step(50);
  expect(Tween.runningCount).toBe(0);
});

test("every easing runs from 0 to 1 without a jump", () => {
  for (const [name, ease] of Object.entries(Ease)) {
    const samples = Array.from({ length: 1001 }, (_, index) => ease(index / 1000));
    // Neighbouring samples are a thousandth of the duration apart.
    const steps = samples.slice(1).map((value, index) => Math.abs(value - (samples[index] ?? 0)));
    expect([ease(0), ease(1)], name).toEqual([expect.closeTo(0), expect.closeTo(1)]);
    expect(Math.max(...steps), name).toBeLessThan(0.05);
  }
});
