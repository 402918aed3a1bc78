/*
 * Pins down the borders of the dial's sectors and the choice of a slot for a newcomer.
 */
import { expect, it } from "vitest";
import { Sector, sectorAt, slotToTake } from "./rules";

it("tells the sectors of the dial apart", () => {
  // The borders lie at half degrees, such as 90.5, so rounding in the sine and cosine cannot tip
  // the whole degrees tested.
  const at = (degrees: number) => sectorAt(Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180));
  const { Camps, Boss, Fight } = Sector;
  expect([0, 90, 91, 198, 199, 339, 340].map(at)).toEqual([Fight, Fight, Boss, Boss, Camps, Camps, Fight]);
});

it("lets a newcomer take an empty slot, or else that of the weakest", () => {
  const [strong, weak, none] = [
    { slot: 1, card: 7, power: 500 },
    { slot: 2, card: 8, power: 300 },
    { slot: 3, card: 0, power: 0 },
  ] as const;
  expect(slotToTake([strong, weak])?.slot).toBe(2);
  expect(slotToTake([strong, weak, none])?.slot).toBe(3);
  expect(slotToTake([])).toBeUndefined();
});
