/*
 * Plays whole runs against a test server, with clients that send requests and read the pushes they
 * get back. Each test starts its own server, so challenges, teams and bands don't carry over
 * between tests. A request that should be refused goes through attempt, which answers with the
 * refusal, or with undefined if there was none. Advancing by 301 seconds takes a run past its end,
 * so that its timer settles it.
 */
import { DAY, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { FallFairyOp, FallFairyPush, FallFairyRequest, TEAM_CALL } from "@/pve/fallFairy/protocol";
import { TOP_LAYER } from "@/pve/fallFairy/rules";
import { UnfinishedPush } from "@/pve/modes/unfinished/protocol";
import { ChatPush } from "@/social/chat/protocol";
import { ListOp, TeamKind, TeamOp, TeamPush, TeamRequest } from "@/social/teams/protocol";
import { BandOp, BandPush, BandRequest, TrialOp } from "@/warband/model/protocol";
import { MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import { give } from "../../core/goods/inventory";
import { createBand } from "../../warband/bands";
import { admit, settle } from "../../warband/membership";

const MAP = 32_381;

/**
 * Opens the dungeon to the client's player. The tests leave this out for a newcomer, who must be
 * refused.
 */
function prepare(client: TestClient): TestClient {
  client.onServer((player) => {
    player.runGmCommand("unlock");
    give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet);
  });
  return client;
}

/** One blow that fells all who stand. */
function clearLayer(client: TestClient): void {
  // The nodes have to be read anew for each layer, because the foes' ids change with it: foesOn
  // numbers the three of layer 1 from 3 to 5, and those of layer 2 from 0 to 2. Foes that are down
  // already are passed over.
  const nodes = (client.last(MapPush.nodes) ?? []).flatMap((node) => (node?.s === NodeState.Alive ? node : []));
  for (const { id } of nodes) client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v: 1e12 }] }]);
}

/**
 * Counts the cards over all the lists of the last result, and gives 0 if no result has come.
 */
const cardsOf = (client: TestClient) =>
  sumOf(Object.values(client.last(FallFairyPush.result) ?? {}), ({ length }) => length);

it("pays one card for each layer, opens the next difficulty, and starts the next run clean", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  ann.send(MapRequest.enter, MAP);
  expect(ann.last(FallFairyPush.run)).toMatchObject({ level: 0 });
  for (let layer = 0; layer < TOP_LAYER; layer++) clearLayer(ann);
  expect(ann.last(MapPush.result)).toMatchObject({ stype: 89, level: TOP_LAYER });
  expect(cardsOf(ann)).toBe(TOP_LAYER);
  expect(ann.last(FallFairyPush.info)).toMatchObject({ uc: 1, diff: 2, td: { 1: TOP_LAYER } });
  expect(ann.last(FallFairyPush.info)?.first?.[MAP]?.uid).toBe(ann.id);

  // Leaving resets the visit, so the next entry begins a run at level 0. While the visit still
  // pointed to the finished run, the entry would be refused as too late.
  ann.send(MapRequest.exit);
  ann.send(MapRequest.enter, MAP);
  clearLayer(ann);
  // One layer is cleared when the time runs out, and a lost fight still pays for it.
  server.advance(301 * SECOND);
  expect(ann.last(MapPush.result)).toMatchObject({ level: 1 });
  expect(cardsOf(ann)).toBe(1);
  ann.send(MapRequest.exit);
  // The two runs before have used up the challenges.
  expect(ann.attempt(MapRequest.enter, MAP)).toContain("no challenge");
});

