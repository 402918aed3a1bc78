/*
 * Draws tens on the harmony floors until the server reports the end, and compares the grand prizes
 * won with the floor after each ten.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { HARMONY_LUCK, HARMONY_TICKET } from "@/draw/harmony/protocol";
import { floorOdds, floorsOf } from "@/draw/shared/floors";
import { CostKind, DrawRequest } from "@/draw/shared/protocol";
import { DarkShadowPush } from "@/pve/darkShadow/protocol";

it("gives each grand prize of a floor once and in time, goes up the floors, and ends behind the last", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.gm("unlock");
  ann.gm(`give ${HARMONY_TICKET} 2000`);
  const prizes = floorsOf(HARMONY_LUCK).flatMap(({ grand }) => grand).length;
  const drawTen = () => ann.attempt(DrawRequest.draw, HARMONY_LUCK, 1, CostKind.First, 10);
  const won: string[] = [];
  let draws = 0;
  for (; !ann.last(DarkShadowPush.harmonyDraw)?.hm_max; draws += 10) {
    expect(drawTen()).toBeUndefined();
    const { floor = 0, bigcount = 0, ...flags } = ann.last(DarkShadowPush.harmonyDraw) ?? {};
    // The push lists what was won so far, so the list is replaced and not added to.
    won.splice(0, won.length, ...Object.keys(flags).filter((key) => key.startsWith("hmluckbig_")));
    // A floor holds four grand prizes. On floor 2 with 3 left, 8 - 3 = 5 must have been won.
    expect(won).toHaveLength(4 * floor - bigcount);
  }
  expect(won).toHaveLength(prizes);
  // At worst each grand prize takes its full guarantee; the 10 allows for counting in tens.
  expect(draws).toBeLessThan(prizes * floorOdds(HARMONY_LUCK).guarantee + 10);
  expect(drawTen()).toBeUndefined();
});
