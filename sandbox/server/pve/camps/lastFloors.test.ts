import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { chapterBossAttr } from "@/battle/formulas/foeAttributes";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { floorPower, templatePower } from "@/pve/modes/floors/rules";
import { foeAtPower, powerForFoe } from "../../social/people/progress";

/**
 * Somebody who plays for an hour and a half a day and leaves nothing out has three millions after two weeks. From then on
 * he gains half a per cent a day or less.
 */
const MONTHS_AWAY = 4_500_000;
const STEEPEST = 1.2;

/** Beside the power that a floor asks for: blows grow with power, so life that lags behind it would make the figure a lie. */
const GUARDS_LIFE = { least: 0.75, most: 1.25 };

const floorsOf = ({ sp2, sp8 }: CampTemp): number => Number(sp8 ?? sp2);
const campsWith = (type: number, column: "sp1" | "sp3", value: number) =>
  campsOfType(type).filter((camp) => Number(camp[column]) === value);

it.each<[name: string, camps: () => CampTemp[], power?: (camp: CampTemp, floor: number) => number]>([
  ["the companion camps", () => campsOfType(CampType.God)],
  ["the god suit's camps", () => campsWith(CampType.Suit, "sp3", 1)],
  ["the Qisha suit's camps", () => campsWith(CampType.Suit, "sp3", 2)],
  ["the Pojun suit's camps", () => campsWith(CampType.Suit, "sp3", 3)],
  ["the star ocean", () => campsOfType(CampType.StarOcean)],
  ["the first boss of time", () => campsWith(CampType.TimeBoss, "sp1", 1)],
  ["a resource camp", () => campsOfType(CampType.InfiniteGold), floorPower],
])("leads %s on for months behind the road's end, and never leaps", async (_name, camps, power = templatePower) => {
  await startTestServer();
  const powers = camps().flatMap((camp) => sequence(floorsOf(camp), 1).map((floor) => power(camp, floor)));
  expect(powers.at(-1)).toBeGreaterThan(MONTHS_AWAY);
  const steps = powers.slice(1).map((next, index) => next / (powers[index] ?? 0));
  expect(Math.min(...steps)).toBeGreaterThan(1);
  expect(Math.max(...steps)).toBeLessThan(STEEPEST);
});

it.each([1_000_000, 2_000_000, 4_000_000, 8_000_000])(
  "sets a match against whoever has a power of %i",
  async (power) => {
    await startTestServer();
    const life = chapterBossAttr(foeAtPower(power)).hp / power;
    expect(life).toBeGreaterThan(GUARDS_LIFE.least);
    expect(life).toBeLessThan(GUARDS_LIFE.most);
    expect(powerForFoe(foeAtPower(power))).toBeCloseTo(power, -1);
  },
);
