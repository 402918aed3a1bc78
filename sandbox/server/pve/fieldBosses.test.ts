/*
 * Fights field bosses on a test server with two players, and checks damage ranks, ownership,
 * prizes, challenge counts, revival and the waits before entry. Most tests begin with fight, which
 * brings both players into the boss's map, and then deal blows of a chosen size through strike.
 * What happened is read from the last pushes to each client, and time passes only when a test
 * advances the clock. The last test covers the buying of challenges in modes that are still
 * closed.
 */
import { DAY, found, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { describe, expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush } from "@/activity/model/protocol";
import { Currency } from "@/core/goods/currencies";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { CrossBossOp } from "@/pve/crossBoss/protocol";
import { DarkShadowRequest } from "@/pve/darkShadow/protocol";
import { ShuraRequest } from "@/pve/shura/protocol";
import { MailPush } from "@/social/mail/protocol";
import { ExitReason, MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import { strikeWithHelper } from "../battle/bossRoom/blows";
import { ownerCovetedBy } from "../battle/bossRoom/ownership";
import { fightOf } from "../battle/bossRoom/Room";
import { profileOf, updateProfile } from "../core/player/profile";
import { FIRST_RESIDENT } from "../social/people/Resident";

/**
 * Map ids of three bosses that differ in their rules: the first pays by rank of damage, the second
 * comes with an activity, and the third belongs to an owner who can be beaten.
 */
const RANKED = 31010;
const GUEST = 31030;
const CONTESTED = 31012;

/**
 * Deals one blow of exactly v to the target, which may be a boss or another player, and returns
 * the client for chaining.
 */
const strike = (client: TestClient, id: number, v: number) =>
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v }] }]);
const countsOf = (client: TestClient) => client.last(CampaignPush.fieldBossCounts)?.c_;

async function fight(mapId: number, ...names: string[]) {
  const server = await startTestServer();
  const clients = names.map((name) => {
    const client = server.login(name);
    client.gm("chapter 30");
    // Strong enough to stand for a while.
    client.gm("level 150");
    return client.send(MapRequest.enter, mapId);
  });
  const [ann, bob] = clients;
  if (!ann || !bob) throw new Error("It takes two");
  // Taken from what ann saw on entering, so life is the boss's health before any blow.
  const boss = ann.last(MapPush.nodes)?.[0];
  // Moves the clock a second at a time, so four seconds are four separate advances and not one
  // jump.
  const play = (ms: number) => {
    for (let played = 0; played < ms; played += SECOND) server.advance(SECOND);
  };
  return { server, ann, bob, boss: boss?.id ?? 0, life: boss?.hp ?? 0, play };
}

