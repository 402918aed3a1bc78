/*
 * Plays the guild's boss, the tower and the trial bosses through a test server, with two clients
 * who send the same requests as a real one and are judged by the pushes they get back. Before each
 * test a fresh server starts with both in one guild, so no test depends on another. Time moves
 * only when a test advances the server's clock, which is how days, periods and deadlines are
 * reached. Where no request serves, onServer reaches into the server's own state.
 */
import { DAY, found, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { beforeEach, expect, it } from "vitest";
import { chapterBossAttr } from "@/battle/formulas/foeAttributes";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { FamilyBossPush, FamilyBossRequest, TowerOp, TrialOp } from "@/guild/trials/protocol";
import { campOfFight, GUILD_BOSS, type GuildFight, TRIAL_TOWER } from "@/guild/trials/rules";
import { campOfKind, shareOf, TRIAL_TOKEN, TrialKind } from "@/guild/trials/trialBosses";
import { CampType } from "@/pve/campaign/camps";
import { blessingsOn } from "@/pve/modes/blessings";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { ExitReason, MapPush, MapRequest } from "@/world/map/protocol";
import { attributesIn } from "../../battle/bossRoom/fighters";
import { fightOf } from "../../battle/bossRoom/Room";
import { countOf, give } from "../../core/goods/inventory";
import { attributesOf } from "../../core/player/power";
import { residents } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { createGuild, guildOf } from "../guilds";
import { admit, part, settle } from "../membership";

type Server = Awaited<ReturnType<typeof startTestServer>>;

let server: Server;
/**
 * Not constant: a login after a logout, restart or crash gives a new client, and the tests put it
 * here so that the helpers read its pushes.
 */
let ann: TestClient;
let bob: TestClient;

/** Ann leads a guild with Bob in it, outside the first hour of a period. */
beforeEach(async () => {
  server = await startTestServer();
  [ann, bob] = ["ann", "bob"].map((name) => {
    const client = server.login(name);
    // The rivals' test further down reckons with the boss life of this same chapter.
    client.gm("chapter 40");
    return client;
  }) as [TestClient, TestClient];
  ann.onServer((player) => settle(createGuild(player.world, "云岫", player), player));
  bob.onServer((player) => {
    const guild = guildOf(player.world.player(ann.id));
    if (guild) admit(guild, player);
  });
  // The milliseconds since midnight. At 00:30 the clock moves on by an hour and a half to 02:00;
  // at 05:00 the difference is negative and it stays where it is.
  const time = ann.onServer(({ now }) => now - startOfDay(now));
  server.advance(Math.max(0, 2 * HOUR - time));
});

const mapOfFight = (fight: GuildFight): number => campOfFight(fight)?.mapid ?? 0;
const foeOf = (client: TestClient) => client.last(MapPush.nodes)?.[0] ?? { id: 0, attr: {} };
const lifeLeft = (client: TestClient): number => Number(foeOf(client).attr?.lefthp ?? 0);
/**
 * One attack with a single hit of v on the foe that this client was last shown, so the client must
 * have entered the map before.
 */
const strike = (client: TestClient, v: number) =>
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: foeOf(client).id, v }] }]);
/**
 * Only the tid matters; a count in the amount passed in is ignored.
 */
const holds = (client: TestClient, { tid }: GoodsAmount): number => client.onServer((player) => countOf(player, tid));
/**
 * Mails arrive in two kinds of push, so both are searched, and a mail that came in both would be
 * listed twice.
 */
const mailsOf = (client: TestClient, key: string) =>
  [...client.pushes(MailPush.all), ...client.pushes(MailPush.some)].flat().filter((mail) => mail.key === key);
/**
 * Asks for the list anew each time, so the score is the present one and not that of an earlier
 * push.
 */
const scoreIn = (client: TestClient, type: RankType) => client.send(RankRequest.list, type).last(RankPush.list)?.score;

