/*
 * Plays thirty days of twenty minutes through `playDays`, with `wanders` and `meets` switched on.
 */
import { it } from "vitest";
import { playDays } from "./stay/playDays";

it("gives a newcomer who wanders about a first month, too", { timeout: 0 }, () =>
  playDays({
    title: "A newcomer's first month: he wanders about",
    days: 30,
    minutesADay: 20,
    wanders: true,
    meets: true,
  }),
);
