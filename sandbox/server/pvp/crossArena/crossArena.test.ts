/*
 * Plays the cross arena from the outside: clients send requests, the clock is moved by hand, and
 * the checks look at pushes, refusals and the state on the server. The ladder is tried with two
 * players, with a copy and across a crash, the finals from the draw to the champion. Each test
 * starts a server of its own, so none depends on another. Times are counted from the start on a
 * Monday morning, and many waits are chosen to end just before or after a change of phase.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { UnitType } from "@/battle/records/UnitType";
import { CommonPush } from "@/core/common/protocol";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsPush, GoodsReason } from "@/core/goods/protocol";
import { CrossArenaPush, CrossArenaRequest, CrossOp, SeasonStatus } from "@/pvp/crossArena/protocol";
import { promotionKey, winCounts } from "@/pvp/crossArena/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { ExitReason, MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf, give } from "../../core/goods/inventory";
import { attributesOf, powerOf } from "../../core/player/power";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { crossInfoOf } from "./crossArena";
import { ladderOf } from "./ladder";

const { act } = CrossArenaRequest;
/**
 * Reads the state on the server directly, whether or not the client was told. Where a test is
 * about the telling, it looks at the last push instead.
 */
const infoOf = (client: TestClient) => client.onServer(crossInfoOf);
/**
 * What both players receive once the two of them have confirmed; a match that is called off comes
 * with another `s`.
 */
const enter = { t: ExitReason.ArenaMatch, s: 2 };

async function start() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  return { server, ann, bob };
}

// Three searches in a row: the first is cancelled, the second is broken off by another fight, and
// only the third is fought. The counts at the end show that just this one was booked.
it("matches two players, who fight alone until one falls, and books it once for each", async () => {
  const { server, ann, bob } = await start();
  ann.send(act, CrossOp.Search, 0);
  bob.send(act, CrossOp.Search, 0);
  expect([ann.last(CrossArenaPush.found)?.rival?.uid, bob.last(CrossArenaPush.found)?.rival?.uid]).toEqual([
    bob.id,
    ann.id,
  ]);
  // Either side can cancel for both. Ann is sent an empty match, and her confirmation then finds
  // nothing.
  bob.send(act, CrossOp.Cancel, 0);
  expect(ann.last(CrossArenaPush.found)).toEqual({});
  expect(ann.attempt(act, CrossOp.Confirm, 0)).toContain("no match");

  for (const client of [ann, bob]) client.send(act, CrossOp.Search, 0);
  // Ann has agreed and Bob has not. Entering a map of another kind cancels the match through the
  // listener on mapEntered.
  ann.send(act, CrossOp.Confirm, 0).send(MapRequest.enter, ArenaMap.Boss);
  expect(bob.last(MapPush.forcedExit), "ann has gone to another fight").toEqual({ t: ExitReason.ArenaMatch, s: 3 });
  ann.send(MapRequest.exit);

  for (const client of [ann, bob]) client.send(act, CrossOp.Search, 0);
  ann.send(act, CrossOp.Confirm, 0);
  bob.send(act, CrossOp.Confirm, 0);
  expect([ann.last(MapPush.forcedExit), bob.last(MapPush.forcedExit)]).toEqual([enter, enter]);
  const eve = server.login("eve");
  eve.gm("unlock");
  // The map admits only those who have a match, even while one is waiting for its two players.
  expect(eve.attempt(MapRequest.enter, StaticData.CROSS_ARENA_MAP)).toContain("no match");
  for (const client of [ann, bob]) client.send(MapRequest.enter, StaticData.CROSS_ARENA_MAP);
  // Bob enters last and is shown who is already there, which must be Ann alone.
  expect(bob.last(MapPush.rolesEntered)?.map(({ id }) => id)).toEqual([ann.id]);

  // The first blow shows that damage is dealt, the second is large enough to end the fight
  // whatever life Bob has.
  ann.send(MapRequest.attack, 0, 0, [{ u: ann.id, l: [{ id: bob.id, v: 1 }] }]);
  expect(bob.last(MapPush.hits)?.[0]?.l[0]?.l).toBeGreaterThan(0);
  ann.send(MapRequest.attack, 0, 0, [{ u: ann.id, l: [{ id: bob.id, v: 1e12 }] }]);
  expect(ann.last(MapPush.result)).toMatchObject({ r: MapOutcome.Win, points: 30 });
  expect(bob.last(MapPush.result)).toMatchObject({ r: MapOutcome.Loss, points: 0 });
  for (const client of [ann, bob]) client.send(MapRequest.exit);
  // Leaving after the result must not book the match again: one of ten is spent for each, and
  // Bob's score stays at zero.
  expect(infoOf(ann)).toMatchObject({ cro1v1_score: 30, victory: 1, count: 9, new_all_count: 1 });
  expect(infoOf(bob)).toMatchObject({ cro1v1_score: 0, victory: 0, count: 9 });
});

