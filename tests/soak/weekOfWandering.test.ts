/*
 * Plays seven days of 90 minutes with wanders set, and draws them under their own picture.
 */
import { it } from "vitest";
import { playDays } from "./stay/playDays";

it("gives a newcomer who wanders about a first week, too", { timeout: 0 }, () =>
  playDays({
    picture: "first-week-wandering",
    title: "A newcomer's first week: he wanders about",
    days: 7,
    minutesADay: 90,
    wanders: true,
  }),
);