it("takes a team in together, with residents in its free places, and pays whoever walks away", async () => {
  const server = await startTestServer();
  const [ann, bob] = ["ann", "bob"].map((name) => prepare(server.login(name))) as [TestClient, TestClient];
  // Bob opens the list before the team exists, so that he is told when it is formed.
  bob.send(TeamRequest.crossServerLists, ListOp.Open, MAP);
  ann.send(FallFairyRequest.operate, FallFairyOp.Form, MAP);
  // The dungeon is closed to a newcomer, who would keep the whole team out.
  const newcomer = server.login("cid");
  const callable = ann.send(TeamRequest.crossServer, TeamOp.Candidates, MAP).last(TeamPush.candidates) ?? [];
  expect(callable.map(({ uid }) => uid)).toContain(bob.id);
  expect(callable.map(({ uid }) => uid)).not.toContain(newcomer.id);
  expect(ann.attempt(TeamRequest.crossServer, TeamOp.Call, MAP, newcomer.id, TeamKind.CrossServer)).toContain(
    "fallf31",
  );
  expect(bob.last(TeamPush.teams)).toMatchObject([{ name: "ann", count: 1 }, ...Array(3).fill({})]);
  ann.send(FallFairyRequest.operate, FallFairyOp.Shout);
  expect(bob.last(ChatPush.line)?.item).toEqual({ jt: TEAM_CALL, p2: 1, sid: MAP });
  ann.send(TeamRequest.crossServer, TeamOp.Call, MAP, bob.id, TeamKind.CrossServer);
  const { tid = "" } = bob.last(FallFairyPush.invitation) ?? {};
  bob.send(TeamRequest.join, TeamOp.Join, MAP, null, tid);
  expect(ann.last(TeamPush.own)?.ps).toHaveLength(2);
  // Ann is the captain and a player, so another member can't lead the team in.
  expect(bob.attempt(FallFairyRequest.operate, FallFairyOp.Challenge, MAP)).toBeDefined();
  // Bob goes without cards and so spends no challenge, which the [0, 0] further down checks.
  bob.send(FallFairyRequest.operate, FallFairyOp.Stake, 0);
  ann.send(FallFairyRequest.operate, FallFairyOp.Challenge, MAP);
  expect(bob.last(FallFairyPush.entry)).toEqual({ es: 1 });
  for (const client of [ann, bob]) client.send(MapRequest.enter, MAP);
  expect(ann.last(MapPush.rolesEntered)?.[0]?.id).toBe(bob.id);
  // Read before the first layer falls, because each layer raises the foes' chapter. The comparison
  // at the end is with the first layer of another run.
  const attackOn = (client: TestClient) => Number(client.last(MapPush.nodes)?.[0]?.attr?.atk);
  const attackOnTeam = attackOn(bob);

  clearLayer(bob);
  expect(ann.last(FallFairyPush.run)).toMatchObject({ level: 1 });
  const [skill] = [25_121_001];
  // The first id is not among the camp's offers and is refused; the second is one of them.
  expect(ann.attempt(FallFairyRequest.buySkill, null, 1)).toBeDefined();
  expect(ann.attempt(FallFairyRequest.buySkill, null, skill)).toBeUndefined();
  expect(ann.last(FallFairyPush.run)).toEqual({ skill });
  // Nobody has fallen. The request is refused before anything is charged.
  expect(ann.attempt(FallFairyRequest.revive, null)).toBeDefined();

  // Ann is paid for the one layer cleared so far, and the run goes on for Bob.
  ann.send(MapRequest.exit);
  expect(cardsOf(ann)).toBe(1);
  clearLayer(bob);
  server.advance(301 * SECOND);
  expect(bob.last(FallFairyPush.run)).toMatchObject({ level: 2 });
  expect([cardsOf(bob), bob.last(FallFairyPush.info)?.uc]).toEqual([0, 0]);
  // The resident has struck only at the guard who was left standing.
  expect(bob.send(FallFairyRequest.damageRank, null).last(FallFairyPush.run)?.rank).toMatchObject([{ n: "bob" }, {}]);

  // Who has only helped a team goes in alone for cards.
  bob.send(MapRequest.exit).send(MapRequest.enter, MAP);
  // His stake is still off, but whoever goes alone spends a challenge all the same.
  expect(bob.last(FallFairyPush.info)?.uc).toBe(1);
  // A team of three shares the blows, and would never fall otherwise.
  expect(attackOnTeam / attackOn(bob)).toBeCloseTo(3);
});

