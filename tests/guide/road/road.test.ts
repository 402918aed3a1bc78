/*
 * Plays one headless game along the road and checks its difficulty: some boss must beat the
 * player, and the very next fight must be a win in the same chapter with clearly more power. The
 * same game then serves to check which buttons have red dots and how many stand on the bars, first
 * at the end of the road and then after jumps to later chapters. With `SURVEY` set it only prints
 * the fights and returns before any check.
 */
import { HUB_CHAPTER } from "@sandbox/content/guide/daily/hub";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { litButtons, standingButtons, standingLit } from "./litButtons";
import { type Habit, RoadPlayer } from "./RoadPlayer";

/** For tuning: plays on to this chapter, and prints every boss fight. */
const SURVEYED = Number(process.env.SURVEY ?? 0);
/**
 * The cast checks nothing at run time, so the variable has to hold one of the values of `Habit`.
 */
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
  shop: "the free packs of the week and month",
  week_pack: "the day's gift",
  world: "a chapter's chest",
};
/** The same for those that join them by chapters 30 and 60. */
const LATER_CALLS: Record<string, string> = {
  LOTTERY_SKGM: "free draws",
  ROLE_AURA: "a trial of the card",
  chengFo: "the first step of the way",
  dailyHub: "the day's tasks",
  favour_pack_1: "new offers, until they are looked at",
  fire_lamp: "a lamp to light",
  flower: "the day's flowers",
  god_trial: "tasks done",
  jewel_bowl: "the bowl, until it is looked at",
  landgod: "the land god's visit",
  marriage: "the couples' offer, until it is looked at",
  moon_box: "draws at hand",
  moon_box_pre: "the gift of the announcement",
  mountSeaPet: "tasks done",
  pp_lucky_draw: "the day's free turn",
  push_pack: "a pack whose price comes back",
  shura: "the day's challenges",
  ten_day: "a draw at hand",
  theme_week: "the gifts of the week",
  war_band_pass: "tasks done",
  week_enter1: "the week's calendar",
  week_enter2: "the week's draws",
  week_enter3: "the week's contests",
  week_enter4: "the week's gifts",
  week_enter5: "the week's offers",
  xian_package: "the hour's gift",
  zero_pack: "the packs, until they are looked at",
};
/** What stands on a bar itself, be it a button or a group. */
const MOST_STANDING = { top: 9, left: 6 };
/**
 * Counts both bars together, as `standingLit` does, while the limits above are for each bar alone
 * and include buttons without a dot.
 */
const MOST_LIT_LATER = 17;
const SETTLING_MS = 5000;

// A timeout of 0 switches off the test runner's limit, which so long a playthrough would exceed.
it("has a newcomer beaten by chapter 12, and shows him how to win", { timeout: 0 }, async () => {
  const game = await startHeadlessGame();
  const player = new RoadPlayer(game, HABIT);
  // Without a survey this is 13. A survey of 40 plays to 40, but one of 5 still plays to 13.
  const fights = await player.playTo(Math.max(13, SURVEYED));
  if (SURVEYED) {
    console.table(fights);
    return;
  }
  const defeats = fights.filter(({ won }) => !won);
  expect(defeats.length).toBeGreaterThan(0);
  for (const defeat of defeats) {
    // Two defeats in a row fail here, and so does a defeat at the end of the list, since `next` is
    // then undefined.
    const next = fights[fights.indexOf(defeat) + 1];
    expect(next).toMatchObject({ chapter: defeat.chapter, won: true });
    // A player beaten with a power of 1000 must come back with more than 1200.
    expect(next?.power).toBeGreaterThan(1.2 * defeat.power);
  }

  // He has taken nothing beside the road so far, so this is all that calls him.
  expect(litButtons().filter((type) => !(type in CALLS))).toEqual([]);
  expect(standingButtons("top")).toBeLessThanOrEqual(MOST_STANDING.top);
  expect(standingButtons("left")).toBeLessThanOrEqual(MOST_STANDING.left);

  for (const chapter of [HUB_CHAPTER, 30, 60]) {
    // The jumps build on one another in the same game, so the chapters have to rise.
    game.onServer((ann) => ann.runGmCommand(`chapter ${chapter}`));
    await game.play(SETTLING_MS);
    const asked = [TaskType.Day, TaskType.Week].flatMap((type) => App.task.getOpenTasks(type));
    // Collects the reasons instead of counting tasks, so that a failure prints why an open daily
    // or weekly task cannot be entered.
    expect(asked.flatMap((task) => taskEntry(task).reason ?? [])).toEqual([]);
    expect(litButtons().filter((type) => !(type in CALLS || type in LATER_CALLS))).toEqual([]);
    expect(standingLit()).toBeLessThanOrEqual(MOST_LIT_LATER);
  }
});