it("lets members wear the guild's boss down together, and pays each round to each of them once", () => {
  const map = mapOfFight(GUILD_BOSS);
  ann.send(MapRequest.enter, map);
  const life = lifeLeft(ann);
  strike(ann, Math.floor(life / 4));
  // It keeps its wounds, for somebody who comes later as well.
  ann.send(MapRequest.exit);
  bob.send(MapRequest.enter, map);
  // Bob has not struck yet, so what is missing is the quarter that Ann took in a fight she has
  // already left.
  expect(lifeLeft(bob)).toBe(life - Math.floor(life / 4));
  ann.send(MapRequest.enter, map);
  strike(bob, 10);
  expect(ann.last(MapPush.hits)?.[0]?.u).toBe(bob.id);
  // More than is left, on purpose: the scores below show that the surplus is not counted.
  strike(ann, life);

  for (const client of [ann, bob]) {
    // Ann came in twice and Bob once, and each entry counts as a challenge made.
    expect(client.last(FamilyBossPush.counts)?.ccc).toBe(client === ann ? 2 : 1);
    expect(client.last(MapPush.result)).toMatchObject({ stype: CampType.GuildBoss });
    expect(client.last(MapPush.result)?.awards).toHaveLength(1);
    expect(client.last(FamilyBossPush.panel)).toMatchObject({ l: 2, m: 0, h: 1000 });
  }
  const [[blessing] = [0]] = blessingsOn(CampType.GuildBoss);
  expect(bob.attempt(MapRequest.buyBuff, blessing)).toContain("fight is over");
  // With a life of 1000, Ann's blows would count 250 and then 740, as Bob has taken 10 in between:
  // 990 for her, and the full 1000 for the guild.
  expect(scoreIn(ann, RankType.family_boss_rank)).toBe(life - 10);
  expect(scoreIn(ann, RankType.familyboss_corss_rank)).toBe(life);

  const [goods] = previewGoods("375_1");
  // Taken just before the claim, so that only what the award brings is compared.
  const before = goods && holds(bob, goods);
  bob.send(FamilyBossRequest.bossAward);
  expect(goods && holds(bob, goods)).toBe((before ?? 0) + (goods?.count ?? 0));
  expect(bob.attempt(FamilyBossRequest.bossAward)).toContain("no award");
  // Nor does another guild pay it again.
  bob.onServer((player) => {
    const guild = guildOf(player);
    if (guild) part(guild, player, 0);
  });
  // Outside the guild the panel falls back to the first round, but the award remains marked as
  // taken.
  expect(bob.last(FamilyBossPush.panel)).toMatchObject({ l: 1, m: 1 });
});

it("leaves a fighter who has fallen the guild's blessings, and the one that he has bought", () => {
  for (const client of [ann, bob]) client.send(MapRequest.enter, mapOfFight(GUILD_BOSS));
  const [[bought, price] = [0, 0]] = blessingsOn(CampType.GuildBoss);
  // The two blessings that Ann has on entry, noted before she buys a third, so that the later
  // lists can be compared with them.
  const entry = ann.last(MapPush.buffs)?.map(({ buff }) => buff) ?? [];
  expect(entry).toHaveLength(2);
  ann.gm(`give ${Currency.point} ${price}`);
  ann.send(MapRequest.buyBuff, bought);
  const raised = ann.onServer((player) => {
    const { room } = found(fightOf(player), "no fight");
    // The difference between her attributes in the room and those outside it is what the fight
    // alone lends her.
    return (attributesIn(player.world, room, player.id).dmgup ?? 0) - attributesOf(player).dmgup;
  });
  expect(raised).toBeGreaterThanOrEqual(100);
  // Ann is her own target here, with a blow far beyond her life, which makes her fall without
  // waiting for the boss.
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: ann.id, v: 1e12 }] }]);
  for (let second = 0; second < 6; second++) server.advance(SECOND);
  const reborn = ann.pushes(MapPush.buffs).map((buffs) => buffs.map(({ buff }) => buff));
  // All the pushes are searched and not just the last, for one that holds the entry blessings
  // followed by the bought one, in that order.
  expect(reborn).toContainEqual([...entry, bought]);

  // A purchase lasts for one fight: on coming back she has the two entry blessings again, and the
  // third is on sale once more.
  ann.send(MapRequest.exit).send(MapRequest.enter, mapOfFight(GUILD_BOSS));
  expect(ann.last(MapPush.buffs)).toHaveLength(2);
  expect(ann.last(MapPush.buffsOnSale)).toEqual([bought]);
});

