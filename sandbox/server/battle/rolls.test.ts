/*
 * Checks the list of rolls that a login sends.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { RandomPush } from "@/battle/formulas/protocol";

it("a login brings shuffled rolls that cover the whole range evenly", async () => {
  const { p = [], bl = 0 } = (await startTestServer()).login("somebody").last(RandomPush.rolls) ?? {};
  const sorted = p.toSorted((a, b) => a - b);
  expect(p).toHaveLength(bl);
  expect(p).not.toEqual(sorted);
  // Each value falls in its own step of 1000 / 101, about 9.9, so none strays by 11.
  expect(sorted.filter((roll, index) => Math.abs(roll - (1000 * index) / bl) > 11)).toEqual([]);
});
