/*
 * Checks three sets of rules as plain functions, without starting the app: the order of the hub's
 * rows, the schedule of modes and the reading of gift codes.
 */
import { describe, expect, it } from "vitest";
import { parseGiftCode } from "../codes/rules";
import { scheduleRows } from "../schedule/schedule";
import { addQueueRow, QueueType, typeSort } from "./queueRows";

describe("the daily hub", () => {
  it("lists open activities first, either group in the base order, and leaves out unlisted types", () => {
    const UNLISTED = 2;
    for (const type of [QueueType.CrossArena, UNLISTED, QueueType.GuildHunt, QueueType.Wandering, QueueType.ManyBoss]) {
      // Added in an order unlike the expected one, so that a list left unsorted would fail.
      addQueueRow({ type, switchId: type, events: [], status: () => ({ title: "" }), go: () => undefined });
    }
    const rows = typeSort(({ type }) => type !== QueueType.ManyBoss);
    // Type 2 is missing as unlisted, and `ManyBoss`, the only closed one, comes last as 1.
    expect(rows.map(({ type }) => type)).toEqual([9, 5, 12, 1]);
  });

  it("shows today's and tomorrow's modes by time, across the end of the week", () => {
    const SATURDAY = 6;
    const modes = [
      { id: 1, jumpId: 11, openTime: 72_000, weekdays: [0] },
      { id: 2, jumpId: 12, openTime: 0 },
      { id: 3, jumpId: 13, weekdays: [SATURDAY] },
      { id: 4, jumpId: 14, openTime: 36_000, weekdays: [3] },
    ];
    // Left is today, Saturday, and right is tomorrow, day 0. Mode 2 has no weekdays and stands on
    // both sides, mode 4 runs on day 3 and drops out, and mode 3, without a time, goes to the end.
    expect(scheduleRows(modes, SATURDAY)).toEqual([
      { openTime: 0, leftModel: [12], rightModel: [12] },
      { openTime: 72_000, leftModel: [], rightModel: [11] },
      { openTime: undefined, leftModel: [13], rightModel: [] },
    ]);
  });

  it.each(["", "null", "5,20", "7", '{"desc":"x"}'])("finds no gift code in %j", (p8) => {
    // Two of the texts aren't JSON, and reading fields from `null` throws, which is caught as
    // well. The number and the record parse, but have no `value`.
    expect(parseGiftCode(p8)).toBeUndefined();
  });
});