it.each([
  ["boss", GUILD_BOSS, (client: TestClient) => client.last(FamilyBossPush.counts)?.ccc],
  ["tower", TRIAL_TOWER, (client: TestClient) => client.last(FamilyBossPush.tower)?.ccc],
])("gives back a challenge of the guild's %s that a lost link has cut short, once a day", (_name, fight, countMade) => {
  // The tower is still closed on the first day; the guild's boss would not need the wait.
  server.advance(DAY);
  const made = [1, 2].map(() => {
    // The logout falls in the middle of the fight. The count is read from the new client, so it is
    // what the server sends after the return.
    ann.send(MapRequest.enter, mapOfFight(fight)).logout();
    ann = server.login("ann");
    return countMade(ann);
  });
  // The first loss is made good and the count returns to 0; the second on the same day stays
  // counted as 1.
  expect(made).toEqual([0, 1]);
});

it("lets a fight wait for the link of a member who is alone there, and go on with the others", () => {
  // Ann is cut off for fifty seconds and then returns; the result tells whether she still has a
  // fight.
  const cutOff = (...members: TestClient[]) => {
    for (const client of members) client.send(MapRequest.enter, mapOfFight(GUILD_BOSS));
    strike(ann, 1);
    ann.loseLink();
    // Steps of one second, so that what falls due in between runs at its own time.
    for (let second = 0; second < 50; second++) server.advance(SECOND);
    ann.restoreLink();
    server.advance(SECOND);
    return ann.onServer((player) => fightOf(player) !== undefined);
  };
  // Array items are worked out from left to right, so the lone fight is over with before Bob joins
  // in.
  expect([cutOff(ann), cutOff(ann, bob)]).toEqual([true, false]);
});

it("gives the tokens of a trial back that a lost link has cut short, once a day", () => {
  const { trial } = FamilyBossRequest;
  ann.gm(`give ${TRIAL_TOKEN} 10`);
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  // Reads Ann's purse through the variable, so after the new login it asks the new client.
  const tokens = () => holds(ann, { tid: TRIAL_TOKEN, count: 1 });
  const lost = [1, 2].map(() => {
    const before = tokens();
    ann.send(trial, TrialOp.Challenge, null, null, ann.last(FamilyBossPush.trialBosses)?.[0]?.onId ?? 0);
    ann.send(MapRequest.enter, campOfKind(TrialKind.Token)?.mapid ?? 0);
    // Shows that entering has really cost something; otherwise a loss of 0 below would prove
    // nothing.
    expect(tokens()).toBeLessThan(before);
    ann.logout();
    ann = server.login("ann");
    return before - tokens();
  });
  // The first interrupted fight costs nothing in the end. The second is not made good, and how
  // much it costs is left open as long as it is more than 0.
  expect(lost).toEqual([0, expect.any(Number)]);
  expect(lost[1]).toBeGreaterThan(0);
});

