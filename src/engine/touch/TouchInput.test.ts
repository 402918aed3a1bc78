/*
 * Drives a stage's `TouchInput` with stage coordinates and compares what the display tree hears or
 * reports. Each test builds its own scene, so presses, hovered objects and late spots do not carry
 * over, but the `ticker` is shared and its time runs on. Lateness ends only as a test steps that
 * clock.
 */
import { expect, test } from "vitest";
import { Container } from "../display/Container";
import { Rectangle } from "../display/Rectangle";
import { Shape } from "../display/Shape";
import { Stage } from "../display/Stage";
import { ticker } from "../time/ticker";
import type { TouchType } from "./PointerTouch";

const disc = () => new Shape().circle(50, 50, 50).fill(0, 0);

/** A panel at (100, 100) holding a round button 100 across. */
function createScene(...watched: TouchType[]) {
  const stage = new Stage().set({ name: "stage" });
  const panel = stage.addChild(new Container()).set({ name: "panel", x: 100, y: 100, touchEnabled: true });
  const button = panel.addChild(disc()).set({ name: "button", touchEnabled: true });
  const heard: string[] = [];
  // Notes type and finger, as in `tap#1`; a call that names no finger counts as 0.
  for (const type of watched) button.on(type, (touch) => heard.push(`${type}#${touch.touchId}`));
  return { stage, panel, button, heard, touches: stage.touches };
}

type Scene = ReturnType<typeof createScene>;

// The point tested, (150, 150), is the centre of the button. With the button moved to (45, 45) it
// becomes (5, 5) there, about 64 from the disc's centre and so outside its radius of 50, but
// inside a 9 by 9 hit area.
test.each<[string, (scene: Scene) => unknown, string]>([
  ["a transparent fill", () => {}, "button"],
  ["the corner beside the figure", ({ button }) => button.set({ x: 45, y: 45 }), "stage"],
  ["a hit area", ({ button }) => button.set({ x: 45, y: 45, hitArea: new Rectangle(0, 0, 9, 9) }), "button"],
  ["an untouchable child", ({ button }) => button.set({ touchEnabled: false }), "panel"],
  ["touchChildren off", ({ panel }) => panel.set({ touchChildren: false }), "panel"],
  ["an untouchable parent", ({ panel }) => panel.set({ touchEnabled: false }), "button"],
  ["a hidden parent", ({ panel }) => panel.set({ visible: false }), "stage"],
  ["an untouchable cover", ({ panel }) => panel.addChild(disc()), "button"],
  ["a touchable cover", ({ panel }) => panel.addChild(disc()).set({ name: "cover", touchEnabled: true }), "cover"],
  ["a clip", ({ panel }) => panel.set({ scrollRect: new Rectangle(0, 0, 40, 100) }), "stage"],
  ["a mask over the point", ({ button }) => button.set({ mask: disc() }), "button"],
  ["a mask elsewhere", ({ button, stage }) => button.set({ mask: stage.addChild(disc()) }), "stage"],
  ["no size", ({ panel }) => panel.set({ scaleX: 0 }), "stage"],
])("hit test with %s", (_, arrange, expected) => {
  const scene = createScene();
  arrange(scene);
  expect(scene.stage.touchTargetAt(150, 150).name).toBe(expected);
});

test("a touch is captured downwards and bubbles upwards until it is stopped", () => {
  const { stage, panel, button, heard, touches } = createScene();
  panel.on("tap", (touch) => touch.stopPropagation());
  for (const object of [stage, panel, button]) {
    object.on("tap", (touch) => heard.push(`up ${touch.currentTarget.name} ${touch.localX}`));
    object.on("tap", () => heard.push(`down ${object.name}`), undefined, { capture: true });
  }
  touches.tap(140, 150);
  // The panel reports 40 too, since `localX` is measured in the target, not in the current object.
  // Its second listener still runs after the stop; the stage's does not.
  expect(heard).toEqual(["down stage", "down panel", "down button", "up button 40", "up panel 40"]);
});

test("a tap arrives although its begin and end were stopped in capture", () => {
  const { stage, heard, touches } = createScene("touchBegin", "touchEnd", "tap");
  for (const type of ["touchBegin", "touchEnd"] as const) {
    // This keeps both events from the button, but the tap is an event of its own, sent to the
    // object stored with the press.
    stage.on(type, (touch) => touch.stopImmediatePropagation(), undefined, { capture: true });
  }
  touches.tap(150, 150);
  expect(heard).toEqual(["tap#0"]);
});

test("each finger ends in its own way: tap, release outside or cancel", () => {
  const { heard, touches } = createScene("tap", "releaseOutside", "touchCancel");
  for (const finger of [1, 2, 3, 4]) touches.begin(150, 150, finger);
  touches.end(10, 10, 2);
  touches.cancel(3);
  touches.abort(4);
  // Fingers 2 and 4 have no press left and finger 3 has a cancelled one, so only finger 1 taps.
  for (const finger of [1, 2, 3, 4]) touches.end(150, 150, finger);
  expect(heard).toEqual(["releaseOutside#2", "touchCancel#3", "touchCancel#4", "tap#1"]);
});

test("a finger comes too late for a view that has gone: where it was tapped away, or anywhere, and where it was to be closed", () => {
  const { touches } = createScene();
  const late = () => [150, 195].filter((x) => touches.isLate(x, 150));
  touches.tap(145, 160);
  touches.viewGone();
  // The tap was just now, so lateness holds within 40 of it: 150 is about 11 away, 195 about 51.
  expect(late()).toEqual([150]);
  ticker.step(2000);
  expect(late()).toEqual([]);
  touches.viewGone();
  // After 2000 ms of rest the view went by itself, so every spot is late, for 18 ticks or 300 ms.
  expect(late()).toEqual([150, 195]);
  ticker.step(300);
  expect(late()).toEqual([]);

  touches.viewGone({ stageX: 200, stageY: 150 });
  ticker.step(1400);
  // The 18 ticks for all spots are over, but those near the close button last 90, or 1500 ms.
  expect(late()).toEqual([195]);
  ticker.step(100);
  expect(late()).toEqual([]);
});

test("the mouse points at what answers a tap, unless that fills the screen", () => {
  const { stage, button, touches } = createScene("tap");
  const ground = stage.addChildAt(new Shape().rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0), 0);
  ground.on("tap", () => {});
  const pointsAt = (x: number) => {
    touches.hover(x, 150);
    // The getter reads the path stored by the last `hover`, so it needs a fresh one after each
    // change.
    return touches.isOverControl;
  };
  expect([pointsAt(150), pointsAt(300)]).toEqual([true, false]);
  button.removeAllListeners();
  expect(pointsAt(150)).toBe(false);
});

test("hover is told once on entering and once on leaving", () => {
  const { heard, touches } = createScene("hoverIn", "hoverOut");
  // The button spans 100 to 200, so the mouse enters at 140 and leaves at 300; the other moves
  // cross no edge.
  for (const x of [10, 140, 150, 300, 310]) touches.hover(x, 150);
  expect(heard).toEqual(["hoverIn#0", "hoverOut#0"]);
});
