/*
 * Checks the band's draws through a test server: how the sets of great prizes follow one another,
 * and what a new season resets. Both tests start from `arrive`, which gives a player a band and a
 * way to draw ten times.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { CostKind, DrawRequest } from "@/draw/shared/protocol";
import { BAND_LUCK, BAND_TOKEN } from "@/warband/draw/protocol";
import { CERTAIN_AFTER, prizesOfSet, setCount } from "@/warband/draw/rules";
import { BandPush } from "@/warband/model/protocol";
import { seasonDays } from "@/warband/model/rules";
import { give } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { createBand } from "./bands";
import { settle } from "./membership";

async function arrive() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => {
    updateProfile(player, { chapter: 40 });
    settle(createBand(player.world, "新队", player), player);
  });
  // Hands out tokens before each round, so that a long run of draws doesn't end for want of them.
  const drawTen = () => {
    ann.onServer((player) => give(player, [{ tid: BAND_TOKEN, count: 100 }], GoodsReason.Quiet));
    return ann.send(DrawRequest.draw, BAND_LUCK, 1, CostKind.First, 10).last(BandPush.draw);
  };
  return { server, ann, drawTen };
}

it("wins each great prize once before the next set comes, and the last set again and again", async () => {
  const { drawTen } = await arrive();
  const prizes = prizesOfSet(1).length;
  // A great prize takes at most CERTAIN_AFTER draws, and a round makes ten. With 4 prizes, 3 sets
  // and certainty after 50, that is 4 * 4 * 50 / 10 = 80 rounds. The one set more than there are
  // lets the last set begin again. It is assumed that all sets are as large as the first.
  const enough = (prizes * (setCount() + 1) * CERTAIN_AFTER) / 10;
  let index = 1;
  for (let draws = 0; draws < enough; draws++) {
    const vault = drawTen();
    const shown = vault?.index ?? 0;
    // A set that is full makes way at once, so the set on show is never complete, not even the
    // last one, which is cleared instead.
    expect(vault?.got?.[shown]?.length ?? 0).toBeLessThan(prizes);
    // When the set on show changes, the one before it must have been won completely.
    if (shown !== index) expect(vault?.got?.[index]).toHaveLength(prizes);
    index = shown;
  }
  expect(index).toBe(setCount());
});

it("shows the first set again in a new season, but keeps the way to a certain prize", async () => {
  const { server, ann, drawTen } = await arrive();
  const last = drawTen()?.last ?? 0;
  // A value below CERTAIN_AFTER shows that some misses are being carried. Without them, the
  // comparison after the season would prove nothing.
  expect(last).toBeLessThan(CERTAIN_AFTER);
  ann.logout();
  server.advance(seasonDays() * DAY);
  // The set and the winnings start afresh, but `last` must be the very number from before.
  expect(server.login("ann").last(BandPush.draw)).toEqual({ index: 1, got: {}, last });
});
