/*
 * Plays the boss modes end to end. Each case starts a server of its own, lets its clock run to the
 * hour that the mode needs, sends requests as a player would and checks what is pushed back. The
 * attack request carries the damage, so a case picks a fraction of the boss's life to pass a mark
 * or kills with one blow of the whole life. What no request here can arrange or show, such as
 * tickets, helpers or the state of a room, goes through `onServer`.
 */
import { found, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { NEXT_BOSS } from "@/battle/room/rules";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsPush, GoodsReason } from "@/core/goods/protocol";
import { FoundingKind, GuildOp, GuildRequest } from "@/guild/model/protocol";
import { BossJump } from "@/pve/bossHall/protocol";
import { tierGoods } from "@/pve/bossHall/rules";
import { CampaignPush, CampaignRequest, CampCall, MonsterGodState } from "@/pve/campaign/protocol";
import { CrossBossOp } from "@/pve/crossBoss/protocol";
import { DarkShadowPush, DarkShadowRequest, HarmonyOp } from "@/pve/darkShadow/protocol";
import { FirstKillPush, FirstKillRequest, FirstKillReward, FirstKillState } from "@/pve/firstKill/protocol";
import { MONSTER_PACKS, MONSTER_TICKET } from "@/pve/monsterCamp/protocol";
import { MonsterGodOp } from "@/pve/monsterGod/protocol";
import { PALACE_TICKET } from "@/pve/palaceBoss/protocol";
import { VipBossRequest } from "@/pve/vipBoss/protocol";
import { CardPush } from "@/shop/cards/protocol";
import { campPack } from "@/shop/packs/rules";
import { ChatType } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { TeamOp, TeamPush, TeamRequest } from "@/social/teams/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { strikeWithHelper } from "../battle/bossRoom/blows";
import { fightOf, rankingOf } from "../battle/bossRoom/Room";
import { campOfMap } from "../battle/floorCamp";
import { charge, countOf, give } from "../core/goods/inventory";
import { updatePack } from "../shop/packStates";
import { chatterBefore } from "../social/chat/chatter";

type Server = Awaited<ReturnType<typeof startTestServer>>;

const CROSS_MAP = 32220;
const HARMONY_MAP = 32230;
const PALACE_MAP = 32240;
const MONSTER_MAP = 32250;
const GOD_MAP = 32260;
const WORLD_MAP = 31120;
const VIP_MAP = 32200;
const FIELD_MAP = 31014;
const STORY_MAP = 30435;

/** Lets the clock run to this hour of the day, today or tomorrow. */
function advanceTo(server: Server, client: TestClient, hour: number): void {
  // How far the day has gone by the server's clock, not by that of the test process.
  const time = client.onServer(({ now }) => now - startOfDay(now));
  const wait = hour * HOUR - time;
  // From 11:00, hour 22 waits 11 hours. Hour 0 comes out at -11 and so waits 13, up to the next
  // midnight. Asking for the very hour it is gives 0 and so lets a whole day pass.
  server.advance(wait > 0 ? wait : wait + 24 * HOUR);
}

/**
 * One blow of `v` damage at one foe. The result of `send` is handed on, so that a case can read
 * the answer to the blow in the same expression.
 */
const strike = (client: TestClient, id: number, v: number) =>
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v }] }]);

/**
 * The common start: ann alone on a fresh server at the given hour, which may be a fraction such as
 * 12.5. `enter` is bound to ann, so a case with a second player must send his entry itself.
 */
async function arrive(hour: number) {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  advanceTo(server, ann, hour);
  const enter = (mapId: number) => {
    // The first node is taken for the boss. If there is none, id and life fall back to 0, and a
    // blow by that life would do nothing.
    const [boss] = ann.send(MapRequest.enter, mapId).last(MapPush.nodes) ?? [];
    return { id: boss?.id ?? 0, life: boss?.hp ?? 0 };
  };
  return { server, ann, enter };
}

