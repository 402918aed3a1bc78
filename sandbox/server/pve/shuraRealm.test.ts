/*
 * Plays several boss modes end to end: the shura realm, demons, the world boss and the guild's
 * monsters. Each test starts a server of its own, logs players in, sends requests as a client
 * would and reads the pushes that come back. Waits and opening hours are reached by advancing the
 * server's clock. Where no request would do, onServer reaches into the state of the player or the
 * room, for instance to take the helpers out of a fight.
 */
import { SampleBuff } from "@sandbox/content/battle/sampleSkills";
import { DAY, found, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { BuffEffectType } from "@/battle/buffs/buffKinds";
import { RoomRequest } from "@/battle/room/protocol";
import { bossNodeId, NEXT_BOSS } from "@/battle/room/rules";
import { CommonPush, CommonRequest } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { BidPush, BidRequest, BidType } from "@/guild/bids/protocol";
import { FoundingKind, GuildOp, GuildRequest } from "@/guild/model/protocol";
import { AdventPush, AdventRequest } from "@/pve/adventKing/protocol";
import { adventSteps } from "@/pve/adventKing/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { MONSTER_TICKET } from "@/pve/monsterCamp/protocol";
import { SHURA_UI_DATA, ShuraRequest } from "@/pve/shura/protocol";
import { shuraLimits } from "@/pve/shura/rules";
import { DemonRequest } from "@/pve/ultimateDemon/protocol";
import { CardPush } from "@/shop/cards/protocol";
import { MailPush } from "@/social/mail/protocol";
import { ExitReason, MapPush, MapRequest } from "@/world/map/protocol";
import { fightOf } from "../battle/bossRoom/Room";
import { countOf, give } from "../core/goods/inventory";
import { createGuild, guildOf } from "../guild/guilds";
import { part } from "../guild/membership";
import { residents } from "../social/people/people";

type Server = Awaited<ReturnType<typeof startTestServer>>;

const SHURA_MAP = 31100;
/**
 * Other ids are counted from these: DEMON_MAP + 3 is a demon of a higher tier, and the node of the
 * rare monster is derived from GUILD_MAP.
 */
const DEMON_MAP = 31110;
const WORLD_MAP = 31120;
const GUILD_MAP = 31132;

/**
 * Unlocks the features and raises the level, so that the tests meet the rules of the modes and not
 * those of a new player. The points pay, among other things, for the challenge bought in the shura
 * realm.
 */
function join(server: Server, name: string): TestClient {
  const client = server.login(name);
  client.gm("unlock");
  client.gm("level 90");
  client.onServer((player) => give(player, [{ tid: Currency.point, count: 5000 }], GoodsReason.Quiet));
  return client;
}

/** Lets the clock run to this hour of the day, today or tomorrow. */
function advanceTo(server: Server, client: TestClient, hour: number): void {
  // At 09:30, hour 11 gives a wait of an hour and a half. At 12:00 it gives minus one hour, so a
  // day is added and the wait is 23 hours. At exactly 11:00 the wait of 0 also becomes a whole
  // day.
  const wait = hour * HOUR - client.onServer(({ now }) => now - startOfDay(now));
  server.advance(wait > 0 ? wait : wait + DAY);
}

/** The map's bosses, without anybody who would interfere. */
function enter(client: TestClient, mapId: number): { id: number; life: number }[] {
  const nodes = client.send(MapRequest.enter, mapId).last(MapPush.nodes) ?? [];
  // The helpers can be removed only after the entry, which is what puts the player into a room. If
  // there is no fight, nothing is changed.
  client.onServer((player) => {
    const room = fightOf(player)?.room;
    if (room) room.helpers = {};
  });
  return nodes.map((node) => ({ id: node?.id ?? 0, life: node?.hp ?? 0 }));
}

/**
 * Nodes list their buffs by template id, so an effect has to be turned into the ids of all its
 * templates before the two can be compared.
 */
const buffsOf = (effect: number): number[] =>
  TemplateManager.getRows("bufftemp")
    .filter(({ type }) => type === effect)
    .map(({ id }) => id);

/**
 * Reports one hit of v on the target id. The tests fell a boss with a single hit of its whole
 * life, or of far more.
 */
const strike = (client: TestClient, id = 0, v = 0) => client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v }] }]);