it("tells a member whose map has loaded too late, and spends no challenge of his", async () => {
  const server = await startTestServer();
  const [ann, bob, cid] = ["ann", "bob", "cid"].map((name) => prepare(server.login(name))) as [
    TestClient,
    TestClient,
    TestClient,
  ];
  ann.send(FallFairyRequest.operate, FallFairyOp.Form, MAP);
  for (const client of [bob, cid]) {
    ann.send(TeamRequest.crossServer, TeamOp.Call, MAP, client.id, TeamKind.CrossServer);
    client.send(TeamRequest.join, TeamOp.Join, MAP, null, client.last(FallFairyPush.invitation)?.tid ?? "");
  }
  ann.send(FallFairyRequest.operate, FallFairyOp.Challenge, MAP).send(MapRequest.enter, MAP);
  // The run is over with its time not yet up. Bob and Cid are still on their way, so payAbsent
  // passes them over and they stay members until they arrive or log in.
  for (let layer = 0; layer < TOP_LAYER; layer++) clearLayer(ann);
  // The refusal also resets Bob's visit, which is why his second try below begins a run of his
  // own.
  expect(bob.attempt(MapRequest.enter, MAP)).toContain("out again");
  expect(bob.last(CommonPush.tip)).toEqual({ key: "foe_gone" });
  expect(bob.send(FallFairyRequest.operate, FallFairyOp.Refresh).last(FallFairyPush.info)?.uc).toBe(0);
  // From now on they mean to go alone: he who has heard of it, and he who has logged in anew.
  bob.send(MapRequest.enter, MAP);
  // Cid has not been refused. His new login finds the run over and resets the visit instead.
  server.login("cid").send(MapRequest.enter, MAP);
});

it("has a leader ask a player along, who becomes the captain", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  // Longer than the 20 minutes that a leader waits before he asks.
  server.advance(25 * MINUTE);
  const { tid = "", name, mapid = 0 } = ann.last(FallFairyPush.invitation) ?? {};
  ann.send(TeamRequest.join, TeamOp.Join, mapid, null, tid);
  // The resident who led the team gives up his place as captain to the player who joins, and
  // stands second.
  expect(ann.last(TeamPush.own)?.ps).toMatchObject([{ uid: ann.id, iscap: true }, { name }]);

  // Also on the next day, if she stays there.
  ann.send(TeamRequest.crossServer, TeamOp.Leave, mapid);
  // An invitation doesn't set the timer again. The new day does, and it also clears the mark that
  // she has been asked.
  server.advance(DAY);
  server.advance(25 * MINUTE);
  expect(ann.last(FallFairyPush.invitation)).toBeDefined();
});

it("lets whoever has lost his link back into the run, and pays him if he doesn't come", async () => {
  const server = await startTestServer();
  // Not constants, because each new login gives another client to read from.
  let [ann, bob] = ["ann", "bob"].map((name) => prepare(server.login(name))) as [TestClient, TestClient];
  ann.send(FallFairyRequest.operate, FallFairyOp.Form, MAP);
  ann.send(TeamRequest.crossServer, TeamOp.Call, MAP, bob.id, TeamKind.CrossServer);
  bob.send(TeamRequest.join, TeamOp.Join, MAP, null, bob.last(FallFairyPush.invitation)?.tid ?? "");
  ann.send(FallFairyRequest.operate, FallFairyOp.Challenge, MAP);
  // On another device, he has not heard that the team goes in.
  bob = server.login("bob");
  // Bob has not arrived yet, but the run he belongs to isn't over, and that is enough for it to be
  // offered.
  expect(bob.last(UnfinishedPush.fight)).toMatchObject({ mapId: MAP });
  for (const client of [ann, bob]) client.send(MapRequest.enter, MAP);
  clearLayer(bob);
  // A lost link leaves the visit as it is, unlike walking out, so Bob still takes part while Ann
  // clears the second layer.
  bob.logout();
  clearLayer(ann);

  bob = server.login("bob");
  expect(bob.last(UnfinishedPush.fight)).toMatchObject({ mapId: MAP });
  bob.send(MapRequest.enter, MAP);
  // He is back in the same run, at the level reached without him.
  expect(bob.last(FallFairyPush.run)).toMatchObject({ level: 2 });
  const present = bob.pushes(MapPush.rolesEntered).flat();
  expect(present.map(({ id }) => id)).toContain(ann.id);
  clearLayer(bob);

  ann.logout();
  ann = server.login("ann");
  // Bob is on the map and loses the fight by the clock. Ann has logged in but not gone back, so
  // payAbsent settles the run for her.
  server.advance(301 * SECOND);
  expect([ann, bob].map(cardsOf)).toEqual([3, 3]);
  // Coming back has cost Bob no second challenge.
  expect([ann, bob].map((client) => client.last(FallFairyPush.info)?.uc)).toEqual([1, 1]);
  // Being paid has reset Ann's visit, so no fight is left to offer.
  expect(server.login("ann").last(UnfinishedPush.fight)).toBeUndefined();
});