it("calls off a match of two players that dies with the server, and gives it back to both", async () => {
  const { server, ann, bob } = await start();
  // The outer loop runs over the deeds, so both have searched before either confirms.
  for (const op of [CrossOp.Search, CrossOp.Confirm]) for (const client of [ann, bob]) client.send(act, op, 0);
  for (const client of [ann, bob]) client.send(MapRequest.enter, StaticData.CROSS_ARENA_MAP);
  // The match is already taken off the allowance while it is being fought, so there is something
  // to give back.
  expect([infoOf(ann).count, infoOf(bob).count]).toEqual([9, 9]);
  await server.crash();
  // Back at ten and with an empty log, the match counts neither as won nor as lost.
  for (const name of ["ann", "bob"]) expect(infoOf(server.login(name))).toMatchObject({ count: 10, log: [] });
});

it("shows the prize to whoever wins before his map has loaded, as no result can", async () => {
  const { ann, bob } = await start();
  for (const client of [ann, bob]) client.send(act, CrossOp.Search, 0);
  for (const client of [ann, bob]) client.send(act, CrossOp.Confirm, 0);
  // Ann gives up while Bob is still on his way, so he wins without having entered the map.
  ann.send(MapRequest.enter, StaticData.CROSS_ARENA_MAP).send(MapRequest.exit);
  expect(bob.last(GoodsPush.gained)?.reason).toBe(GoodsReason.Reward);
  // The match is over by then, and Bob's late entry is refused with a tip that tells him why.
  expect(bob.attempt(MapRequest.enter, StaticData.CROSS_ARENA_MAP)).toContain("no match");
  expect(bob.last(CommonPush.tip)).toEqual({ key: "foe_gone" });
});

it("answers a lone search with a copy, and counts a match that is left as lost", async () => {
  const { server, ann } = await start();
  // Searches, waits for the copy, confirms and enters. It leaves the player inside the map, so
  // each use has to end with an exit.
  const meet = () => {
    ann.send(act, CrossOp.Search, 0);
    server.advance(5 * SECOND);
    expect(ann.last(CrossArenaPush.found)?.rival?.uid).toBeGreaterThan(0);
    ann.send(act, CrossOp.Confirm, 0);
    ann.send(MapRequest.enter, StaticData.CROSS_ARENA_MAP);
    expect(ann.last(MapPush.rolesEntered)?.[0]?.type).toBe(UnitType.Robot);
  };
  // A victory short of the second stage, which the defeat takes away again.
  ann.onServer((player) => Object.assign(ladderOf(player), { score: 35 }));
  // The first match is won by report. A second report of the same match is refused, so a victory
  // cannot be booked twice.
  meet();
  ann.send(act, CrossOp.ReportLadder, MapOutcome.Win);
  expect(ann.last(MapPush.result)?.awards).toEqual(expect.arrayContaining(previewGoods(promotionKey(1)).slice(1)));
  expect(ann.attempt(act, CrossOp.ReportLadder, MapOutcome.Win)).toContain("no match");
  ann.send(MapRequest.exit);
  // The second match is left without any report, which books the defeat.
  meet();
  ann.send(MapRequest.exit);
  // The log has the newest match first.
  expect(infoOf(ann).log.map(({ r }) => r)).toEqual([MapOutcome.Loss, MapOutcome.Win]);
  // From 35 the victory and the defeat together leave 55. The best stage remains at 2 although the
  // score has dropped, and two of the ten matches are used.
  expect(infoOf(ann)).toMatchObject({ cro1v1_score: 55, bestStage: 2, count: 8 });
  // One victory is enough for the first box, which can be claimed a single time.
  ann.send(act, CrossOp.ClaimBox, 0);
  expect(ann.attempt(act, CrossOp.ClaimBox, 0)).toContain("claimed already");
});

