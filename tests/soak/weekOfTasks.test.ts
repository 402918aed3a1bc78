/*
 * Plays seven days of 90 minutes with a newcomer who keeps to his tasks.
 */
import { it } from "vitest";
import { playDays } from "./stay/playDays";

it("leads a newcomer who follows the tasks through his first week", { timeout: 0 }, () =>
  playDays({
    picture: "first-week-tasks",
    title: "A newcomer's first week: he follows the tasks",
    days: 7,
    minutesADay: 90,
  }),
);
