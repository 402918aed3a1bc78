/*
 * Plays thirty days of ten minutes each through `playDays`, with Vitest's time limit switched off.
 */
import { it } from "vitest";
import { playDays } from "./stay/playDays";

it("has something every day for one who comes for ten minutes", { timeout: 0 }, () =>
  playDays({
    picture: "first-month-minutes",
    title: "A newcomer's first month: he comes for ten minutes a day",
    days: 30,
    minutesADay: 10,
  }),
);