it("spends a challenge of the shura realm for a victory, pays the first one more, and gives challenges back", async () => {
  const server = await startTestServer();
  const ann = join(server, "ann");
  const { most, interval } = shuraLimits();
  // Asking for the interface data makes the server credit the time passed and push the count, so
  // this reads a fresh number.
  const left = () => ann.send(CommonRequest.uiData, SHURA_UI_DATA).last(CampaignPush.taleBoss)?.taleNum;
  const win = () => {
    const [boss] = enter(ann, SHURA_MAP);
    return strike(ann, boss?.id, boss?.life).last(MapPush.result)?.awards?.length ?? 0;
  };
  const first = win();
  // Nobody has asked for this list: settling the first victory pushes it to everybody online.
  expect(ann.last(CampaignPush.taleBossList)).toMatchObject({ [SHURA_MAP]: { fn: "ann", beaten: true } });
  expect(left()).toBe(most - 1);
  ann.send(MapRequest.exit);
  expect(ann.attempt(MapRequest.enter, SHURA_MAP)).toContain("too soon");
  // Long enough for the wait after leaving. Ann has won, so the rest after a defeat does not hold
  // her up as well.
  server.advance(11 * SECOND);
  // The boss is marked as beaten by now, so the share for a first victory is missing from the
  // prize.
  expect(win()).toBeLessThan(first);

  // Two victories have left most - 2, and the purchase brings that back to most - 1.
  ann.send(ShuraRequest.buy);
  expect(left()).toBe(most - 1);
  server.advance(interval * SECOND);
  // Reads the last push without calling left(), whose request would itself cause one. The number
  // can be full only if the timer has told her.
  expect(ann.last(CampaignPush.taleBoss)?.taleNum, "told unasked").toBe(most);
});

// The same rule is checked in four modes, each of which handles its entries in its own way.
it.each([SHURA_MAP, DEMON_MAP, WORLD_MAP, GUILD_MAP])(
  "keeps nobody waiting who has lost his link, but whoever has left: map %i",
  async (mapId) => {
    const server = await startTestServer();
    const ann = join(server, "ann");
    // The guild map admits members only, and the world boss is there only at certain hours, so
    // both are arranged for every case.
    ann.onServer((player) => createGuild(player.world, "云岫", player));
    advanceTo(server, ann, 11);
    ann.send(MapRequest.enter, mapId).logout();
    // Had the lost link started the wait, this entry would already be refused. Only the exit after
    // it may start one.
    const back = server.login("ann").send(MapRequest.enter, mapId).send(MapRequest.exit);
    expect(back.attempt(MapRequest.enter, mapId)).toContain("too soon");
  },
);

it("sends the prize of a boss after a player whose link was lost just before it fell, but not after one who had left", async () => {
  const server = await startTestServer();
  // All four hurt the boss and differ only in where they are when it falls: ann has lost her link,
  // cid has left first, dan is back but fights elsewhere, and bob strikes the last blow.
  const [ann, bob, cid, dan] = [join(server, "ann"), join(server, "bob"), join(server, "cid"), join(server, "dan")];
  advanceTo(server, ann, 11);
  for (const client of [ann, bob, cid, dan]) {
    const [boss] = enter(client, WORLD_MAP);
    strike(client, boss?.id, 10);
  }
  // Taken before ann logs out, because it is read from the room she is fighting in.
  const bossId = ann.onServer((player) => fightOf(player)?.room.bosses[0]?.id);
  ann.logout();
  cid.send(MapRequest.exit).logout();
  dan.logout();
  const back = server.login("dan").send(MapRequest.enter, SHURA_MAP);
  strike(bob, bossId, 1e15);
  // Ann and cid log in after the boss has fallen, while dan was online at that moment, so both
  // kinds of mail push are searched.
  const letters = [server.login("ann"), server.login("cid"), back].map((client) =>
    [...client.pushes(MailPush.all), ...client.pushes(MailPush.some)].flat(),
  );
  const arePaid = letters.map((mails) => mails.some(({ key }) => key === "boss_felled_absent"));
  expect(arePaid).toEqual([true, false, true]);
  // The prize must not pull dan out of the fight he has begun meanwhile.
  expect(back.onServer((player) => fightOf(player)?.room.mapId)).toBe(SHURA_MAP);
});