it("gives back what the way to a boss took, if others fell it before the player has struck it", () => {
  for (const client of [ann, bob]) client.gm(`give ${TRIAL_TOKEN} 10`);
  const boss = mapOfFight(GUILD_BOSS);
  for (const client of [ann, bob]) client.send(MapRequest.enter, boss);
  const [[blessing, price] = [0, 0]] = blessingsOn(CampType.GuildBoss);
  bob.gm(`give ${Currency.point} ${price}`);
  // Measured after the price was handed out, so the purchase lowers it by exactly that price and
  // the refund must restore this very number.
  const jade = holds(bob, { tid: Currency.point, count: 1 });
  bob.send(MapRequest.buyBuff, blessing);
  expect(holds(bob, { tid: Currency.point, count: 1 })).toBe(jade - price);
  // Bob has entered and bought, but has not struck a blow when the boss falls.
  strike(ann, lifeLeft(ann));
  expect(holds(bob, { tid: Currency.point, count: 1 })).toBe(jade);
  // Bob has his three challenges back and none made, while Ann, who did fight, is left with two
  // and one made.
  expect(bob.last(FamilyBossPush.counts)).toMatchObject({ c: 3, ccc: 0 });
  expect(ann.last(FamilyBossPush.counts)).toMatchObject({ c: 2, ccc: 1 });

  const { trial } = FamilyBossRequest;
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  const id = ann.last(FamilyBossPush.trialBosses)?.[0]?.onId ?? 0;
  // Noted before the challenge, as the token goes on entry. Bob again does not strike, so he must
  // end with the same number.
  const tokens = holds(bob, { tid: TRIAL_TOKEN, count: 1 });
  for (const client of [ann, bob]) {
    client.send(trial, TrialOp.Challenge, null, null, id);
    client.send(MapRequest.enter, campOfKind(TrialKind.Token)?.mapid ?? 0);
  }
  strike(ann, lifeLeft(ann));
  expect(holds(bob, { tid: TRIAL_TOKEN, count: 1 })).toBe(tokens);
  expect(bob.last(CommonPush.tip)).toEqual({ key: "foe_felled_by_others" });
});

it("lends out challenges by the day, and boxes for them", () => {
  const map = mapOfFight(GUILD_BOSS);
  // Leaving at once still uses up a challenge, so three rounds exhaust the day.
  for (let fight = 0; fight < 3; fight++) ann.send(MapRequest.enter, map).send(MapRequest.exit);
  expect(ann.attempt(MapRequest.enter, map)).toContain("no challenge");
  // Buying fails at first and succeeds after the goods have been handed out, with no other change
  // in between.
  expect(ann.attempt(FamilyBossRequest.buyBoss)).toBeDefined();
  ann.gm("give 100201601 1000");
  ann.send(FamilyBossRequest.buyBoss).send(MapRequest.enter, map);
  // Four challenges have been made by now, which reaches the box at 3 but not the one at 6.
  expect(ann.attempt(FamilyBossRequest.box, CampType.GuildBoss, 6)).toContain("no such box");
  ann.send(FamilyBossRequest.box, CampType.GuildBoss, 3);
  expect(ann.last(FamilyBossPush.counts)).toMatchObject({ c: 0, bc: 1, ccc: 4, sas: 1 });
  expect(ann.attempt(FamilyBossRequest.box, CampType.GuildBoss, 3)).toContain("no such box");
  server.advance(DAY);
  // The new day brings the three daily challenges back, while the bought and the made ones go on
  // being counted.
  expect(ann.last(FamilyBossPush.counts)).toMatchObject({ c: 3, bc: 1, ccc: 4 });
});