describe("a field boss", () => {
  it("shows everybody's damage, residents' too, pays by rank and revives with nobody there", async () => {
    const { server, ann, bob, boss, life, play } = await fight(RANKED, "ann", "bob");
    expect(ann.last(MapPush.rolesEntered)).toMatchObject([{ id: bob.id }]);
    // Half and a fifth leave three tenths of the life, so the boss stands while the residents join
    // in for four seconds.
    strike(ann, boss, Math.floor(life / 2));
    strike(bob, boss, Math.floor(life / 5));
    play(4 * SECOND);
    const { o, rank = [] } = bob.last(MapPush.damageRank)?.[boss] ?? {};
    // The first value is bob's own place, second behind ann.
    expect([o, ...rank.slice(0, 2)]).toMatchObject([2, { u: ann.id, n: "S1.ann" }, { u: bob.id }]);
    // More than two entries means that residents have dealt damage as well.
    expect(rank.length).toBeGreaterThan(2);

    // More than the boss has left, so it falls for certain. Bob is named as the one who felled it,
    // yet ann's half of the damage still earns the larger prize.
    strike(bob, boss, life);
    const prizes = [ann, bob].map((client) =>
      client.last(MapPush.result)?.awards?.find(({ tid }) => tid === 100101401),
    );
    // The Infinity makes the test fail if bob has received no prize at all.
    expect(prizes[0]?.count).toBeGreaterThan(prizes[1]?.count ?? Infinity);
    expect([countsOf(ann), countsOf(bob)]).toEqual([4, 4]);
    expect(ann.last(CampaignPush.bossCamps)?.[RANKED]).toMatchObject({ h: 0, fn: "bob" });
    expect(ann.attempt(CampaignRequest.checkEntry, RANKED)).toContain("shura11");

    // Both players may be gone from the fight by now: the boss comes back with its full life after
    // five minutes.
    server.advance(5 * MINUTE);
    expect(ann.last(CampaignPush.bossCamps)?.[RANKED]).toMatchObject({ h: life, atktime: 0 });
    expect(ann.send(CampaignRequest.checkEntry, RANKED).last(CampaignPush.entryAllowed)).toEqual({ mapId: RANKED });
    ann.logout();
    server.advance(HOUR);
    // One challenge was spent out of five. An hour restores it for ann, who was logged out, as
    // well as for bob, who stayed.
    expect([countsOf(server.login("ann")), countsOf(bob)]).toEqual([5, 5]);
  });

  it("keeps nobody waiting who has come too late to strike it", async () => {
    const { ann, bob, boss, life } = await fight(RANKED, "ann", "bob");
    strike(ann, boss, life);
    const exits = [ann, bob].map((client) => client.last(MapPush.forcedExit));
    // Ann, who struck, is not forced out, while bob has dealt no damage and is sent away at once.
    expect(exits).toEqual([undefined, { t: ExitReason.Ended }]);

    expect(bob.attempt(MapRequest.enter, RANKED)).toContain("just fallen");
    expect(bob.last(MapPush.forcedExit)).toEqual({ t: ExitReason.Silent });
  });

  it("sends no prize after a player who has lost his link there and spent his last challenge at another", async () => {
    const { server, ann, bob, boss, life } = await fight(RANKED, "ann", "bob");
    // A single point of damage puts ann among those who fought before she loses her link.
    strike(ann, boss, 1);
    ann.logout();
    const back = server.login("ann");
    const others = campsOfType(CampType.FieldBoss).filter(({ mapid }) => mapid !== RANKED);
    // Five other bosses, each felled with one blow of its full life, use up the five challenges.
    for (const { mapid } of others.slice(0, 5)) {
      const { id = 0, hp = 0 } = back.send(MapRequest.enter, mapid).last(MapPush.nodes)?.[0] ?? {};
      strike(back, id, hp);
    }
    expect(countsOf(back)).toBe(0);
    strike(bob, boss, life);
    // With no challenge left to pay for it, her part in the first fight earns no mail when bob
    // ends it.
    expect(back.pushes(MailPush.some).flat()).not.toContainEqual(
      expect.objectContaining({ key: "boss_felled_absent" }),
    );
  });

  it("makes whoever leaves it wait a moment before he comes back", async () => {
    const { server, ann } = await fight(RANKED, "ann", "bob");
    ann.send(MapRequest.exit);
    const { h, entrytime = 0 } = ann.last(CampaignPush.bossCamps)?.[RANKED] ?? {};
    // The boss is still alive, so the refusal below comes from the wait and not from its death.
    expect(h).toBeGreaterThan(0);
    const wait = entrytime - ann.onServer(({ second }) => second);
    expect(wait).toBeGreaterThan(0);
    expect(ann.attempt(CampaignRequest.checkEntry, RANKED)).toContain("shura12");
    // The entry time is given in seconds while the clock advances in milliseconds, hence the
    // factor.
    server.advance(wait * SECOND);
    expect(ann.send(CampaignRequest.checkEntry, RANKED).last(CampaignPush.entryAllowed)).toEqual({ mapId: RANKED });
  });

  it("goes to whoever beats its owner, and no guild mate can", async () => {
    const { ann, bob, boss, life } = await fight(CONTESTED, "ann", "bob");
    // The first blow, however small, makes ann the owner.
    strike(ann, boss, 1);
    expect(bob.last(MapPush.bossBelong)).toMatchObject({ id: boss, uid: ann.id, name: "ann" });

    const joinGuild = (client: TestClient, familyid: number) =>
      client.onServer((player) => updateProfile(player, { familyid }));
    for (const client of [ann, bob]) joinGuild(client, 7);
    // Both are in guild 7, so even a blow this large produces no hit.
    expect(strike(bob, ann.id, 1e9).pushes(MapPush.hits)).toEqual([]);
    // Guild 0 stands for none. The same blow now strikes ann down and hands the boss to bob.
    joinGuild(bob, 0);
    strike(bob, ann.id, 1e9);
    expect(bob.last(MapPush.bossBelong)).toMatchObject({ id: boss, uid: bob.id });
    expect(ann.last(MapPush.revival)?.relivetime).toBeGreaterThan(0);
    // Ann is waiting for her revival and cannot strike back in the meantime.
    expect(strike(ann, bob.id, 1e9).pushes(MapPush.hits)).toEqual([]);

    strike(bob, boss, life);
    expect(ann.last(MapPush.nodes)?.[0]?.s).toBe(NodeState.Gone);
    // Ann's result names bob, who owned the boss when it fell.
    expect(ann.last(MapPush.result)).toMatchObject({ owner_player: { name: "bob" } });
  });

  it("is wanted by one of three residents, who strikes its owner down for it", async () => {
    const { ann, boss } = await fight(CONTESTED, "ann", "bob");
    strike(ann, boss, 1);
    const [first, second, third] = [0, 1, 2].map((index) => FIRST_RESIDENT + index);
    const victims = [first, second, third].map((id = 0) => {
      ann.onServer((player) => {
        const room = found(fightOf(player)?.room, "no fight");
        // Gives the resident a fresh place in the fight, unhurt and ready to strike at once.
        room.helpers[id] = { wounds: 0, nextBlowAt: player.now };
        // Strikes at least once and goes on while ann owns the boss and this resident covets it.
        // It ends when she falls, or after one blow if he has no such wish.
        do strikeWithHelper(player.world, room, id, 1);
        while (room.bosses[0]?.owner === player.id && ownerCovetedBy(player.world, room, id) === player.id);
      });
      return ann.last(MapPush.hits)?.[0]?.l[0]?.id;
    });
    // The first target of each resident's last blow is compared: one of the three went for ann,
    // the other two for something else.
    expect(victims.filter((id) => id === ann.id)).toHaveLength(1);
    expect(ann.last(MapPush.revival)?.relivetime).toBeGreaterThan(0);
    expect(ann.last(MapPush.bossBelong)?.uid).toBeGreaterThanOrEqual(FIRST_RESIDENT);
  });

  it("comes for a few days with its activity, and gives what that adds", async () => {
    const { server, ann } = await fight(RANKED, "ann", "bob");
    const stateOfGuest = () => ann.last(CampaignPush.bossCamps)?.[GUEST];
    ann.send(MapRequest.exit);
    // Before its activity the boss has no health listed, and entry is refused.
    expect(stateOfGuest()?.h).toBeUndefined();
    expect(ann.attempt(CampaignRequest.checkEntry, GUEST)).toContain("not about");
    server.advance(13 * DAY);
    expect(stateOfGuest()?.h).toBeGreaterThan(0);
    // Picks the points out of the awards, so that other goods in the result do not matter.
    const points = () => ann.last(MapPush.result)?.awards?.filter(({ tid }) => tid === Currency.point);
    const { id = 0, hp = 0 } = ann.send(MapRequest.enter, GUEST).last(MapPush.nodes)?.[0] ?? {};
    strike(ann, id, hp);
    expect(points()).toEqual([{ tid: Currency.point, count: 40 }]);
    const progress = ann.last(FunnyPush.progress)?.find(({ id }) => id === ActivityType.FieldBosses);
    expect(progress?.actData.p1).toBe(1);
    ann.send(MapRequest.exit);

    // Its last day ends in the middle of a fight.
    const toMidnight = ann.onServer(({ now }) => startOfDay(now) + 4 * DAY - now);
    server.advance(toMidnight - SECOND);
    ann.send(MapRequest.enter, GUEST);
    server.advance(2 * SECOND);
    expect(stateOfGuest()?.h).toBeUndefined();
    // The boss is no longer listed, but the fight begun before midnight can still be finished.
    strike(ann, id, hp);
    expect(points()).toEqual([{ tid: Currency.point, count: 40 }]);
  });
});

it("sells no challenge of a boss that is still closed to the player", async () => {
  const ann = (await startTestServer()).login("ann");
  // Plenty of points, so that a refusal cannot come from a lack of money.
  ann.onServer((player) => updateProfile(player, { point: 1000 }));
  const purchases = [
    [CampaignRequest.crossBoss, CrossBossOp.Buy, 0],
    [CampaignRequest.buyPalace, 1],
    [DarkShadowRequest.buyHarmony, null],
    [ShuraRequest.buy],
  ] as const;
  // An attempt that succeeds gives undefined, so a defined value means the purchase was refused.
  // The id is added to show which one failed.
  for (const [id, ...args] of purchases) expect(ann.attempt(id, ...args), String(id)).toBeDefined();
  // A refusal must come before the charge, so the points are untouched.
  expect(ann.onServer(profileOf).point).toBe(1000);
});