it("pays each damage step against the cross-server boss once, keeps them over a login and shuts at ten", async () => {
  const { server, ann, enter } = await arrive(11);
  const { id, life } = enter(CROSS_MAP);
  strike(ann, id, life / 5);
  const counts = ann.last(CampaignPush.crossBossCounts);
  expect(counts).toMatchObject({ cbrc: 3, cbdrr: 0, dmg: Math.round(life / 5) });
  // A fifth of its life is down: no roll yet, but the next blow falls past the first mark.
  expect(strike(ann, id, life / 10).last(CampaignPush.crossBossRoll)).toMatchObject([{ luck: 1 }]);

  // Nothing is asked for after the new login, so the damage must be told by the login itself.
  ann.logout();
  const again = server.login("ann");
  expect(again.last(CampaignPush.crossBossCounts)?.dmg).toBeGreaterThan(0);
  // The two blows make 0.2 + 0.1 = 0.3 of the life. That covers step 0, which can be claimed once,
  // but not step 4, which is refused with the same words.
  again.send(CampaignRequest.crossBoss, CrossBossOp.Claim, 0);
  expect(again.last(CampaignPush.crossBossCounts)?.cbdrr).toBe(1);
  expect(again.attempt(CampaignRequest.crossBoss, CrossBossOp.Claim, 0)).toContain("nothing to claim");
  expect(again.attempt(CampaignRequest.crossBoss, CrossBossOp.Claim, 4)).toContain("nothing to claim");

  // Ann is the only one who has logged in, so more than five entries mean that the list is filled
  // with others too.
  const ranking = again.send(RankRequest.list, RankType.CROSS_BOSS_RANK_SELF).last(RankPush.list);
  expect(ranking?.order).toBeGreaterThan(0);
  expect(ranking?.rank?.length).toBeGreaterThan(5);
  const guilds = again.send(RankRequest.list, RankType.CROSS_BOSS_RANK_FAMILY).last(RankPush.list);
  expect(guilds?.rank?.[0]?.familyn).toBeTruthy();

  // She must stand in the room at closing time, or there would be nobody to send out.
  again.send(MapRequest.enter, CROSS_MAP);
  advanceTo(server, again, 22);
  // `advanceTo` stops exactly on the hour. One more second carries the clock past it, and by then
  // she must have been sent out exactly once.
  server.advance(SECOND);
  expect(again.pushes(MapPush.forcedExit)).toHaveLength(1);
});

it("ranks and pays the players of each band among themselves", async () => {
  const { server, ann } = await arrive(11);
  const bob = server.login("bob");
  bob.gm("unlock");
  // Moves bob into another band than ann's, which is why he fights on the next map.
  bob.gm("rebirth 10 4");
  for (let fight = 0; fight < 2; fight++) {
    for (const [client, mapId] of [
      [ann, CROSS_MAP],
      [bob, CROSS_MAP + 1],
    ] as const) {
      // The `enter` of `arrive` would send ann, so the entry is written out here for either
      // client.
      const [boss] = client.send(MapRequest.enter, mapId).last(MapPush.nodes) ?? [];
      strike(client, boss?.id ?? 0, boss?.hp ?? 0);
      client.send(MapRequest.exit);
    }
    server.advance(10 * MINUTE);
  }
  // The name at the top of the list as this client gets it. Both ask for the same rank type, so
  // different leaders show that the server chooses the band by who asks.
  const leaderFor = (client: TestClient) =>
    client.send(RankRequest.list, RankType.CROSS_BOSS_RANK_SELF).last(RankPush.list)?.rank?.[0]?.name;
  expect([leaderFor(ann), leaderFor(bob)]).toEqual(["ann", "bob"]);

  // It is 11:20 after two rounds of ten minutes, so this waits 12 hours and 40 minutes. Passing
  // midnight is what sends the reward mails.
  advanceTo(server, ann, 0);
  const goldOf = (client: TestClient) =>
    client
      .pushes(MailPush.some)
      .flat()
      .find(({ key }) => key === "rank_reward")?.count2;
  // The gold is the second entry of these previews, the one that the mail has as `count2`.
  const goldIn = (preview: string) => previewGoods(preview)[1]?.count;
  expect([goldOf(ann), goldOf(bob)]).toEqual([goldIn("455_0_1"), goldIn("455_4_1")]);
  // The comparison above would also hold if neither mail had come and neither preview had gold,
  // with undefined on both sides. This one fails then.
  expect(goldOf(bob)).toBeGreaterThan(goldOf(ann) ?? 0);
});