it("settles the tower by the clock, also when the server was down, and pays each place and stage once", async () => {
  const map = mapOfFight(TRIAL_TOWER);
  expect(ann.attempt(MapRequest.enter, map)).toContain("not to be fought");
  server.advance(DAY);
  ann.send(MapRequest.enter, map);
  strike(ann, 40_000_000);
  // Nobody ends this fight: a minute is enough for its time limit to run out, and the result then
  // carries the damage done.
  server.advance(MINUTE);
  expect(ann.last(MapPush.result)).toMatchObject({ stype: CampType.TrialTower, damage: 40_000_000 });
  ann.send(FamilyBossRequest.tower, TowerOp.Sweep);
  const { l = 0, familyDamage = 0, stime: end = 0 } = ann.last(FamilyBossPush.tower) ?? {};
  // One fight and one sweep leave one challenge of three. The sweep repeats the 40 million, so the
  // guild has at least 80 million, but the player's best does not rise.
  expect(ann.last(FamilyBossPush.tower)).toMatchObject({ md: 40_000_000, count: 1, ccc: 2 });
  expect(familyDamage).toBeGreaterThanOrEqual(80_000_000);
  // Beyond stage 3, so the award for stage 3 has been reached, and its refusal below is about the
  // order alone.
  expect(l).toBeGreaterThan(3);
  ann.send(MapRequest.enter, map);
  strike(ann, 50_000_000);
  ann.send(MapRequest.exit);
  expect(ann.last(FamilyBossPush.tower), "whoever leaves early keeps his damage").toMatchObject({ md: 50_000_000 });
  ann.send(FamilyBossRequest.tower, TowerOp.Award, 1);
  // After the first claim stage 2 is due, so both 1 and 3 are turned away.
  expect(ann.attempt(FamilyBossRequest.tower, TowerOp.Award, 1)).toContain("another stage");
  expect(ann.attempt(FamilyBossRequest.tower, TowerOp.Award, 3)).toContain("another stage");

  // Puts the clock one second into the last hour before the end, when the lists are being settled
  // and nobody may enter.
  server.advance(end - ann.onServer(({ now }) => now) - HOUR + SECOND);
  expect(ann.attempt(MapRequest.enter, map)).toContain("not to be fought");
  // The end of the period passes while the server is down, and closing it has to be made up for at
  // the start.
  await server.restart(5 * HOUR);
  ann = server.login("ann");
  // Best, award and challenges begin at zero, and the new end lies one period of three days after
  // the old one.
  expect(ann.last(FamilyBossPush.tower)).toMatchObject({ md: 0, cgs: 0, ccc: 0, stime: end + 3 * DAY });
  // Ann claimed only the first stage, so the awards of the later ones must come by mail.
  expect(mailsOf(ann, "trial_tower_awards")).not.toHaveLength(0);
  const last = ann.last(RankPush.lastPlaces);
  expect(last?.[RankType.TRIAL_TOWER_RANK]).toMatchObject({ claimed: false });
  expect(last?.[RankType.TRIAL_TOWER_CORSS_RANK]).toMatchObject({ claimed: false });
  ann.send(RankRequest.claimLast, RankType.TRIAL_TOWER_RANK);
  expect(ann.attempt(RankRequest.claimLast, RankType.TRIAL_TOWER_RANK)).toContain("claimed already");
});

it("gives back the challenge of whoever is put out of the guild in the middle of a fight", () => {
  bob.send(MapRequest.enter, mapOfFight(GUILD_BOSS));
  strike(bob, 10);
  ann.send(GuildRequest.remove, bob.id);
  expect(bob.last(MapPush.forcedExit)).toEqual({ t: ExitReason.Dismissed });
  // All three again, although he had already struck the boss when he was put out.
  expect(bob.last(FamilyBossPush.counts)?.c).toBe(3);
});