it("lets the players fight over a demon, and tells everybody whose it is and when it revives", async () => {
  const server = await startTestServer();
  const [ann, bob] = [join(server, "ann"), join(server, "bob")];
  const [demon] = enter(ann, DEMON_MAP);
  enter(bob, DEMON_MAP);
  // The first to hurt the demon becomes its owner, which bob is told as well.
  strike(ann, demon?.id, 10);
  expect(bob.last(CampaignPush.ultimate)?.info?.[1]).toMatchObject({ onn: "ann" });
  // Ann has to fall first: with her out of the way, bob's blow makes the demon his.
  strike(bob, ann.id, 1e12);
  // This life was read before ann took 10 of it, so the blow is more than enough.
  strike(bob, demon?.id, demon?.life);
  expect(ann.last(MapPush.luckyRoll), "all who have hurt it roll for its treasure").toHaveLength(2);
  const state = bob.last(CampaignPush.ultimate)?.info?.[1];
  expect(state).toMatchObject({ onn: "bob", h: 0 });
  // While the demon is dead, this time lies ahead of the present second: it is when the demon
  // revives.
  expect(state?.atktime).toBeGreaterThan(bob.onServer(({ second }) => second));
  expect(ann.attempt(MapRequest.enter, DEMON_MAP)).toContain("has not revived");
  expect(ann.last(CommonPush.tip)).toEqual({ key: "foe_gone" });
  expect(ann.attempt(MapRequest.enter, DEMON_MAP + 3), "a higher tier").toContain("out of reach");

  expect(ann.attempt(DemonRequest.follow, 4), "nobody waits for what he can't fight").toContain("out of reach");
  ann.send(DemonRequest.follow, 1);
  expect(ann.last(CampaignPush.ultimate)?.sel).toBe(1);
  // Outlasts the time until the revival. Ann follows this demon and hears of it without asking.
  server.advance(21 * MINUTE);
  expect(ann.last(CampaignPush.ultimate)?.info?.[1]?.h).toBeGreaterThan(0);
});

it("gives the world boss one life for all, pays each step once, and mails what was left at the next one", async () => {
  const server = await startTestServer();
  const [ann, bob] = [join(server, "ann"), join(server, "bob")];
  expect(ann.attempt(MapRequest.enter, WORLD_MAP)).toContain("no boss is here");
  advanceTo(server, ann, 11);
  // The life is told in thousandths: 1000 is full, and once bob has taken half and ann her part,
  // it must be below 500.
  expect(ann.last(AdventPush.panel)).toMatchObject({ index: 0, nowstate: 1, hp: 1000, hurt: 0 });
  const [boss] = enter(ann, WORLD_MAP);
  const felt = ann.last(MapPush.nodes)?.[0]?.bfr ?? [];
  expect(felt, "stone is not stunned").not.toContain(SampleBuff.shocked);
  expect(felt, "but wounded by every skill").toEqual(expect.arrayContaining(buffsOf(BuffEffectType.Wound)));

  const life = boss?.life ?? 0;
  const { target: second = 0 } = adventSteps(life)[1] ?? {};
  // One point short of the second step, so that ann may claim the first and is refused the second.
  strike(ann, boss?.id, second - 1);
  enter(bob, WORLD_MAP);
  strike(bob, boss?.id, life / 2);
  expect(ann.send(AdventRequest.panel, null).last(AdventPush.panel)?.hp).toBeLessThan(500);
  expect(ann.send(AdventRequest.ranking, null, CampType.WorldBoss).last(AdventPush.ranking)).toMatchObject({
    o: 1,
    s: second - 1,
  });

  // The new login shows that damage and claims outlast the session.
  ann.logout();
  const again = server.login("ann");
  again.send(AdventRequest.claim, null, 0);
  expect(again.last(AdventPush.fight)?.bin).toBe(1);
  expect(again.attempt(AdventRequest.claim, null, 0)).toContain("nothing to claim");
  expect(again.attempt(AdventRequest.claim, null, 1), "one blow short").toContain("nothing to claim");

  // At this hour the next boss has its turn: the index moves on from 0 to 1, and the damage counts
  // from 0 again.
  advanceTo(server, again, 15);
  expect(again.last(AdventPush.panel)).toMatchObject({ index: 1, hurt: 0 });
  const letters = (client: TestClient) =>
    client
      .pushes(MailPush.some)
      .flat()
      .map(({ key }) => key);
  // Bob has claimed nothing, so his steps come by mail. Ann had already taken the only step she
  // reached.
  expect(letters(bob)).toContain("world_boss_steps");
  expect(letters(again)).not.toContain("world_boss_steps");
});

it("finds a guild a treasure in every fifth monster at the latest, and tells it how near that is", async () => {
  const server = await startTestServer();
  const ann = join(server, "ann");
  ann.send(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "青云盟");
  // Twelve kills hold at least two treasures if one comes with every fifth at the latest, so the
  // count is seen to start again.
  const counts = Array.from({ length: 12 }, () => {
    const [boss] = enter(ann, GUILD_MAP);
    // The client keeps the pushes of earlier rounds, so a new treasure shows only as a longer
    // list.
    const before = ann.pushes(CampaignPush.auctionDrops).length;
    strike(ann, boss?.id, boss?.life);
    const isFound = ann.pushes(CampaignPush.auctionDrops).length > before;
    const { t = 0, c = 0 } = ann.last(CampaignPush.monsterKills) ?? {};
    ann.send(MapRequest.exit);
    server.advance(3 * MINUTE);
    return { t, c, isFound };
  });
  // The count c returns to 0 exactly when a treasure is found, and it must never reach t, the
  // number at which one is due.
  expect(counts.every(({ t, c, isFound }) => c < t && isFound === (c === 0))).toBe(true);

  // The guild's monsters are for its members alone.
  enter(ann, GUILD_MAP);
  // Ann is inside the guild's map when she loses her membership, so she has to be put out of it.
  ann.onServer((player) => part(found(guildOf(player), "no guild"), player, 1));
  expect(ann.last(MapPush.forcedExit)).toEqual({ t: ExitReason.Dismissed });
});

