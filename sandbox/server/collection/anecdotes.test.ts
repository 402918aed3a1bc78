/*
 * Tests the raising of anecdote cards, first one feeding at a time and then a whole suit in one
 * request. Both start from a fresh server and the cost items of the first two cards, and compare
 * stars, experience, suit grade and leftover items.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AnecdoteMaster, AnecdotePush, AnecdoteRequest } from "@/collection/anecdote/protocol";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { suitsOf } from "./anecdotes";

const start = async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  const items = ann.onServer(() => rowsOf(AnecdoteMaster.Card).map((card) => costOf(card).tid));
  const [first = 0, second = 0] = items;
  return { ann, gm, first, second };
};

it("grows a card by copies of it, and its suit by the cards that are owned", async () => {
  const { ann, gm, first, second } = await start();
  // Four copies cover exactly three stars: one for the first, one for the second and two for the
  // third.
  gm(`give ${first} 4`);
  expect(ann.attempt(AnecdoteRequest.upStar, null, 11)).toContain("switch_locked");
  gm("unlock");
  const before = ann.onServer(powerOf);
  ann.send(AnecdoteRequest.upStar, null, 11);
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  ann.send(AnecdoteRequest.upStar, null, 11);
  // The third star takes two copies.
  expect(ann.send(AnecdoteRequest.upStar, null, 11).last(AnecdotePush.cards)).toMatchObject({ star_11: 2, exp_11: 1 });
  expect(ann.send(AnecdoteRequest.upStar, null, 11).last(AnecdotePush.cards)).toMatchObject({
    star_11: 3,
    exp_11: 0,
    grp_1: 1,
  });
  // All four copies are spent by now, so the next feeding cannot be paid.
  expect(ann.attempt(AnecdoteRequest.upStar, null, 11)).toContain("public015");
  gm(`give ${second} 1`);
  // Owning a second card lifts the suit's grade from 1 to 2.
  expect(ann.send(AnecdoteRequest.upStar, null, 12).last(AnecdotePush.cards)).toMatchObject({ star_12: 1, grp_1: 2 });
});

it("feeds a whole suit at once, and takes no more than its cards can use", async () => {
  const { ann, gm, first, second } = await start();
  gm("unlock");
  gm(`give ${first} 50`);
  gm(`give ${second} 2`);
  ann.send(AnecdoteRequest.autoUp, 0, 1);
  const { stars, left } = ann.onServer((player) => ({
    stars: [11, 12, 13].map((card) => suitsOf(player, "cards").getShanhaiStarGrade(card)),
    left: [first, second].map((tid) => countOf(player, tid)),
  }));
  expect(stars).toEqual([5, 2, 0]);
  // Nine of the 50 copies went into card 11. Its first three stars take 4, so the fourth and fifth
  // took 5 together. Card 12 used both of its copies for two stars.
  expect(left).toEqual([41, 0]);
  // The 41 copies left are of no use to the suit, so a second request finds nothing to feed.
  expect(ann.attempt(AnecdoteRequest.autoUp, 0, 1)).toContain("public015");
});
