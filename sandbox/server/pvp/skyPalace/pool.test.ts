/*
 * Tests the guild's jade pool: pouring, claiming, what is mailed at the end of a week or on
 * leaving, and the gauge. The server tests play through clients and the server's clock, and read
 * the outcome from pushes. What is checked most is the split between the water, which all share,
 * and the score and claim marks, which are each player's own.
 */
import { PALACE_CHAPTER } from "@sandbox/content/pvp/skyPalace/chapters";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { PoolOp, PoolPush, PoolRequest } from "@/pvp/skyPalace/pool/protocol";
import { poolGauge, WATER } from "@/pvp/skyPalace/pool/rules";
import { MailPush } from "@/social/mail/protocol";
import { give } from "../../core/goods/inventory";
import { createGuild } from "../../guild/guilds";
import { admit, settle } from "../../guild/membership";

/**
 * Ann founds the guild and bob joins it, but only ann gets water, so whatever bob can claim comes
 * from the shared pool.
 */
async function startPool(waters: number) {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.onServer((player) => player.runGmCommand("unlock"));
  ann.onServer((player) => {
    const guild = createGuild(player.world, "云岫", player);
    settle(guild, player);
    admit(guild, player.world.player(bob.id));
    give(player, [{ tid: WATER, count: waters }], GoodsReason.Quiet);
  });
  return { server, ann, bob };
}

const poolOf = (client: TestClient) => client.last(PoolPush.pool);
/**
 * Gives undefined when the claim succeeds, and the message when it is refused.
 */
const claim = (client: TestClient, op: number, number: number) => client.attempt(GuildRequest.operate, op, number);

it("fills one pool for all, and pays each stage once to everybody and each step to whoever has poured enough", async () => {
  const { ann, bob } = await startPool(81);
  for (let count = 0; count < 80; count++) ann.send(PoolRequest.pour);
  // Each of the 80 pours is worth 10 points, for the pool as for her own score.
  expect(poolOf(ann)).toMatchObject({ water: 800, score: 800 });
  // Bob's latest push is the broadcast, which carries the water alone; no score of his may appear
  // in it.
  expect(poolOf(bob)).toEqual({ water: 800 });
  expect(claim(bob, PoolOp.ClaimStep, 1)).toContain("nothing");
  expect(claim(bob, PoolOp.ClaimStage, 1)).toContain("nothing");
  // Stage 0 stands for all the stages that are due, and bob is paid though he has poured nothing.
  expect(claim(bob, PoolOp.ClaimStage, 0)).toBeUndefined();
  expect(claim(bob, PoolOp.ClaimStage, 2)).toContain("nothing");
  expect(claim(ann, PoolOp.ClaimStep, 2)).toBeUndefined();
  // Step n is marked by bit n - 1, so step 2 alone gives 1 << 1 = 2. Ann has claimed no stage, and
  // bob's claim leaves her wsb at 0.
  expect(poolOf(ann)).toMatchObject({ wsb: 0, ssb: 2 });
});

it("mails what a leaver or a week has left unclaimed, and begins the next with an empty pool", async () => {
  const { server, ann, bob } = await startPool(80);
  for (let count = 0; count < 80; count++) ann.send(PoolRequest.pour);
  // Leaving settles the stages that are due and marks them as taken. The marks stay for the rest
  // of the week, so they are not paid again in another guild.
  expect(bob.send(GuildRequest.leave).last(PoolPush.pool)?.wsb).toBeGreaterThan(0);
  // Seven days reach the next week from whatever weekday the server starts on.
  server.advance(7 * DAY);
  expect(ann.pushes(PoolPush.pool)).toContainEqual(expect.objectContaining({ score: 0, wsb: 0, ssb: 0 }));
  expect(ann.pushes(MailPush.some).flat()).toContainEqual(expect.objectContaining({ key: "jade_pool" }));
});

it("owes a member the stages of the week in whose last hours the pool has opened to him", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => settle(createGuild(player.world, "云岫", player), player));
  server.advance(6 * DAY);
  // The chapter has to change before the week ends: it is what ties ann's share to this week. A
  // share still at week 0 is owed nothing.
  ann.gm(`chapter ${PALACE_CHAPTER}`);
  server.advance(DAY);
  expect(ann.pushes(MailPush.some).flat()).toContainEqual(expect.objectContaining({ key: "jade_pool" }));
});

// With lines at 100 and 300 each line passed fills a third, and 99 still shows nothing. At 400 the
// last third is half full: 2/3 + 1/6 = 5/6. Far beyond, the gauge stops at 1.
it.each([
  [99, 0],
  [100, 1 / 3],
  [300, 2 / 3],
  [400, 5 / 6],
  [9000, 1],
])("shows a pool of %i by the lines that it has passed", (water, share) => {
  expect(poolGauge(water, [100, 300])).toBeCloseTo(share);
});