it("draws the best of the ladder on Sunday and plays the bracket to its champion, paying each support once", async () => {
  const { server, ann, bob } = await start();
  ann.onServer((player) => Object.assign(ladderOf(player), { score: 5000 }));
  bob.onServer((player) => give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet));
  // The tests begin on a Monday at ten.
  server.advance(6 * DAY - HOUR);
  // Sunday at nine: the ladder has closed, but the bracket is not shown yet.
  expect(infoOf(ann).status).toBe(SeasonStatus.Closed);
  server.advance(HOUR);
  // Bob has asked for nothing, so this status can only have come by the clock.
  expect(bob.last(CrossArenaPush.info)?.status).toBe(SeasonStatus.Finals);
  const { status, entrants, rounds } = infoOf(bob);
  expect([status, entrants.length, rounds[0]?.length]).toEqual([SeasonStatus.Finals, 16, 16]);
  // The score of 5000 puts Ann at the top of the ladder and therefore at the first draw position.
  expect(entrants[0]).toMatchObject({ uid: ann.id, fid: 1 });
  const listed = (type: RankType) => bob.send(RankRequest.list, type).last(RankPush.list)?.rank;
  const ladder = () => listed(RankType.cross_arena_rank)?.map(({ score }) => score);
  // Kept for comparison in the evening, when the ladder must still list the same scores.
  const closed = ladder();
  expect(listed(RankType.cross_arena_final_rank)).toEqual([]);

  // The boxes that the season has earned stay shut, as the finals have taken the ladder's page.
  ann.onServer((player) => Object.assign(ladderOf(player), { wins: winCounts()[0] }));
  const jade = () => bob.onServer((player) => countOf(player, Currency.point));
  const before = jade();
  bob.send(act, CrossOp.Support, ann.id);
  expect(jade()).toBe(before - 50);
  expect(bob.attempt(act, CrossOp.Support, ann.id)).toContain("cross_support_placed");
  // The first position meets the sixteenth. Whoever has backed one side of a fight cannot back the
  // other as well.
  const rival = entrants.find(({ fid }) => fid === 16)?.uid ?? 0;
  expect(bob.attempt(act, CrossOp.Support, rival)).toContain("cross_support_placed");
  // In the morning the round has not begun, so even an entrant is turned away.
  expect(ann.attempt(act, CrossOp.EnterFinals, 0)).toContain("crossarena39");

  server.advance(10 * HOUR);
  expect(ladder()).toEqual(closed);
  // Eight in the evening. Within the next two seconds the round begins, and exactly one push must
  // announce it, not one each second.
  const told = ann.pushes(CrossArenaPush.info).length;
  server.advance(2 * SECOND);
  expect(ann.pushes(CrossArenaPush.info)).toHaveLength(told + 1);
  expect(bob.attempt(act, CrossOp.Support, entrants[1]?.uid)).toContain("cross_support_late");
  // Her fight outlasts the time for the round, which waits for it.
  server.advance(6 * MINUTE - 10 * SECOND);
  ann.send(act, CrossOp.EnterFinals, 0);
  ann.send(MapRequest.enter, StaticData.CROSS_FINALS_MAP);
  server.advance(MINUTE);
  ann.send(act, CrossOp.ReportFinals, MapOutcome.Win);
  ann.send(MapRequest.exit);
  // Her fight is decided, so there is no rival left to enter against.
  expect(ann.attempt(act, CrossOp.EnterFinals, 0)).toContain("crossarena31");

  // Ten minutes are enough for a round to end. The list after each one is half as long as the one
  // before, down to the champion.
  for (const [round, left] of [8, 4, 2, 1].entries()) {
    server.advance(10 * MINUTE);
    expect(infoOf(bob).rounds[round + 1]).toHaveLength(left);
  }
  // Stakes are cleared with the round that paid them, so none is left at the end.
  expect(infoOf(bob)).toMatchObject({ status: SeasonStatus.Over, mstand: {} });
  expect(infoOf(bob).rounds[1]).toContain(1);
  expect(listed(RankType.cross_arena_final_rank)).toHaveLength(16);
  expect(infoOf(bob).supports).toMatchObject([{ iw: 0, r: 1, gain: expect.any(Number) }]);
  // A won support pays at least 1100 per mille: a stake of 50 brings back 55 or more.
  expect(infoOf(bob).supports[0]?.gain).toBeGreaterThan(50);

  server.advance(DAY);
  // Monday again: the new season starts from zero and is announced without a request.
  expect(ann.last(CrossArenaPush.info)).toMatchObject({ status: SeasonStatus.Ladder, cro1v1_score: 0, victory: 0 });
  const letters = ann.pushes(MailPush.some).flat();
  // Boxes that were earned but not claimed arrive by mail, in one letter.
  expect(letters.filter(({ key }) => key === "cross_boxes")).toHaveLength(1);
});

