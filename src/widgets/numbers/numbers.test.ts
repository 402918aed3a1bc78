/*
 * Tests the number widgets in an app started with bare layers and this folder's feature. Blank
 * textures of known widths stand in for the glyphs, so a layout can be checked as a sum, and
 * `ticker.step` moves time by exact amounts for tweens and countdowns.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GObj } from "@/core/pools/GObj";
import { resources, Texture, TICK_MS, ticker } from "@/engine";
import { FightView } from "./FightView";
import { FightViewRollingPlugin } from "./FightViewRollingPlugin";
import numbersFeature from "./feature";
import { generalStarView } from "./GeneralStarView";
import { NumberAddUtil } from "./NumberAddUtil";
import { NumViewCritAction } from "./NumViewCritAction";
import { PowerAlign } from "./PowerView";
import { RecommendCapView } from "./RecommendCapView";
import { TimerLab } from "./TimerLab";

const app = await startTestApp(bareLayers, numbersFeature);

/**
 * A glyph whose character is not listed here has no texture, which is how a font lacks it. A
 * source that is no glyph gets a width of 10.
 */
const GLYPH_WIDTHS: Record<string, number> = { 1: 20, 2: 22, w: 30 };
vi.spyOn(resources, "has").mockReturnValue(true);
vi.spyOn(resources, "getTexture").mockImplementation((source) => {
  const character = /char_\d+_(.)_png/.exec(source)?.[1];
  const width = character ? GLYPH_WIDTHS[character] : 10;
  return width ? Texture.blank(width, 30) : undefined;
});

it("lays out the glyphs that a font has, and reuses the view's bitmaps", () => {
  const view = App.bitmapNum.getView(4, "12a万", -1);
  const bitmaps = [...view.children];
  const size = () => [view.width, view.height];
  // The "a" has no glyph and is left out, while "万" is drawn as "w": 20 + 22 + 30, less 1 for each
  // of the two gaps.
  expect(size()).toEqual([70, 30]);
  // At spacing 2 this measures 22 + 2 + 20 = 44.
  App.bitmapNum.getView(4, 21, 2, view);
  App.bitmapNum.getView(4, "", 0, view);
  expect([size(), view.getBounds().width]).toEqual([[44, 30], 44]);
  view.verival = true;
  // Stacked, the two glyphs are as wide as the wider one, and 30 + 2 + 30 high.
  expect(size()).toEqual([22, 62]);
  expect(view.children.every((bitmap, index) => bitmap === bitmaps[index])).toBe(true);
});

it.each([
  [0, 100, 80],
  [0, 30, 0],
  [45, 0, 0],
])("rolls a label from %i to %i without passing the target", (from, to, lastStep) => {
  const shown: number[] = [];
  const callFunc = vi.fn();
  const roll = new NumberAddUtil();
  // `push` returns the new length, so the label's text is a mere count; what matters is the record
  // in `shown`.
  const displayFunc = (value: number) => String(shown.push(value));
  roll.regiestUtil({ target: { text: "" }, preNum: from, displayFunc, callFunc });
  roll.targetNum = to;
  ticker.step(60 * TICK_MS);
  // The last step stops short of the target or on it, and the exact target follows. From 45 to 0
  // both are 0.
  expect(shown.slice(-2)).toEqual([lastStep, to]);
  expect(Math.min(...shown)).toBeGreaterThanOrEqual(0);
  expect(callFunc).toHaveBeenCalledOnce();
});

it("keeps a power given before the view shows, centres it, and rolls it to the exact value", () => {
  const view = new FightView();
  view.update(11_222);
  // `setAlign` does not redraw; the centring comes with the draw in `initData`.
  view.setAlign(PowerAlign.Centre);
  App.layer.uiLayer.addChild(view);
  expect([view.parts.bgImg.x, view.offsetX]).toEqual([14, 234]);

  new FightViewRollingPlugin().play(view, 2000, 1000);
  ticker.step(250);
  // A quarter of the second takes a quarter of the way from 2000 to 1000. The precision of -1
  // allows a difference below 5.
  expect(view.fightCap).toBeCloseTo(1750, -1);
  ticker.step(750);
  expect(view.fightCap).toBe(1000);
  view.dispose();
});

// Below 100,000 the value stays in full, and 12.3456 is floored to 12. Only the third case, 1.5,
// keeps a decimal, with "d" as its point.
it.each([
  [99_999, "99999"],
  [123_456, "12w"],
  [150_000_000, "1d5y"],
  [25_000_000_000, "250y"],
])("spells a recommended power of %i as %s", (value, spelt) => {
  expect(new RecommendCapView().formatNumber(value)).toBe(spelt);
});

// Five stars fill a row, and further ones start over in the next picture: 7 is 5 + 2, so two of
// "b". 23 is 20 + 3, beyond the three pictures, and stays with the last.
it.each([
  [0, "....."],
  [7, "bb..."],
  [10, "bbbbb"],
  [23, "ccc.."],
])("shows %i stars as %s", (currStar, pictures) => {
  const view = generalStarView({ open_star_key: ["a", "b", "c"], close_star_key: ".", maxStar: 5, currStar });
  expect(view.children.map((star) => Reflect.get(star, "source")).join("")).toBe(pictures);
});

it("pops a number that ends 80 pixels higher after 71 ticks", () => {
  const action = GObj.create(NumViewCritAction).set({ y: 300 });
  action.start("12", 4);
  ticker.step(5 * TICK_MS);
  expect(action.scaleX).toBeCloseTo(3);
  // The tweens take 5 + 5 + 40 + 20 = 70 ticks; the wait of one more puts off the disposal to the
  // 71st.
  ticker.step(65 * TICK_MS);
  expect([action.y, action.alpha, action.disposed]).toEqual([220, 0, false]);
  ticker.step();
  expect(action.disposed).toBe(true);
});

it("announces the end of a countdown once", () => {
  ticker.pause();
  const announced = app.record(GEvent.TIMES_UP);
  new TimerLab().endTime = App.clock.serverSecond + 3;
  ticker.step(2000);
  expect(announced).toHaveLength(0);
  // Eight seconds go well past the end, so a listener still attached would have announced again.
  ticker.step(6000);
  expect(announced).toHaveLength(1);
});
