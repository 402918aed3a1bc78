import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { type Habit, RoadPlayer } from "./RoadPlayer";

/** For tuning: plays on to this chapter, and prints every boss fight. */
const SURVEYED = Number(process.env.SURVEY ?? 0);
const HABIT = (process.env.HABIT ?? "learning") as Habit;

it("has a newcomer beaten by chapter 12, and shows him how to win", { timeout: 0 }, async () => {
  const player = new RoadPlayer(await startHeadlessGame(), HABIT);
  const fights = await player.playTo(Math.max(13, SURVEYED));
  if (SURVEYED) {
    console.table(fights);
    return;
  }
  const defeats = fights.filter(({ won }) => !won);
  expect(defeats.length).toBeGreaterThan(0);
  for (const defeat of defeats) {
    const next = fights[fights.indexOf(defeat) + 1];
    expect(next).toMatchObject({ chapter: defeat.chapter, won: true });
    expect(next?.power).toBeGreaterThan(1.2 * defeat.power);
  }
});