it("has rivals in the list for whoever does his part against a boss, until he has fought often", async () => {
  const { server, ann, enter } = await arrive(11);
  ann.gm("rebirth 30 1");
  // One whole visit: 0.3 of the life, out again, a minute's pause, then the place in the list. A
  // higher number is a worse place.
  const placeAfterFight = () => {
    const { id, life } = enter(CROSS_MAP + 3);
    strike(ann, id, 0.3 * life);
    ann.send(MapRequest.exit);
    server.advance(MINUTE);
    return ann.send(RankRequest.list, RankType.CROSS_BOSS_RANK_SELF).last(RankPush.list)?.order;
  };
  // The array is filled from left to right, so the visits happen in this order. The second place
  // is passed over, and a missing one becomes 0.
  const [first = 0, , last = 0] = [placeAfterFight(), placeAfterFight(), placeAfterFight()];
  // With the last place at 3, the first must have been 6 or worse. The rivals thus fall behind as
  // she fights more often.
  expect(first).toBeGreaterThan(last + 2);
  // Without this, a missing last place, turned into 0, would pass as the best of all.
  expect(last).toBeGreaterThan(0);
});

it("brings the harmony boss back for the day's next challenge, but not past its hour", async () => {
  const { server, ann, enter } = await arrive(18);
  // An hour too early the panel can be asked for, but shows no life.
  expect(ann.send(DarkShadowRequest.harmonyBoss, HarmonyOp.Info).last(DarkShadowPush.harmonyPanel)?.hp).toBe(0);
  advanceTo(server, ann, 19);
  // Here the panel is not asked for: the boss's coming has to be pushed.
  expect(ann.last(DarkShadowPush.harmonyPanel)?.hp).toBeGreaterThan(0);
  const { id, life } = enter(HARMONY_MAP);
  strike(ann, id, life);
  // One blow of the whole life passes all marks at once, yet each still brings a push of its own,
  // in rising order.
  expect(ann.pushes(CampaignPush.crossBossRoll).map(([first]) => first?.luck)).toEqual([1, 2, 3]);
  const reasons = ann.pushes(GoodsPush.gained).map(({ reason }) => reason);
  expect(reasons, "the list of the rolls is not hidden by a reward box").not.toContain(GoodsReason.Reward);
  expect(ann.last(MapPush.result)?.awards?.length).toBeGreaterThan(0);
  expect(ann.last(DarkShadowPush.harmonyCounts)?.hmbrc).toBe(1);
  // Read anew at each call, because the clock is moved on between the checks.
  const second = () => ann.onServer(({ now }) => now / SECOND);
  // The clock has not moved since the blow, so the return can be compared exactly: 600 seconds
  // after the win, rounded up to a whole second.
  expect(ann.last(DarkShadowPush.harmonyPanel)).toMatchObject({
    hp: 0,
    name: "ann",
    score: life,
    time: Math.ceil(second() + 600),
  });
  // The ten minutes are long over at 19:55, so the boss is back. After this win the same pause
  // would end at 20:05. The panel must name a time more than 20 hours off instead, which is on the
  // next day.
  server.advance(55 * MINUTE);
  strike(ann, enter(HARMONY_MAP).id, life);
  expect(ann.last(DarkShadowPush.harmonyCounts)?.hmbrc).toBe(0);
  expect(ann.last(DarkShadowPush.harmonyPanel)?.time).toBeGreaterThan(second() + 20 * 3600);
});

it("brings a monster god in each of the day's rounds", async () => {
  const { server, ann, enter } = await arrive(11);
  const stateOf = () => ann.send(CampaignRequest.monsterGod, MonsterGodOp.Info).last(CampaignPush.monsterGod);
  // Before the first round the panel names its beginning: midnight plus 12 hours, in seconds.
  expect(stateOf()).toMatchObject({ state: 0, time: ann.onServer(({ now }) => startOfDay(now) / SECOND) + 12 * 3600 });
  advanceTo(server, ann, 12);
  expect(ann.last(CampaignPush.monsterGod)?.state).toBe(MonsterGodState.Up);
  const { id, life } = enter(GOD_MAP);
  strike(ann, id, life);
  // Taken from the same day's midnight, because the win in the noon round must point to the
  // evening round at 20:00 and not to tomorrow.
  const evening = ann.onServer(({ now }) => startOfDay(now) / SECOND) + 20 * 3600;
  expect(ann.last(CampaignPush.monsterGod)).toMatchObject({ state: MonsterGodState.Over, nhp: 0, time: evening });
  advanceTo(server, ann, 20);
  // The evening round is looked at on the neighbouring map, not on the one where the god was
  // killed at noon.
  expect(enter(GOD_MAP + 1).life).toBeGreaterThan(0);
});

