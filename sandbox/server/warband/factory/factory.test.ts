/*
 * Plays the factory through test clients on a running test server: players catch, free, defy and
 * jeer, time is advanced by hand, and the frames pushed to them are checked. Most scenes begin
 * with start, which sets up two bands, and then change levels to decide who wins a fight. The
 * steps within a scene build on each other, since bonds, stocks, logs and pauses carry over from
 * one to the next.
 */
import { DAY, found, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { ChatType } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import {
  CALL_FOR_RESCUE,
  CatchLog,
  FACTORY_PRODUCT,
  FactoryOp,
  FactoryPush,
  FactoryRequest,
  FightKind,
  Identity,
  MinerOptionKind,
  Refusal,
  Side,
  WorkEnd,
} from "@/warband/factory/protocol";
import { countOf } from "../../core/goods/inventory";
import { divorce, inCouple, marry } from "../../couple/couples";
import { puppetMade } from "../../fairy/finding/puppets";
import { allGuilds, enrol as enrolInGuild, leaderOf } from "../../guild/guilds";
import { chatterBefore } from "../../social/chat/chatter";
import { cardOf, personById } from "../../social/people/people";
import { FIRST_RESIDENT } from "../../social/people/Resident";
import { createBand, enrol } from "../bands";
import { bind, bondOf } from "./bonds";
import { raid } from "./fights";

const { act } = FactoryRequest;
/** No result frame goes with it. */
const FACTORY_SCENE = 112;

/** Ann is strong; Bob and his mate Cid are not, until they are told to be. */
async function start() {
  const server = await startTestServer();
  const login = (name: string, level: number) => {
    const client = server.login(name);
    client.gm("unlock");
    client.gm(`level ${level}`);
    client.gm(`give ${Currency.point} 1000`);
    return client;
  };
  const [ann, bob, cid] = [login("ann", 300), login("bob", 10), login("cid", 10)];
  ann.onServer((player) => createBand(player.world, "ann", player));
  // Bob and Cid share a band, so Cid can be Bob's rescuer but never his catch; Ann is a stranger
  // to both.
  bob.onServer((player) => enrol(createBand(player.world, "bob", player), player.world.player(cid.id)));
  return { server, ann, bob, cid };
}

const held = (client: TestClient) => client.onServer((player) => countOf(player, FACTORY_PRODUCT));
const ownerOf = (client: TestClient) => client.onServer((player) => bondOf(player)?.owner);
/**
 * Refusals arrive in the same result frame as fights, with a code in defObj, so this serves for
 * both.
 */
const fight = (client: TestClient, target: TestClient, kind: number) =>
  client.send(act, FactoryOp.Fight, target.id, kind).last(FactoryPush.result);
const selfOf = (client: TestClient) =>
  client.last(FactoryPush.info)?.team?.find(({ teamIdentity }) => teamIdentity === Side.Self);

it("lets the caught work until a band mate frees them, and pays for every minute once", async () => {
  const { server, ann, bob, cid } = await start();
  expect(fight(ann, bob, FightKind.Catch)).toMatchObject({ result: 1 });
  expect(ownerOf(bob)).toBe(ann.id);
  expect(selfOf(bob)).toMatchObject({ identity: Identity.Miner, master: { uid: ann.id } });
  expect(fight(ann, bob, FightKind.Catch)?.defObj.code).toBe(Refusal.MinerAlready);
  // Defying ignores its target and turns against the miner's own master. The request still needs
  // somebody who exists, and Cid serves for that.
  expect(fight(bob, cid, FightKind.Defy)).toMatchObject({ result: 0, type: FightKind.Defy });

  server.advance(95 * MINUTE);
  expect(ann.last(FactoryPush.info)?.ac).toBeGreaterThan(0);
  ann.send(act, FactoryOp.Collect);
  // A product takes ten minutes of work: 95 minutes give 9, and the 5 minutes left over are not
  // enough for a second collection.
  expect(held(ann)).toBe(9);
  expect(ann.attempt(act, FactoryOp.Collect)).toContain("nothing to collect");
  cid.send(act, FactoryOp.Jeer, bob.id);
  expect(bob.last(FactoryPush.info)?.ridicule).toMatchObject({ [cid.id]: { name: "cid" } });
  expect(cid.attempt(act, FactoryOp.Jeer, bob.id)).toContain("a moment ago");

  server.advance(5 * MINUTE);
  // A rescuer fights the master, not the captive, so Cid loses to Ann here and wins once their
  // levels are swapped.
  expect(fight(cid, bob, FightKind.Rescue)).toMatchObject({ result: 0 });
  ann.gm("level 10");
  cid.gm("level 300");
  expect(fight(cid, bob, FightKind.Rescue)).toMatchObject({ result: 1 });
  expect(ann.last(FactoryPush.log)?.m_2).toMatchObject([{ uid: cid.id }]);
  expect(fight(cid, bob, FightKind.Rescue)?.defObj.code).toBe(Refusal.FreeAlready);
  // The 6 products Cid holds are the thanks for the rescue; the captive himself gets nothing.
  expect([ownerOf(bob), held(bob), held(cid)]).toEqual([undefined, 0, 6]);
  // Somebody just freed is guarded for a while, even from his former master.
  expect(fight(ann, bob, FightKind.Catch)?.defObj.code).toBe(Refusal.Guarded);
  server.advance(HOUR);
  ann.send(act, FactoryOp.Collect);
  // The 5 minutes left over and the 5 until the rescue make up the tenth product. The hour after
  // it adds nothing, as Bob no longer works for her.
  expect(held(ann)).toBe(10);
});

it("tells a master who is beaten by his miner that nobody else has freed him", async () => {
  const { ann, bob } = await start();
  fight(ann, bob, FightKind.Catch);
  bob.gm("level 300");
  ann.gm("level 10");
  expect(fight(bob, ann, FightKind.Defy)).toMatchObject({ result: 1 });
  // The list must match in length too, so a second entry saying that somebody else took the miner
  // would fail here.
  expect(ann.last(FactoryPush.log)?.m_2).toMatchObject([{ uid: bob.id, lt: CatchLog.Defied }]);
  expect(ann.last(FactoryPush.info)?.book).toMatchObject([{ end: WorkEnd.Defied }]);
});

it("frees the miners of whoever is caught, and tells a miner when his time is over", async () => {
  const { server, ann, bob, cid } = await start();
  fight(ann, cid, FightKind.Catch);
  ann.gm("level 10");
  bob.gm("level 300");
  expect(fight(bob, ann, FightKind.Catch)).toMatchObject({ result: 1 });
  // Ann loses her own miner in the moment she is caught, because a captive can keep nobody.
  expect([ownerOf(ann), ownerOf(cid)]).toEqual([bob.id, undefined]);
  expect(cid.last(FactoryPush.log)?.m_2[0]).toMatchObject({ uid: bob.id, lt: CatchLog.Rescued });
  bob.onServer((player) => puppetMade.emit(player.world.player(cid.id), player));
  // The two kinds of entry are kept apart: the puppet goes to the first list, while being caught
  // and being rescued make the two of the second.
  expect(cid.last(FactoryPush.log)).toMatchObject({ m_1: [{ lt: CatchLog.Puppet }], m_2: [{}, {}] });
  server.advance(HOUR);
  // A resident passes by 20 minutes after the capture and jeers once; the timer is not set again.
  expect(Object.values(ann.last(FactoryPush.info)?.ridicule ?? {})).toHaveLength(1);
  server.advance(11 * HOUR);
  // One hour and eleven more make the twelve for which a player's catch is bound.
  expect(selfOf(ann)?.identity).toBe(Identity.Free);
});

it("carries a captive's call to the spouse, who comes to the rescue if he is a resident", async () => {
  const { server, ann, bob, cid } = await start();
  fight(ann, bob, FightKind.Catch);
  bob.onServer((player) => marry(player, player.world.player(cid.id), 1));
  bob.send(act, FactoryOp.Help, ChatType.CHANNEL_11, null);
  expect(cid.last(ChatPush.line)).toMatchObject({ op: ChatType.CHANNEL_11, uid: bob.id });

  // The spouse changes after the call but before the minute is over. The answer looks up the room
  // only when it is due, so it finds the resident and not Cid, who as a player would not come by
  // himself.
  bob.onServer((player) => {
    divorce(player.world, inCouple(player));
    marry(player, personById(player.world, FIRST_RESIDENT), 1);
  });
  server.advance(MINUTE);
  expect(ownerOf(bob)).toBeUndefined();
});

it("lets a guild mate among the residents call for rescue until somebody has freed him", async () => {
  const { server, ann } = await start();
  ann.onServer((player) => enrolInGuild(found(allGuilds(player.world)[0], "no guild"), player));
  const calls = () =>
    ann.onServer((player) => chatterBefore(player).filter(({ item }) => item?.jt === CALL_FOR_RESCUE));
  // Which resident is bound, and when he calls, is left to the world, so time moves on by the hour
  // until a call is found, for a day at most.
  for (let hour = 0; hour < 24 && calls().length === 0; hour++) server.advance(HOUR);
  const { op, uid = 0 } = found(calls()[0], "nobody calls");
  expect(op).toBe(ChatType.CHANNEL_13);
  expect(ann.send(act, FactoryOp.Other, uid).last(FactoryPush.other)?.identity).toBe(Identity.Miner);
  expect(ann.send(act, FactoryOp.Fight, uid, FightKind.Rescue).last(FactoryPush.result)?.result).toBe(1);
  // The lines are made up anew from the present bonds, so even calls made before the rescue are
  // gone.
  expect(calls().map((line) => line.uid)).not.toContain(uid);
});

it("has a guild mate answer a captive's call who is there and does not keep him", async () => {
  const { server, ann } = await start();
  const leader = ann.onServer((player) => {
    const guild = found(allGuilds(player.world)[0], "no guild");
    enrolInGuild(guild, player);
    // Binding directly skips the fight and the log entry for it, so the first entry found below
    // must come from the answer.
    bind(player, leaderOf(player.world, guild));
    return leaderOf(player.world, guild).id;
  });
  ann.send(act, FactoryOp.Help, ChatType.CHANNEL_13, null);
  server.advance(MINUTE);
  // The leader stands in for a missing entry, so that the comparison with him below cannot pass by
  // accident.
  const [{ uid = leader, lt } = {}] = ann.last(FactoryPush.log)?.m_2 ?? [];
  expect(lt).toBe(CatchLog.Rescued);
  expect(uid).not.toBe(leader);
  // Residents who are online are preferred as helpers, and the card shows that this one is.
  expect(ann.onServer(({ world }) => cardOf(personById(world, uid)).on)).toBe(1);
});

it("has no map for its fights, which the server decides", async () => {
  await startTestServer();
  expect(TemplateManager.getRows("maptemp").filter(({ type }) => type === FACTORY_SCENE)).toEqual([]);
});

it("uses each option once, and frees miners when their time is over, also while everybody is away", async () => {
  const { server, ann, bob, cid } = await start();
  fight(ann, bob, FightKind.Catch);
  fight(ann, cid, FightKind.Catch);
  for (const kind of [MinerOptionKind.Overtime, MinerOptionKind.Sale]) {
    ann.send(act, FactoryOp.Option, kind, bob.id);
    expect(ann.attempt(act, FactoryOp.Option, kind, bob.id)).toContain("used before");
  }
  // Options belong to the master alone; for Bob, Cid counts as no miner of his.
  expect(bob.attempt(act, FactoryOp.Option, MinerOptionKind.Release, cid.id)).toContain("factory_miner_gone");
  ann.send(act, FactoryOp.Option, MinerOptionKind.Release, cid.id);
  expect(ownerOf(cid)).toBeUndefined();
  // Catching somebody sets a raid on the catcher. If Ann were caught while away, Bob would be
  // freed early and the sum below would be wrong.
  ann.onServer((player) => raid.cancel(player));
  await server.restart(DAY);
  const later = server.login("ann");
  later.send(act, FactoryOp.Collect);
  // Twelve hours, four more for the contract, and the overtime.
  expect(held(later)).toBe(16 * 6 + 12);
  // The newest entry comes first: Bob served his time to the end, long after Cid was let go. 108
  // products are 96 for sixteen hours at six an hour, and 12 for overtime.
  expect(later.last(FactoryPush.info)?.book).toMatchObject([
    { name: "bob", end: WorkEnd.Served, product: 16 * 6 + 12 },
    { name: "cid", end: WorkEnd.Released, product: 0 },
  ]);
  expect(ownerOf(server.login("bob"))).toBeUndefined();
});

it("finds people to catch for whoever is far weaker than all others", async () => {
  const { server, bob } = await start();
  server.advance(7 * DAY);
  // Residents are chosen by how near their power is, without an upper limit, so even the weakest
  // player gets a full list.
  expect(bob.send(act, FactoryOp.Look).last(FactoryPush.info)?.rl).toHaveLength(6);
});
