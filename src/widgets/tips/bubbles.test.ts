/*
 * Drives the bubbles on a stage by stepping the ticker by hand, so fades and waits pass without
 * real time. The steps are chosen around the 300 ms bubble fade and the 200 ms hide tween.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { Stage, ticker } from "@/engine";
import { ShortTipsShow } from "./ShortTipsShow";
import { TipsShowView5 } from "./TipsShowView";

await startTestApp();

it("calls back after fading in and after hiding, and can be seen when it is shown again", () => {
  const bubble = new Stage().addChild(new TipsShowView5());
  const callBack = vi.fn();
  bubble.show("甲", callBack);
  ticker.step(400);
  expect(callBack).toHaveBeenCalledOnce();

  bubble.hide();
  ticker.step(250);
  expect([bubble.visible, callBack.mock.calls.length]).toEqual([false, 2]);

  // Hiding left the bubble's own alpha at 0, so showing must restore it as well as replay the fade
  // of the content.
  bubble.show("乙");
  ticker.step(400);
  expect([bubble.visible, bubble.alpha, bubble.parts.contentGroup.alpha]).toEqual([true, 1, 1]);
});

// By default the bubble is 95 high and short words push the content down by 95 - 60 = 35; at 60
// the offset is 0.
it.each([undefined, 60])("has room for its words at a height of %s", (height) => {
  const bubble = new Stage().addChild(new TipsShowView5());
  if (height) bubble.height = height;
  bubble.show("甲");
  ticker.step(50);
  expect(bubble.parts.contentGroup.height).toBe(60);
});

// Both fades count towards the time: 2000 waits 1400 between them, while 500 waits 0 and still
// needs 300 + 300.
it.each([
  [2000, 2000],
  [500, 600],
])("a short tip shown for %d ms is gone after %d", (time, lasts) => {
  const tip = new Stage().addChild(new ShortTipsShow());
  tip.show("甲", time);
  ticker.step(lasts - 50);
  expect(tip.visible).toBe(true);
  ticker.step(120);
  expect(tip.visible).toBe(false);
});

it("a short tip goes at once when a source link is followed", () => {
  const tip = new Stage().addChild(new ShortTipsShow());
  tip.show("甲");
  DispatcherManager.dispatch("CLOSE_TIPSPP");
  expect(tip.visible).toBe(false);
});
