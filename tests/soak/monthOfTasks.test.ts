/*
 * Plays thirty days of twenty minutes each through `playDays`, without a time limit.
 */
import { it } from "vitest";
import { playDays } from "./stay/playDays";

it("leads a newcomer who follows the tasks through his first month", { timeout: 0 }, () =>
  playDays({
    title: "A newcomer's first month: he follows the tasks",
    days: 30,
    minutesADay: 20,
  }),
);