it.each([
  ["monster god", GOD_MAP, 12, RankType.MGOD_SELF],
  ["world boss", WORLD_MAP, 11, RankType.crossboss],
] as const)("lists what a resident does to the %s at the player's side", async (_name, mapId, hour, list) => {
  const { ann, enter } = await arrive(hour);
  enter(mapId);
  // Lets a helper of ann's room strike three times and hands out his id. Object keys are strings,
  // hence the conversion to numbers. `found` stops the case with a clear message if there is no
  // fight or no helper.
  const helper = ann.onServer((player) => {
    const room = found(fightOf(player)?.room, "no fight");
    const [id] = Object.keys(room.helpers).map(Number);
    for (let blow = 0; blow < 3; blow++) strikeWithHelper(player.world, room, found(id, "nobody helps"), Infinity);
    return id;
  });
  // Ann has not struck at all, so the helper must lead the list that she is shown.
  expect(ann.send(RankRequest.list, list).last(RankPush.list)?.rank?.[0]?.uid).toBe(helper);
});

it("calls the guild to the monster god, and nobody without one", async () => {
  const { ann } = await arrive(12);
  const words = `[font%color=#f5c65a]魔神[/font][a%href=event:sk=${BossJump.God}][u]速来助战[/u][/a]`;
  // `attempt` gives the text of the refusal, or undefined if the request went through.
  const call = (text = words) => ann.attempt(GuildRequest.operate, GuildOp.Invite, null, null, text);
  expect(call()).toContain("not in such a room");
  // Founding a guild comes next, and the points are given beforehand so that it can be paid.
  ann.onServer((player) => give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet));
  ann.send(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "新盟");
  expect(call()).toBeUndefined();
  expect(ann.last(ChatPush.line)).toMatchObject({ op: ChatType.CHANNEL_13, name: "ann", text: words });
  // A call may not be worded freely. Another colour with a size, a link to another target and a
  // tag of another kind are each refused, though ann now has a guild and stands in the room.
  for (const forged of ["[font%color=#ff0000%size=50]停机[/font]", "[a%href=event:sk=1]点我[/a]", "[name]被封号"]) {
    expect(call(forged)).toContain("no call has");
  }
});

it("lets residents call to the camps, and above all to what is there for an hour only", async () => {
  const { server, ann } = await arrive(11);
  // The camps that the residents' recent chatter calls to. Lines without a camp drop out through
  // the empty list, and the set makes repeated calls count once.
  const calls = () => new Set(ann.onServer((player) => chatterBefore(player)).flatMap(({ ac }) => ac ?? []));
  expect(calls()).toEqual(new Set([CampCall.Monster]));
  // Half past the hour, so that the chatter looked back on holds no call from before the round.
  // The god then displaces the monster camp, because the last open entry of `HAUNTS` wins.
  advanceTo(server, ann, 12.5);
  expect(calls()).toEqual(new Set([CampCall.God]));
  advanceTo(server, ann, 13.5);
  expect(calls()).toEqual(new Set([CampCall.Palace]));
});

it("gives the palace's hoard to the owner with a ticket, and names him", async () => {
  const { server, ann, enter } = await arrive(12.5);
  // The answer to the same entry request, before and after the palace opens at 13:00.
  const answer = () => ann.send(CampaignRequest.enterPalace, 1, 82).last(CampaignPush.palaceEntry)?.s;
  expect(answer()).toBe(0);
  advanceTo(server, ann, 13);
  expect(answer()).toBe(1);
  const tickets = () => ann.onServer((player) => countOf(player, PALACE_TICKET));
  // Read before the entry, so the check at the end covers the entry and the win together and does
  // not tell which of them takes the ticket.
  const before = tickets();
  const { id, life } = enter(PALACE_MAP);
  expect(ann.send(MapRequest.bossList, PALACE_MAP).last(MapPush.bossList)).toHaveLength(3);
  strike(ann, id, life);
  expect(ann.last(MapPush.result)?.awards?.length).toBeGreaterThan(0);
  expect(ann.last(CampaignPush.palaceBoss)?.n?.at(-1)).toBe("ann");
  expect([before, tickets()]).toEqual([2, 1]);
});

