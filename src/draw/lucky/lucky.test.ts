/*
 * Checks at which steps runSpeed slows down for three distances, and then plays each run on a real
 * TrundlePlugin, stepping the ticker by hand.
 */
import { expect, it } from "vitest";
import { TrundlePlugin } from "@/core/ui/plugins/TrundlePlugin";
import { ticker } from "@/engine";
import { CELLS, runSpeed } from "./rules";

it.each([
  { from: 5, target: 2, steps: [6, 8, 10, 15] },
  { from: 2, target: 5, steps: [0, 2, 4, 9] },
  { from: 4, target: 4, steps: [-3, -1, 1, 6] },
])("runs from cell $from past a full lap to $target, slower and slower", ({ from, target, steps }) => {
  // From 5 to 2 is 9 cells and a lap of 12, so 21 steps, and the changes fall at 6, 8, 10 and 15.
  const speed = runSpeed([[0, 3]], from, target);
  expect(speed.slice(1).map(([step]) => step)).toEqual(steps);

  const marquee = Object.assign(new TrundlePlugin(), { maxIndex: CELLS });
  marquee.run(from);
  ticker.step(1000);
  const times: number[] = [];
  let done = false;
  marquee
    .on("change", () => times.push(ticker.now))
    .on("complete", () => {
      done = true;
    });
  marquee.speed = speed;
  marquee.run(target, 1);
  // The limit of 600 ticks makes a run that does not complete fail instead of hang.
  for (let tick = 0; tick < 600 && !done; tick++) ticker.step(17);
  expect([marquee.currIndex, done]).toEqual([target, true]);
  const last = times.at(-1) ?? 0;
  expect(last - (times.at(-2) ?? 0)).toBeGreaterThan(300);
  marquee.dispose();
});
