/*
 * Checks at which values a bar stops while HpLowerAction runs it down. run drives the action tick
 * by tick on a plain object that records what is written to curr_hp, and expects the trail to end
 * at the target, or at 0 for a negative one.
 */
import { expect, test } from "vitest";
import { HpLowerAction } from "./HpLowerAction";

/** The places to which the bar jumps on its way. */
function run(from: number, to: number, stage_hp: number, color_count: number): number[] {
  const stops: number[] = [];
  const bar = {
    stage_hp,
    color_count,
    trail_hp: from,
    // A setter is enough, because the action writes this value without reading it back.
    set curr_hp(hp: number) {
      stops.push(hp);
    },
  };
  const action = new HpLowerAction().init(to);
  action.start(bar, from);
  // The limit turns an action that never finishes into a failed expectation instead of an endless
  // loop.
  for (let tick = 0; tick < 1000 && !action.finish; tick++) action.update();
  expect(action.finish).toBe(true);
  expect(bar.trail_hp).toBe(Math.max(0, to));
  return stops;
}

// From 950 to 150 in layers of 200, four boundaries are crossed. With 2 colours, (ceil(4 / 2) - 1)
// * 2 = 2 layers are skipped, so the first stop is 400 instead of 800.
test.each([
  ["within a layer", 950, 900, 200, 5, [900]],
  ["through every layer in turn", 950, 150, 200, 5, [800, 600, 400, 200, 150]],
  ["past a whole cycle of colours", 950, 150, 200, 2, [400, 200, 150]],
  ["no further than 0", 250, -40, 200, 5, [200, 0]],
  ["to just under a boundary that is no whole number", 400, 333, 333.5, 5, [333.5, 333]],
  ["up at once when the boss heals", 300, 700, 200, 5, [700]],
  ["nowhere without a change", 300, 300, 200, 5, []],
])("the bar runs %s", (_, from, to, layer, colors, stops) => {
  expect(run(from, to, layer, colors)).toEqual(stops);
});
