/*
 * Checks the plugins against one shared stage and the engine's ticker. Timed tests move the ticker
 * on by hand, so they need not wait. Touches are fed straight into `stage.touches`, and whatever a
 * test leaves on the stage is disposed after it.
 */
import { afterEach, expect, it, vi } from "vitest";
import { Group, Rect, Stage, ticker } from "@/engine";
import { BaseAlphaPlugin } from "./BaseAlphaPlugin";
import { BaseGesturePlugin } from "./BaseGesturePlugin";
import { BaseMovePlugin } from "./BaseMovePlugin";
import { CScroller } from "./CScroller";
import { MarqueePlugin } from "./MarqueePlugin";
import { BaseItemSelectTween } from "./selectTweens";

const stage = new Stage();
const square = (size = 100) => new Rect().set({ width: size, height: size, touchEnabled: true });

afterEach(() => {
  // Loops over a copy, since disposing a child may change `stage.children` on the way.
  for (const child of [...stage.children]) child.dispose();
});

it("swings its latest target about its place, for as long as that lives", () => {
  const [former, tip] = [square(), square().set({ x: 30, y: 50 })];
  const plugin = new BaseMovePlugin();
  plugin.registerTarget(former);
  plugin.registerTarget(tip, { angle: 270, radius: 5 });
  // By now the plugin has let go of `former`, so this must not stop the swing of `tip`.
  former.dispose();
  const placeAfter = (ms: number) => {
    ticker.step(ms);
    return [Math.round(tip.x), Math.round(tip.y)];
  };
  // Five steps of 100 ms, each a tenth of π, reach a quarter turn, where the sine is 1. The angle
  // 270 % 180 is 90, so the radius of 5 goes wholly into y: 50 + 5.
  expect(placeAfter(500)).toEqual([30, 55]);
  expect(placeAfter(1000)).toEqual([30, 45]);
  tip.dispose();
  expect(ticker.timerCount).toBe(0);
});

it("breathes down to the low alpha and back, again and again", () => {
  const image = square();
  const plugin = new BaseAlphaPlugin();
  plugin.registerTarget(image, { alpha: 0.4 });
  for (const alpha of [0.4, 1, 0.4]) {
    ticker.step(1000);
    expect(image.alpha).toBeCloseTo(alpha);
  }
  plugin.dispose();
  ticker.step(1000);
  expect(image.alpha).toBeCloseTo(0.4);
});

it("pulses a row only when it is the selected one", () => {
  const mainGroup = new Group();
  const row = Object.assign(new Group(), { selected: false, parts: { mainGroup } });
  new BaseItemSelectTween().registerTarget(row);
  const zoomAfterChange = () => {
    row.emit("change");
    ticker.step(200);
    return mainGroup.zoom;
  };
  expect(zoomAfterChange()).toBe(1);
  row.selected = true;
  expect(zoomAfterChange()).toBeCloseTo(1.1);
  ticker.step(200);
  expect(mainGroup.zoom).toBeCloseTo(1);
});

it("follows a drag beyond its target to where it ends, and no other finger", () => {
  const target = stage.addChild(square());
  const plugin = new BaseGesturePlugin(target);
  const heard: unknown[] = [];
  for (const type of ["change", "complete"] as const) {
    plugin.on(type, ({ distX, distY }) => heard.push([type, distX, distY]));
  }
  stage.touches.begin(10, 10, 1);
  // Finger 2 begins and ends during the drag of finger 1, and must leave no trace in `heard`.
  stage.touches.begin(20, 20, 2);
  stage.touches.end(90, 90, 2);
  stage.touches.move(210, 10, 1);
  stage.touches.end(310, 30, 1);
  expect(heard).toEqual([
    ["change", 200, 0],
    ["change", 300, 20],
    ["complete", 300, 20],
  ]);
  expect(plugin.isDown).toBe(false);

  const tapped = vi.fn();
  target.on("tap", tapped);
  // Moving by 4 stays a tap; moving by 50 passes the threshold, so the drag cancels the touch and
  // no second tap comes.
  for (const endX of [14, 60]) {
    stage.touches.begin(10, 10);
    stage.touches.move(endX, 10);
    stage.touches.end(endX, 10);
  }
  expect([tapped.mock.calls.length, heard.at(-1)]).toEqual([1, ["complete", 50, 0]]);
});

// Content of 200 in a height of 100 overflows by 100, so positions run from -100 to 0. Both drags
// cover 240, more than that range allows.
it.each([
  ["down", 290, -100],
  ["up", -190, 0],
])("rests within the negative range after a long drag %s", (_direction, endY, position) => {
  const viewport = new Group();
  viewport.addChild(square(200).set({ width: 100 }));
  const scroller = stage.addChild(new CScroller(viewport).set({ width: 100, height: 100 }));
  ticker.step();
  stage.touches.begin(50, 50);
  for (const y of [(50 + endY) / 2, endY]) {
    stage.touches.move(50, y);
    ticker.step();
  }
  stage.touches.end(50, endY);
  ticker.step(3000);
  expect(scroller.scrollV).toBeCloseTo(position);
});

it.each([0, 3, 7])("stops the marquee on slot %i, once", (target) => {
  const marquee = Object.assign(new MarqueePlugin(), { maxIndex: 8 });
  const completed = vi.fn();
  marquee.on("complete", completed);
  marquee.start(target, 10_000);
  // The run is capped at 3000 ms and can end only after 70% of it, at 2100 ms, so 2000 is too
  // early for any slot.
  ticker.step(2000);
  expect(completed).not.toHaveBeenCalled();
  ticker.step(5000);
  expect([marquee.currIndex, completed.mock.calls.length]).toEqual([target, 1]);
});