it("gives the challenge back to whoever has lost his link before the first layer fell, and not come back", async () => {
  const server = await startTestServer();
  // The run without a layer must come first: the count of used challenges carries over, so the
  // other order would give 1 both times.
  const used = [0, 1].map((layers) => {
    const ann = prepare(server.login("ann")).send(MapRequest.enter, MAP);
    for (let layer = 0; layer < layers; layer++) clearLayer(ann);
    ann.logout();
    server.advance(301 * SECOND);
    return server.login("ann").last(FallFairyPush.info)?.uc;
  });
  expect(used).toEqual([0, 1]);
});

it("calls nobody to a band's trial who may not go in, and tells the records before their result", async () => {
  const server = await startTestServer();
  const [ann, newcomer] = [prepare(server.login("ann")), server.login("cid")];
  const { mapid = 0 } = campsOfType(CampType.WarBandTrial)[0] ?? {};
  ann.onServer((player) => {
    const band = createBand(player.world, "新队", player);
    settle(band, player);
    settle(band, player.world.player(newcomer.id));
  });
  // A fixed tuple, so that it can be spread into the arguments of attempt.
  const call = [TeamOp.Call, mapid, newcomer.id, TeamKind.WarBandTrial] as const;
  expect(ann.attempt(TeamRequest.crossServer, ...call)).toContain("fallf31");
  ann.send(BandRequest.trial, TrialOp.Challenge, mapid).send(MapRequest.enter, mapid);
  clearLayer(ann);
  server.advance(301 * SECOND);
  expect(ann.last(BandPush.trialRecords)?.ds).toBeGreaterThan(0);
  // The ids in the order of their arrival, so that the places of two pushes can be compared.
  const told = ann.inbox.map(([id]) => id);
  expect(told.indexOf(BandPush.trialRecords)).toBeLessThan(told.indexOf(MapPush.result));
});

it("keeps nobody in the team of a band's trial who is put out of the band", async () => {
  const server = await startTestServer();
  const [ann, bob] = ["ann", "bob"].map((name) => prepare(server.login(name))) as [TestClient, TestClient];
  const { mapid = 0 } = campsOfType(CampType.WarBandTrial)[0] ?? {};
  ann.onServer((player) => admit(createBand(player.world, "新队", player), player.world.player(bob.id)));
  ann.send(TeamRequest.crossServer, TeamOp.Call, mapid, bob.id, TeamKind.WarBandTrial);
  bob.send(TeamRequest.join, TeamOp.Join, mapid, null, bob.last(FallFairyPush.invitation)?.tid ?? "");
  ann.send(BandRequest.operate, BandOp.Remove, bob.id);
  // Leaving the band has taken him out of the team as well.
  expect(bob.last(TeamPush.own)).toEqual({});
  // leadIn answers with a list of names if a member can't go in. Here es: 1 shows that nobody
  // holds the team back.
  ann.send(BandRequest.trial, TrialOp.Challenge, mapid);
  expect(ann.last(FallFairyPush.entry)).toEqual({ es: 1 });
});

it("counts a band's climb to the top although a member has left it early", async () => {
  const server = await startTestServer();
  const [ann, bob] = ["ann", "bob"].map((name) => prepare(server.login(name))) as [TestClient, TestClient];
  const { mapid = 0 } = campsOfType(CampType.WarBandTrial)[0] ?? {};
  ann.onServer((player) => admit(createBand(player.world, "新队", player), player.world.player(bob.id)));
  ann.send(TeamRequest.crossServer, TeamOp.Call, mapid, bob.id, TeamKind.WarBandTrial);
  bob.send(TeamRequest.join, TeamOp.Join, mapid, null, bob.last(FallFairyPush.invitation)?.tid ?? "");
  ann.send(BandRequest.trial, TrialOp.Challenge, mapid).send(MapRequest.enter, mapid);
  clearLayer(ann);
  // Bob still belongs to the run, so it is not forgotten although nobody is on its map.
  ann.send(MapRequest.exit);

  // His map has taken longer to load.
  bob.send(MapRequest.enter, mapid);
  // Starts at 1 because Ann has cleared the first layer and Bob goes on from there. Neither of
  // them has been there for the whole climb.
  for (let layer = 1; layer < TOP_LAYER; layer++) clearLayer(bob);
  expect(bob.last(BandPush.trialRecords)).toMatchObject({ diff: 2, ods: 0, rd: { 1: { name: "新队" } } });
});