it("has members kill a trial boss together, and pays whoever has fought it once", () => {
  const stock = [{ tid: TRIAL_TOKEN, count: 10 }];
  for (const client of [ann, bob]) client.onServer((player) => give(player, stock, GoodsReason.Quiet));
  const { trial } = FamilyBossRequest;
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  // Refused because her first boss is still alive; tokens are not short, as she was given ten.
  expect(ann.attempt(trial, TrialOp.Awake, TrialKind.Token, null, null)).toContain("has one");
  // The news goes to the other members, not to the one who woke the boss.
  expect(bob.last(FamilyBossPush.trialAwake)).toEqual({ bt: TrialKind.Token });
  expect(ann.last(FamilyBossPush.trialAwake)).toBeUndefined();
  const [boss] = bob.last(FamilyBossPush.trialBosses) ?? [];
  const id = boss?.onId ?? 0;
  expect(boss).toMatchObject({ u: ann.id, h: 1000 });

  const map = campOfKind(TrialKind.Token)?.mapid ?? 0;
  // Without a challenge beforehand no boss is chosen, and the map does not let him in.
  expect(bob.attempt(MapRequest.enter, map)).toBeDefined();
  const tokens = holds(bob, { tid: TRIAL_TOKEN, count: 1 });
  for (const client of [ann, bob]) {
    expect(client.send(trial, TrialOp.Challenge, null, null, id).last(FamilyBossPush.trialMap)).toEqual({ map });
    client.send(MapRequest.enter, map);
  }
  expect(holds(bob, { tid: TRIAL_TOKEN, count: 1 })).toBe(tokens - 1);
  // The choice of boss is kept for the session and read with each blow, so changing it during a
  // fight would turn the blows against another boss.
  expect(ann.attempt(trial, TrialOp.Challenge, null, null, id), "no other takes the blows").toContain("leave_first");
  strike(ann, 1000);
  strike(bob, lifeLeft(bob));
  // The result itself brings no goods, as the shares are claimed from the list of bosses.
  expect(bob.last(MapPush.result)).toMatchObject({ stype: CampType.GuildTrial, awards: [] });
  expect(bob.last(FamilyBossPush.trialBosses)).toMatchObject([{ onId: id, h: 0 }]);
  expect(bob.last(FamilyBossPush.trial)).toMatchObject({ cscore: 10, sas: 0 });

  for (const [client, isOwner] of [
    [ann, true],
    [bob, false],
  ] as const) {
    const goods = shareOf(TrialKind.Token, isOwner);
    const before = goods.map((each) => holds(client, each));
    expect(client.send(trial, TrialOp.Claim, null, null, id).last(FamilyBossPush.trialBosses)).toEqual([]);
    // Compared item by item against the stock before the claim: with 5 held and a share of 2,
    // exactly 7 must be there. The owner and the helper have different tables.
    expect(goods.map((each) => holds(client, each))).toEqual(goods.map(({ count }, at) => (before[at] ?? 0) + count));
    expect(client.attempt(trial, TrialOp.Claim, null, null, id)).toContain("nothing to claim");
  }
  // The kill gave a score of 10, which just reaches the first target used here; the second request
  // finds its bit set.
  ann.send(trial, TrialOp.Award, 10, null, null);
  expect(ann.attempt(trial, TrialOp.Award, 10, null, null)).toContain("nothing to claim");
  server.advance(DAY);
  // Midnight mails only shares that are still owed, and Ann has claimed hers.
  expect(mailsOf(ann, "guild_trial_share")).toHaveLength(0);
});

it("lets whoever stands before a trial boss finish the fight before it leaves", () => {
  const { trial } = FamilyBossRequest;
  ann.onServer((player) => give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet));
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  const [boss] = ann.last(FamilyBossPush.trialBosses) ?? [];
  // The boss's t is in seconds and the clock in milliseconds. This stops half a second before the
  // boss leaves, which is still in time for a challenge.
  server.advance((boss?.t ?? 0) * SECOND - ann.onServer(({ now }) => now) - SECOND / 2);
  ann.send(trial, TrialOp.Challenge, null, null, boss?.onId ?? 0);
  ann.send(MapRequest.enter, campOfKind(TrialKind.Token)?.mapid ?? 0);
  // Now it is half a second past the end, yet the blow must still land and fell the boss.
  server.advance(SECOND);
  strike(ann, lifeLeft(ann));
  expect(ann.last(FamilyBossPush.trialBosses)).toMatchObject([{ u: ann.id, h: 0 }]);

  // Nobody holds it back any longer.
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  server.advance(6 * HOUR);
  // The second boss has left unfought in these hours, so the one that remains is the dead one,
  // whose share is still unclaimed.
  expect(ann.last(FamilyBossPush.trialBosses)).toHaveLength(1);
});