it("pays a ticket for each monster, tells what the visit has given, and closes the camp for a moment", async () => {
  const { ann, enter } = await arrive(11);
  // Several monsters share this map. Their ids lie `NEXT_BOSS` apart, so `id` is the first and `id
  // + NEXT_BOSS` the second.
  const { id, life } = enter(MONSTER_MAP);
  strike(ann, id, life);
  const [first] = ann.last(CampaignPush.mapRewards)?.goods ?? [];
  strike(ann, id + NEXT_BOSS, life);
  // The push holds the sum of the visit and not the last spoils: two equal monsters give twice the
  // first count.
  expect(ann.last(CampaignPush.mapRewards)?.goods[0]).toEqual({ tid: first?.tid, count: 2 * (first?.count ?? 0) });
  expect(ann.onServer((player) => countOf(player, MONSTER_TICKET))).toBe(3);
  // Three tickets are left after two monsters. Taking two away leaves one, so the third monster
  // uses up the last and brings the tip.
  ann.onServer((player) => charge(player, [{ tid: MONSTER_TICKET, count: 2 }], GoodsReason.Use));
  strike(ann, id + 2 * NEXT_BOSS, life);
  expect(ann.last(CommonPush.tip)).toEqual({ key: "monster_camp_spent" });
  ann.send(MapRequest.exit);
  expect(ann.last(MapPush.leaveTime)).toHaveProperty("ymjt");
});

it.each([
  ["the boss", FIELD_MAP],
  ["one of several monsters", MONSTER_MAP],
])("lets a resident now and then do more to %s than a player who is far too strong for it", async (_foe, mapId) => {
  const { server, ann, enter } = await arrive(11);
  // Makes ann far too strong for the foes, the case in which a resident would otherwise have no
  // chance.
  ann.gm("level 300");
  const visits = 25;
  let victories = 0;
  for (let visit = 0; visit < visits; visit++) {
    const { id, life } = enter(mapId);
    const boss = () => ann.onServer((player) => found(fightOf(player)?.room.bosses[0], "no boss"));
    // Every visit begins with full life and an empty damage table, so that the ranking tells of
    // this visit alone.
    ann.onServer((player) => Object.assign(fightOf(player)?.room.bosses[0] ?? {}, { life, damage: {} }));
    for (let second = 0; second < 12; second++) {
      // Twelve blows of a thirtieth make 0.4 of the life. Ann alone cannot end the fight, and the
      // residents have the seconds between to strike.
      strike(ann, id, life / 30);
      server.advance(SECOND);
    }
    if (rankingOf(boss())[0] === ann.id) victories++;
    ann.send(MapRequest.exit);
    server.advance(MINUTE);
  }
  // Of 25 visits she must win 13 to 24: most of them, but not all. The margin is wide because
  // chance has a part in it.
  expect(victories).toBeGreaterThan(visits / 2);
  expect(victories).toBeLessThan(visits);
});

it("doubles the spoils while luck lasts, and adds to them for a team that is in the camp", async () => {
  const { ann, enter } = await arrive(11);
  const { id, life } = enter(MONSTER_MAP);
  // Gives the sum of the visit after this monster, not its own share, which is why the checks
  // below subtract the earlier ones.
  const spoilsAfter = (place: number) => {
    strike(ann, id + place * NEXT_BOSS, life);
    return ann.last(CampaignPush.mapRewards)?.goods[0]?.count ?? 0;
  };
  const plain = spoilsAfter(0);
  // A push of lucky counts may carry a single field, so all of them are laid over each other and
  // the latest value of a field wins.
  const luck = () => Object.assign({}, ...ann.pushes(CardPush.luckyCounts)).lck70;
  ann.gm("vip 5");
  expect(luck(), "told at once, whatever has raised the grade").toBe(2);
  const lucky = spoilsAfter(1) - plain;
  // The second monster gives twice the first, and one of the two lucky victories is spent.
  expect([lucky, luck()]).toEqual([2 * plain, 1]);

  const [guest] = ann.send(TeamRequest.monster, TeamOp.Candidates, MONSTER_MAP).last(TeamPush.candidates) ?? [];
  ann.send(TeamRequest.monster, TeamOp.Form, MONSTER_MAP, null, [ann.id, guest?.uid ?? 0]);
  // One lucky victory is still left, so the third monster is doubled too, and the team adds a
  // tenth: 20 would become 22, rounded down.
  expect(spoilsAfter(2) - lucky - plain).toBe(Math.floor(lucky * 1.1));
  ann.send(MapRequest.exit);
  expect(ann.last(TeamPush.own)).toEqual({});
});