it("lets two guilds fight over a rare monster, whose treasures go to the bids of the winner's guild alone", async () => {
  const server = await startTestServer();
  const [ann, bob] = [join(server, "ann"), join(server, "bob")];
  expect(ann.attempt(MapRequest.enter, GUILD_MAP)).toContain("only for members");
  ann.send(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "青云盟");
  bob.send(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "赤霞盟");
  const common = [ann, bob].map((client) => {
    client.onServer((player) => give(player, [{ tid: MONSTER_TICKET, count: 10 }], GoodsReason.Quiet));
    return enter(client, GUILD_MAP).length;
  });
  // These are the common monsters alone; the rare one appears later, beside them.
  expect(common).toEqual([2, 2]);
  advanceTo(server, ann, 14);
  expect(ann.last(MapPush.unrealCampTimes)).toMatchObject({ [`s_${GUILD_MAP}`]: 1 });
  const rare = ann.last(MapPush.nodes)?.find((node) => node?.sp === 1);
  // The id of the rare monster lies two steps of NEXT_BOSS above that of the map.
  expect(rare?.id).toBe(bossNodeId(GUILD_MAP + 2 * NEXT_BOSS));

  // A monster may have felled one of them meanwhile.
  for (const client of [ann, bob]) client.attempt(RoomRequest.revive);
  // Ann claims the monster by the first blow. Bob then fells her and takes it over, so the
  // treasures must go to his guild and not to hers.
  strike(ann, rare?.id, 10);
  strike(bob, ann.id, 1e12);
  // Counted just before the last blow, so that the difference is the price of this one victory: 2
  // tickets.
  const tickets = bob.onServer((player) => countOf(player, MONSTER_TICKET));
  strike(bob, rare?.id, rare?.hp);
  expect(bob.last(CampaignPush.auctionDrops)).toContainEqual(expect.objectContaining({ p1: 1 }));
  expect(ann.pushes(CampaignPush.auctionDrops)).toHaveLength(0);
  expect(bob.onServer((player) => countOf(player, MONSTER_TICKET))).toBe(tickets - 2);
  expect(bob.last(CardPush.luckyCounts), "the camp's own luck").toEqual({ sk106: 0 });

  const lotsOf = (client: TestClient) => client.send(BidRequest.info).last(BidPush.all)?.lots[BidType.Guild] ?? {};
  const lots = Object.entries(lotsOf(bob));
  expect([lots.length, Object.keys(lotsOf(ann))]).toEqual([3, []]);
  const [[id, { acp = 0 }] = ["0", {}]] = lots;
  bob.send(BidRequest.exchange, 20);
  // Ann knows the id of the lot, but it belongs to bob's guild, so her bid must be refused for
  // whatever reason.
  expect(ann.attempt(BidRequest.bid, BidType.Guild, Number(id), acp)).toBeDefined();
  bob.send(BidRequest.bid, BidType.Guild, Number(id), acp);
  // Outlasts the guild's bidding: the lot reaches bob by mail, and the list is empty again.
  server.advance(HOUR + MINUTE);
  expect(bob.pushes(MailPush.some).flat()).toContainEqual(expect.objectContaining({ key: "guild_bid" }));
  expect(lotsOf(bob)).toEqual({});
  bob.send(MapRequest.exit);
  server.advance(MINUTE);
  expect(enter(bob, GUILD_MAP), "the rare monster is gone").toHaveLength(2);
});

it("frees a contested boss whose owner has left with the others", async () => {
  const server = await startTestServer();
  const ann = join(server, "ann");
  ann.send(MapRequest.enter, DEMON_MAP);
  ann.onServer((player) => {
    const { bosses = [], helpers = {} } = fightOf(player)?.room ?? {};
    // Any resident outside the room will do: as its owner, he stands for one who had claimed the
    // boss and then left.
    const called = residents(player.world).find(({ id }) => !(id in helpers));
    for (const boss of bosses) boss.owner = called?.id;
  });
  ann.send(MapRequest.exit);
  server.advance(MINUTE);
  // An owner who is not there must not keep the boss from the next player, who finds it in its
  // place.
  expect(ann.send(MapRequest.enter, DEMON_MAP).last(MapPush.nodes)).toHaveLength(1);
});
