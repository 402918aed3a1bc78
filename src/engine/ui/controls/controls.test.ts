/*
 * Runs buttons, a toggle group, progress bars and a slider through small skins on a stage, with
 * touches injected at stage coordinates and time moved by hand. The `show` helper adds a control
 * and steps the ticker once before the test touches or measures it. Every test gets a new stage,
 * and the click sound is reset because it is static and would outlive the test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import {
  alter,
  Button,
  button,
  type DisplayObject,
  FILL,
  group,
  label,
  ProgressBar,
  rect,
  row,
  Slider,
  Stage,
  skin,
  ToggleButtonGroup,
  ticker,
  toggleButton,
} from "@/engine";

const buttonSkin = skin("Button", () => {
  const face = rect({ ...FILL, fillColor: 0 });
  const labelDisplay = label();
  return {
    root: group({ width: 100, height: 40 }, face, labelDisplay),
    parts: { face, labelDisplay },
    states: { selected: [alter(face, { fillColor: 1 })], down: [alter(face, { fillColor: 2 })] },
  };
});

let stage: Stage;

function show<T extends DisplayObject>(object: T): T {
  stage.addChild(object);
  ticker.step();
  return object;
}

beforeEach(() => {
  stage = new Stage();
});

afterEach(() => {
  Button.clickSound = undefined;
  stage.dispose();
});

describe("a button", () => {
  it("looks pressed without moving its neighbours or losing a tap at its very edge", () => {
    const [first, second] = [button({ skin: buttonSkin, label: "好" }), button({ skin: buttonSkin })];
    const tapped = vi.fn();
    show(row(first.on("tap", tapped), second));
    stage.touches.begin(1, 1);
    ticker.step();
    const { face } = first.parts;
    // Pressed at a scale of 0.94, the 100 wide face is inset by 100 * 0.06 / 2 = 3. The touch at 1
    // lies outside the shrunken face and must still count.
    expect([face.fillColor, face.getStageBounds().x, second.x]).toEqual([2, expect.closeTo(3), 100]);
    stage.touches.end(1, 1);
    expect([face.fillColor, face.getStageBounds().x, tapped.mock.calls.length]).toEqual([0, 0, 1]);

    stage.touches.begin(1, 1);
    // Lifting the finger off the button ends the press without a tap, so the count stays at 1.
    stage.touches.end(300, 300);
    expect([first.pressed, tapped.mock.calls.length]).toEqual([false, 1]);
  });

  it("acts and sounds on the tap alone, and does neither while disabled", () => {
    const toggle = show(toggleButton({ skin: buttonSkin }));
    const heard: unknown[] = [];
    Button.clickSound = () => heard.push("click");
    // Hears `true` because the button's own tap listener has a higher priority and has already
    // switched it.
    toggle.on("tap", () => heard.push(toggle.selected));
    // Stopping `touchBegin` at the stage keeps the button from ever looking pressed; the tap must
    // work without it.
    stage.on("touchBegin", (touch) => touch.stopPropagation(), undefined, { capture: true });
    stage.touches.tap(50, 20);
    expect(heard).toEqual(["click", true]);

    toggle.enabled = false;
    stage.on("tap", () => heard.push("fell through"));
    stage.touches.tap(50, 20);
    toggle.dispatchTap();
    // Still the two entries from before: neither the touch nor the direct dispatch got through,
    // and the stage heard no tap either. The one filter is the grey on the skin's root.
    expect([heard.length, toggle.selected, toggle.parts.face.parent?.filters.length]).toEqual([2, true, 1]);
  });

  it("keeps its label and icon across skins, shown or not", () => {
    const plain = button({ skin: buttonSkin, label: "好" });
    plain.icon = "red_png";
    plain.skin = { ...buttonSkin };
    // The label is written again into the new skin's parts, while the icon, for which this skin
    // has no part, is answered from the button's own field.
    expect([plain.parts.labelDisplay.text, plain.icon]).toEqual(["好", "red_png"]);
  });
});

it("a toggle group selects one button, unless a listener refuses", () => {
  const tabs = new ToggleButtonGroup([0, 1, 2].map(() => toggleButton({ skin: buttonSkin })));
  show(row(...tabs.buttons));
  const changes: number[] = [];
  tabs.on("change", () => changes.push(tabs.selectedIndex));
  tabs.on("changing", (event) => tabs.currSelectedButton === tabs.getButtonByIndex(2) && event.preventDefault());
  tabs.selectedIndex = 0;
  // The first tap selects index 1, the second hits the button already selected and does nothing,
  // and the third is refused. During `changing` the group already answers with the candidate,
  // which is how the listener recognises index 2.
  for (const x of [150, 150, 250]) stage.touches.tap(x, 20);
  expect(changes).toEqual([0, 1]);
  expect([tabs.selectedIndex, ...tabs.buttons.map((tab) => tab.parts.face.fillColor)]).toEqual([1, 0, 1, 0]);
});

it("a progress bar fills by its value, whatever the order of setting, and can slide there", () => {
  const barSkin = skin("Bar", () => {
    const parts = { thumb: rect({ left: 0, height: 10 }), labelDisplay: label() };
    return { root: group({ width: 200, height: 10 }, parts.thumb, parts.labelDisplay), parts };
  });
  const bar = show(new ProgressBar(barSkin));
  const { thumb, labelDisplay } = bar.parts;
  // While the maximum is still 100, the value reads as 100; raising the limit brings back the 300
  // that was asked for, and 300/400 of 200 pixels is 150.
  bar.set({ value: 300, maximum: 400 });
  expect([thumb.width, labelDisplay.text]).toEqual([150, "300/400"]);

  bar.set({ slideDuration: 200, value: 999 });
  ticker.step(100);
  // 999 is held to 400, so the fill slides from 0.75 to 1 and is at 0.875 halfway, or 175 pixels.
  expect(thumb.width).toBeCloseTo(175);
  ticker.step(100);
  expect(thumb.width).toBe(200);
  // An empty range has a ratio of 0 instead of dividing by zero.
  expect(bar.set({ slideDuration: 0, maximum: 0 }).parts.thumb.width).toBe(0);
});

it("what a bar has lost stays behind it for the length of the slide", () => {
  const barSkin = skin("Bar", () => {
    const parts = { thumb: rect({ left: 0, height: 10 }), trail: rect({ left: 0, height: 10 }) };
    return { root: group({ width: 200, height: 10 }, parts.trail, parts.thumb), parts };
  });
  const bar = show(new ProgressBar(barSkin)).set({ maximum: 100, value: 100, slideDuration: 200 });
  const widths = () => [bar.parts.thumb.width, bar.parts.trail.width].map(Math.round);
  ticker.step(200);
  bar.value = 40;
  ticker.step(100);
  // The thumb drops to 40% at once, while the trail is halfway from 100% to 40%, at 70% of 200
  // pixels.
  expect(widths()).toEqual([80, 140]);
  ticker.step(100);
  expect(widths()).toEqual([80, 80]);
  bar.value = 100;
  ticker.step(100);
  // On a gain the thumb takes the smaller ratio, the sliding one, so both grow together.
  expect(widths()).toEqual([140, 140]);
});

it("a slider follows the finger beyond its own area, in steps", () => {
  const sliderSkin = skin("Slider", () => {
    const parts = { track: rect(FILL), thumb: rect({ width: 20, height: 20 }) };
    return { root: group({ width: 120, height: 20 }, parts.track, parts.thumb), parts };
  });
  const slider = show(new Slider(sliderSkin).set({ maximum: 1, snapInterval: 0.1 }));
  const values: number[] = [];
  slider.on("change", () => values.push(slider.value));
  stage.touches.begin(41, 10);
  for (const x of [42, 500, 80]) stage.touches.move(x, 300);
  stage.touches.end(80, 300);
  ticker.step();
  // The thumb's middle travels from 10 to 110, so 41 gives 0.31 and snaps to 0.3. At 42 the value
  // is the same and nothing is emitted, 500 gives the maximum, and 80 gives 0.7.
  expect([values, slider.parts.thumb.x]).toEqual([[0.3, 1, 0.7], 70]);
});