it("tells a finalist at once that his rival has decided their fight", async () => {
  const { server, ann, bob } = await start();
  ann.onServer((player) => Object.assign(ladderOf(player), { score: 5000 }));
  // Saturday, one second before midnight: the last moment at which a score still counts for the
  // draw.
  server.advance(5 * DAY + 14 * HOUR - SECOND);
  // The last place meets the first.
  bob.onServer((player) => {
    // Index 15 is the sixteenth place. Bob takes over its score to be drawn against Ann.
    const last = standingsOf(player.world, boardOf(player.world, RankType.cross_arena_rank))[15];
    Object.assign(ladderOf(player), { score: last?.score });
  });
  // Two seconds past eight on Sunday evening, when the first round is on.
  server.advance(20 * HOUR + 3 * SECOND);
  const isToFight = (client: TestClient) => client.last(CrossArenaPush.info)?.toFight;
  expect([isToFight(ann), isToFight(bob)]).toEqual([true, true]);
  ann.send(act, CrossOp.EnterFinals, 0).send(MapRequest.enter, StaticData.CROSS_FINALS_MAP);
  // Ann reports a defeat, which makes Bob the winner although he has not entered.
  ann.send(act, CrossOp.ReportFinals, MapOutcome.Loss);
  // Bob is told by the check that runs each second, so one second has to be enough.
  server.advance(SECOND);
  expect([isToFight(ann), isToFight(bob)]).toEqual([false, false]);
});

it("has weaker rivals answer more often than stronger ones, whoever the player's neighbours are", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  const own = veteran.onServer(powerOf);
  const rivals = Array.from({ length: 40 }, () => {
    // Nobody else is searching, so each round of the loop waits for a copy.
    veteran.send(act, CrossOp.Search, 0);
    server.advance(5 * SECOND);
    // A search without an answer would count as a share of 1 and so not as weaker.
    const { cap = own } = veteran.last(CrossArenaPush.found)?.rival ?? {};
    // Cancelling frees the player for the next search and spends no match, or forty searches would
    // exceed the allowance.
    veteran.send(act, CrossOp.Cancel, 0);
    return cap / own;
  });
  const weaker = rivals.filter((share) => share < 1).length;
  // More than half of the forty must be weaker, but not nearly all: 21 to 35 pass.
  expect(weaker).toBeGreaterThan(20);
  expect(weaker).toBeLessThan(36);
});

it("lets a finalist meet a copy that is weak where the rival is", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  veteran.onServer((player) => Object.assign(ladderOf(player), { score: 5000 }));
  // Sunday at eight in the evening, the start of the first round.
  server.advance(6 * DAY + 10 * HOUR);
  veteran.send(act, CrossOp.EnterFinals, 0).send(MapRequest.enter, StaticData.CROSS_FINALS_MAP);
  const [copy] = veteran.last(MapPush.rolesEntered) ?? [];
  // The veteran leads the ladder and meets its sixteenth, whose copy must have less than half of
  // his life.
  expect(copy?.attr?.hp).toBeLessThan(veteran.onServer((player) => attributesOf(player).hp) / 2);
});