it("adds a pack's share also to what a monster gives no more than a piece or two of", async () => {
  const { server, ann, enter } = await arrive(11);
  const pack = found(campPack(MONSTER_PACKS[0] ?? 0), "no such pack");
  ann.onServer((player) => {
    updatePack(player, pack, { count: 1 });
    // Five monsters are to be paid for below, more than the case before this pack had tickets for.
    give(player, [{ tid: MONSTER_TICKET, count: 10 }], GoodsReason.Quiet);
  });
  const { id, life } = enter(MONSTER_MAP);
  for (const place of [0, 1, 2]) strike(ann, id + place * NEXT_BOSS, life);
  // Gives the camp time to bring its monsters back, so that the first two can be killed again.
  server.advance(MINUTE);
  for (const place of [0, 1]) strike(ann, id + place * NEXT_BOSS, life);
  const each = tierGoods(campOfMap(MONSTER_MAP).pre, 0);
  // The share must be reckoned on the sum. With a rate of 200, five times one piece make 5 * 1200
  // / 1000 = 6. Rounded down monster by monster, the extra piece would be lost.
  const all = each.map(({ tid, count }) => ({ tid, count: (5 * count * (1000 + (pack.rate ?? 0))) / 1000 }));
  expect(ann.last(CampaignPush.mapRewards)?.goods).toEqual(all);
});

it("keeps a VIP boss away for a while after a win, and lets the nobler ones sweep it", async () => {
  const { server, ann, enter } = await arrive(11);
  expect(ann.attempt(MapRequest.enter, VIP_MAP)).toContain("out of reach");
  ann.gm("vip 3");
  const { id, life } = enter(VIP_MAP);
  strike(ann, id, life);
  expect(ann.last(MapPush.result)?.awards?.length).toBeGreaterThan(0);
  // The same grade may sweep five hours later, so it is the win just before that stands in the way
  // here.
  expect(ann.attempt(VipBossRequest.sweep, VIP_MAP)).toBeDefined();
  const told = ann.pushes(CampaignPush.vipBoss).length;
  server.advance(5 * HOUR);
  // Exactly one push in five hours: the boss's return is told once.
  expect(ann.pushes(CampaignPush.vipBoss)).toHaveLength(told + 1);
  // Opens a fight and leaves it standing, so that the sweep comes in the middle of it.
  enter(VIP_MAP);
  expect(ann.send(VipBossRequest.sweep, VIP_MAP).last(CampaignPush.vipBoss)?.[VIP_MAP]?.wins).toBe(2);
  // The fight that went on meanwhile has been paid by that.
  expect(strike(ann, id, life).last(MapPush.result)?.awards).toEqual([]);
  // Seven hours after the second win, longer than the pause that was enough before, yet the sweep
  // is still refused.
  advanceTo(server, ann, 23);
  expect(ann.attempt(VipBossRequest.sweep, VIP_MAP)).toBeDefined();
});

it("rewards everybody for a first kill, and the killer for more", async () => {
  const { server, ann, enter } = await arrive(11);
  const bob = server.login("bob");
  const { id, life } = enter(FIELD_MAP);
  strike(ann, id, life);
  expect(ann.last(FirstKillPush.rewards)?.[FIELD_MAP]).toEqual({ 1: 1, 2: 1, 3: 1, n_1: "ann" });
  // Bob has not struck at all. He is told of the kill while online, but can claim only the first
  // of the three rewards.
  expect(bob.last(FirstKillPush.rewards)?.[FIELD_MAP]).toEqual({ 1: 1, 2: 0, 3: 0, n_1: "ann" });
  bob.send(FirstKillRequest.claim, null, FIELD_MAP, FirstKillReward.Anybody);
  expect(bob.last(FirstKillPush.rewards)?.[FIELD_MAP]?.[1]).toBe(FirstKillState.Taken);
  expect(bob.attempt(FirstKillRequest.claim, null, FIELD_MAP, FirstKillReward.Own)).toBeDefined();
});

it("lets the player hear a story out before its boss strikes", async () => {
  const { server, ann, enter } = await arrive(10);
  // Goes on second by second and counts all boss attacks so far, not just those of this stretch.
  // The 0 after the first minute is what makes the second count meaningful.
  const attacksWithin = (seconds: number) => {
    for (let second = 0; second < seconds; second++) server.advance(SECOND);
    return ann.pushes(MapPush.bossAttack).length;
  };
  const { id } = enter(STORY_MAP);
  expect(attacksWithin(60)).toBe(0);
  // A single point of damage is enough to start the boss's own attacks.
  strike(ann, id, 1);
  expect(attacksWithin(10)).toBeGreaterThan(0);
});