it("gives back the token for a trial boss whose fight a killed server has ended", async () => {
  const { trial } = FamilyBossRequest;
  ann.onServer((player) => give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet));
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  const tokens = holds(ann, { tid: TRIAL_TOKEN, count: 1 });
  ann.send(trial, TrialOp.Challenge, null, null, ann.last(FamilyBossPush.trialBosses)?.[0]?.onId ?? 0);
  ann.send(MapRequest.enter, campOfKind(TrialKind.Token)?.mapid ?? 0);
  expect(holds(ann, { tid: TRIAL_TOKEN, count: 1 })).toBe(tokens - 1);
  // The server stops without ending the fight in order, so the token can only come back when Ann
  // logs in again.
  await server.crash();
  ann = server.login("ann");
  expect(holds(ann, { tid: TRIAL_TOKEN, count: 1 })).toBe(tokens);
});

it("leaves the trial boss of whoever changes guilds to the old one, and lets him wake another in the new one", () => {
  const { trial } = FamilyBossRequest;
  bob.onServer((player) => give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet));
  bob.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  // Bob leaves and founds a guild of his own in one step, while the boss he woke is still alive.
  bob.onServer((player) => {
    const guild = guildOf(player);
    if (guild) part(guild, player, 0);
    settle(createGuild(player.world, "碧海", player), player);
  });
  expect(bob.last(FamilyBossPush.trialBosses)).toEqual([]);
  bob.send(trial, TrialOp.Awake, TrialKind.Token, null, null);
  // Both lists name Bob as the owner, but they hold different bosses: Ann sees the one he left
  // behind, Bob the one he woke in his new guild.
  for (const client of [ann, bob]) expect(client.last(FamilyBossPush.trialBosses)).toMatchObject([{ u: bob.id }]);
  // Only the first awakening was announced to Ann, as the second took place in another guild.
  expect(ann.pushes(FamilyBossPush.trialAwake)).toHaveLength(1);
});

it("has rivals in the lists for a member who never misses a day", () => {
  server.advance(5 * DAY);
  const { hp } = chapterBossAttr(40);
  // What he does in the three days of the tower, and in the six of the others.
  const scores = [
    [RankType.TRIAL_TOWER_RANK, 9 * 2 * hp],
    [RankType.family_boss_rank, 18 * 2 * hp],
    [RankType.FAMILYTRAIL_RANK, 400],
    [RankType.familyhunter_rank, 25],
    [RankType.family_monster_rank_1, 450],
  ] as const;
  for (const [type, score] of scores) {
    ann.onServer((player) => addRankScore(player, type, score));
    // A place after the first means that somebody still stands above such a score.
    expect(ann.send(RankRequest.list, type).last(RankPush.list)?.order, type).toBeGreaterThan(1);
  }
});

it("lets residents fight for a lone player's guild, and help with his trial boss", () => {
  const { trial } = FamilyBossRequest;
  ann.onServer((player) => {
    const guild = guildOf(player);
    // Only residents without a guild are taken, eight at most, so no other guild loses a member.
    for (const person of residents(player.world)
      .filter((each) => !guildOf(each))
      .slice(0, 8))
      if (guild) admit(guild, person);
    give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet);
  });
  ann.send(trial, TrialOp.Awake, TrialKind.Token, null, null).send(trial, TrialOp.Help, null, null, null);
  server.advance(MINUTE);
  // Residents may wake bosses of their own meanwhile, so Ann's is looked up by its owner and not
  // by its place in the list.
  const own = () => ann.last(FamilyBossPush.trialBosses)?.find(({ u }) => u === ann.id);
  expect(own()?.h).toBeLessThan(1000);
  server.advance(2 * HOUR);
  expect(own()?.h).toBe(0);
  // The tower opens on the second day, and not everybody fights each time.
  server.advance(DAY + 12 * HOUR);
  expect(scoreIn(ann, RankType.familyboss_corss_rank)).toBeGreaterThan(0);
  // A new login makes the server send the tower's state afresh, with what the residents have done
  // since the last push.
  expect(server.login("ann").last(FamilyBossPush.tower)?.familyDamage).toBeGreaterThan(0);
});
