import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { litButtons, standingButtons } from "./litButtons";
import { type Habit, RoadPlayer } from "./RoadPlayer";

/** For tuning: plays on to this chapter, and prints every boss fight. */
const SURVEYED = Number(process.env.SURVEY ?? 0);
const HABIT = (process.env.HABIT ?? "learning") as Habit;

/** The buttons of the top and left bars that may have a red dot by chapter 13, and what each has for the player. */
const CALLS: Record<string, string> = {
  GIVE_TICKET: "the steps of a pass",
  funny: "the gifts of activities",
  funny_1: "the gifts of the festival",
  game_open_rank: "the gift of the race",
  mini_client_gift: "the client's gift",
  new_server: "goals reached",
  newservergrow: "the day's goals and its gift",
  noviceAward: "the gift of the sect",
  offline: "the idle income",
  one_kill_pack: "a free pack",
  phantom_demon: "tasks done",
  privilege_card: "a trial of the card",
  red_envelopes: "the day's envelope",
  refining: "a furnace that stands empty",
  shop: "the day's free pack and bargain",
  week_pack: "the day's gift",
  world: "a chapter's chest",
};
/** What stands on a bar itself, be it a button or a group. */
const MOST_STANDING = { top: 11, left: 6 };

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

  // He has taken nothing beside the road so far, so this is all that calls him.
  expect(litButtons().filter((type) => !(type in CALLS))).toEqual([]);
  expect(standingButtons("top")).toBeLessThanOrEqual(MOST_STANDING.top);
  expect(standingButtons("left")).toBeLessThanOrEqual(MOST_STANDING.left);
});
