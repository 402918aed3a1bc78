/*
 * Plays through what a guild does together: its mascot, its sword pool and its hunt, against a
 * real test server whose clock the tests move forward. Each test starts from two players in one
 * guild, sends requests as their clients and reads the last push that came back. Where a state
 * would take long to reach, the test writes it straight into the server's records and then lets
 * ordinary requests run on it. A refused request is looked at through its message, an accepted one
 * gives undefined.
 */
import { DAY, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BoxOp, HUNTER_STATE, HunterRequest } from "@/guild/hunter/protocol";
import { hunterBosses, huntRecovery } from "@/guild/hunter/rules";
import { FamilyMascotPush, FamilyMascotRequest, MascotOp, Side } from "@/guild/mascot/protocol";
import { MASCOT_FOOD, MASCOT_PEARL } from "@/guild/mascot/rules";
import { GuildPush, GuildRequest } from "@/guild/model/protocol";
import { SwordPoolPush, SwordPoolRequest } from "@/guild/swordPool/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { starRaised } from "../advance/shared/cardOperations";
import { nineSwordRecords, swordsOf } from "../collection/nineSwords";
import { countOf, give } from "../core/goods/inventory";
import { powerOf, refreshPower } from "../core/player/power";
import { updateProfile } from "../core/player/profile";
import { isResident, type Person, residents } from "../social/people/people";
import { allGuilds, createGuild, ensurePosition, guildOf, membersOf } from "./guilds";
import { hunters } from "./hunter/hunters";
import { huntOf } from "./hunter/hunts";
import { admit, part, settle } from "./membership";

const MASCOT_DAY = 5;
/** Of a player who is no noble. */
const FREE_SLOTS = 2;

/**
 * Gives goods directly on the server, so that a test need not earn them first.
 */
const stock = (client: TestClient, ...goods: GoodsAmount[]) =>
  client.onServer((player) => give(player, goods, GoodsReason.Quiet));

/** Two players in one guild, led by the first. */
async function startGuild(days = 0) {
  // The days pass before the guild is founded, so the guild is new on the day that a test begins.
  // Both players get their chapter before Ann founds it and Bob is admitted.
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  if (days) server.advance(days * DAY);
  for (const client of [ann, bob]) client.onServer((player) => updateProfile(player, { chapter: 60 }));
  ann.onServer((player) => {
    const guild = createGuild(player.world, "云岫", player);
    settle(guild, player);
    admit(guild, player.world.player(bob.id));
  });
  return { server, ann, bob };
}

/**
 * Asks anew before reading, since an older push would show an older state. It is undefined where
 * the activity is not in the list.
 */
const growthOf = (client: TestClient) =>
  client
    .send(FunnyRequest.refresh, [ActivityType.Mascot])
    .last(FunnyPush.progress)
    ?.find(({ id }) => id === ActivityType.Mascot)?.actData;

it("raises a mascot by food, stage after stage, lets it fight to the end, and lets it go with its activity", async () => {
  // Moving on by 5 - 1 = 4 days lands on the fifth day, counting the first as day one.
  const { server, ann, bob } = await startGuild(MASCOT_DAY - 1);
  stock(ann, { tid: MASCOT_FOOD, count: 400 }, { tid: MASCOT_PEARL, count: 5 });
  // A mascot that has not been fed enough cannot step up yet.
  expect(ann.attempt(FamilyMascotRequest.feed, MascotOp.StepUp)).toContain("fm_changed");
  // The loop has no body: each turn feeds once, and the first refusal ends it. Only then can the
  // step up go through.
  while (ann.attempt(FamilyMascotRequest.feed, MascotOp.Feed) === undefined);
  ann.send(FamilyMascotRequest.feed, MascotOp.StepUp);
  // Ann did the feeding, but Bob sees the growth, because it belongs to the guild.
  expect(growthOf(bob)).toMatchObject({ p1: 1, p2: 5 });

  // A reward's id is the activity type times 100 plus its number, here the first.
  const stageReward = ActivityType.Mascot * 100 + 1;
  bob.send(FunnyRequest.mascotReward, stageReward);
  // The same reward cannot be had twice.
  expect(bob.attempt(FunnyRequest.mascotReward, stageReward)).toBeDefined();

  bob.send(FamilyMascotRequest.fight);
  const battle = bob.last(FamilyMascotPush.battle);
  const rounds = battle?.battles ?? [];
  // A battle is fought to the end if the blows of one side add up to at least the other's life.
  // Either sum may be the one that reaches it, so the test does not depend on who wins.
  const taken = rounds.reduce((total, { other }) => total + other, 0);
  const dealt = rounds.reduce((total, { own }) => total + own, 0);
  expect([taken >= (battle?.hp ?? 0), dealt >= (battle?.batterFamilyHp ?? 0)]).toContain(true);
  // This also fails when no battle came at all, where both sums above would pass as 0 >= 0.
  expect(rounds[0]?.battle === Side.Own || rounds[0]?.battle === Side.Other).toBe(true);
  // With the fight above these make three, and the fourth is refused.
  bob.send(FamilyMascotRequest.fight).send(FamilyMascotRequest.fight);
  expect(bob.attempt(FamilyMascotRequest.fight)).toContain("fm_no_fights");

  // What it has reached so far still counts for whoever leaves.
  bob.onServer((player) => part(ensurePosition(player), player, 0));
  bob.send(FunnyRequest.mascotReward, ActivityType.MascotGrades * 100 + 1);

  // Six days later the activity is over, and feeding is refused.
  server.advance(6 * DAY);
  expect(ann.attempt(FamilyMascotRequest.feed, MascotOp.Feed)).toContain("public035");
});

it("has a few residents feed their mascot nearly as much as an eager player does", async () => {
  const { server, ann } = await startGuild(MASCOT_DAY - 1);
  // Nobody feeds by request here, so whatever the ranking shows comes from the residents.
  server.advance(5 * DAY);
  const list = ann.send(RankRequest.list, RankType.FAMILY_MASCOT_PERSON_RANK).last(RankPush.list);
  // The list is headed by the best. A missing list counts as 0 and fails the lower bound.
  const best = list?.rank?.[0]?.score ?? 0;
  // Whoever does all of the tasks comes to some four thousand.
  expect(best).toBeGreaterThan(1200);
  expect(best).toBeLessThan(4500);
});

it("lets members worship the sword pool once a day and its leader alone raise it, for all who belong", async () => {
  const { server, ann, bob } = await startGuild();
  // Nobody in the guild has a sword yet, so there is nothing to worship.
  expect(ann.attempt(SwordPoolRequest.worship)).toContain("swordpool_not_now");
  for (const client of [ann, bob]) {
    client.onServer((player) => {
      // The star is written past the usual request, so the power has to be worked out again and
      // the event emitted by hand. Without the event the pool would not hear of the sword.
      Object.assign(nineSwordRecords.of(player), { star_1: 1 });
      refreshPower(player);
      starRaised.emit(player, NINE_SWORDS, 1, 1);
    });
  }
  expect(ann.last(SwordPoolPush.info)).toMatchObject({ num: 2 });
  // An accepted attempt gives undefined, so Bob worships day after day until he is refused. The
  // bound of nine days keeps the loop from running on.
  for (let day = 0; bob.attempt(SwordPoolRequest.worship) === undefined && day < 9; day++) server.advance(DAY);
  const pool = bob.send(GuildRequest.operate, 80, 1).last(SwordPoolPush.info);
  expect(pool?.list).toHaveLength(2);

  stock(ann, { tid: Currency.point, count: 100 });
  stock(bob, { tid: Currency.point, count: 100 });
  // Taken after the worship and before the raise, so that the difference comes from the pool's
  // level alone.
  const before = bob.onServer(powerOf);
  // Bob has the points but does not lead, so his rank is what stops him.
  expect(bob.attempt(SwordPoolRequest.raise)).toContain("family37");
  ann.send(SwordPoolRequest.raise);
  expect(bob.last(SwordPoolPush.info)).toMatchObject({ level: 1 });
  expect(bob.onServer(powerOf)).toBeGreaterThan(before);
  bob.send(GuildRequest.leave);
  // Leaving takes away exactly what the pool gave, and the pool counts one member less.
  expect(bob.onServer(powerOf)).toBe(before);
  expect(ann.last(SwordPoolPush.info)).toMatchObject({ num: 1 });

  // Counts the guilds in which at least one resident owns a sword. More than five means that six
  // will do.
  const hasSword = (person: Person) => Object.keys(swordsOf(person)).length > 0;
  const pools = ann.onServer(({ world }) =>
    allGuilds(world).filter((guild) => membersOf(world, guild).filter(isResident).some(hasSword)),
  );
  expect(pools.length, "newcomers find swords in the pools of most guilds").toBeGreaterThan(5);
});

it("gives hunters a box for each free slot, which members help to open sooner", async () => {
  const { server, ann, bob } = await startGuild();
  stock(ann, { tid: Currency.sect_dd_count, count: 5 });
  // The loop strikes FREE_SLOTS + 1 times, which is three blows for two slots. The third finds no
  // free slot and leaves no box.
  for (let blow = 0; blow <= FREE_SLOTS; blow++) ann.send(HunterRequest.click);
  const boxes = () => ann.onServer((player) => hunters.of(player).boxes);
  expect(boxes()).toHaveLength(FREE_SLOTS);
  expect(bob.attempt(HunterRequest.click)).toBeDefined();

  const { boxid = 0 } = boxes()[0] ?? {};
  // A box has to be started before it can be opened.
  expect(ann.attempt(HunterRequest.box, BoxOp.Open, boxid)).toContain("locked");
  // The order matters: the box is started first, and only then is help asked for it. Ann finds it
  // among her own invitations, not in the list of those she could help.
  ann.send(HunterRequest.box, BoxOp.Start, boxid).send(HunterRequest.box, BoxOp.Ask, boxid);
  expect(ann.last(GuildPush.hunter)).toMatchObject({ invite: [boxid], sulist: [] });
  // Read before Bob helps, so that it is the end without any help.
  const end = boxes()[0]?.end ?? 0;

  bob.send(GuildRequest.operate, HUNTER_STATE);
  expect(bob.last(GuildPush.hunter)?.sulist).toMatchObject([{ boxid, name: ann.onServer(({ name }) => name) }]);
  bob.send(HunterRequest.speedUp, boxid);
  expect(bob.last(GuildPush.hunter)).toMatchObject({ sulist: [], record: [{ boxid }] });
  // One member can help with the same box only once.
  expect(bob.attempt(HunterRequest.speedUp, boxid)).toBeDefined();

  // Each help is worth ten minutes. The owner is told, and nobody is asked any more.
  server.advance(end * SECOND - ann.onServer(({ now }) => now) - 10 * MINUTE);
  expect(ann.last(GuildPush.hunter)).toMatchObject({ invite: [] });
  ann.send(HunterRequest.box, BoxOp.Open, boxid);
  expect(boxes()).toHaveLength(FREE_SLOTS - 1);
});

it("has a member who is there strike beside a player who hunts", async () => {
  const { server, ann } = await startGuild();
  stock(ann, { tid: Currency.sect_dd_count, count: 1 });
  ann.onServer((player) => {
    const guild = guildOf(player);
    // Only a resident who is online and in no guild will do, since one who is away would not
    // strike.
    const other = residents(player.world).find((person) => person.online && !guildOf(person));
    if (guild && other) admit(guild, other);
  });
  // Read after Ann's own blow, so the one life lost in the next 15 seconds is the resident's
  // doing.
  const before = ann.send(HunterRequest.click).last(GuildPush.hunter)?.hp ?? 0;
  server.advance(15 * SECOND);
  expect(ann.last(GuildPush.hunter)?.hp).toBe(before - 1);
});

it("gives used up hunts back without being asked, so that the guild can call", async () => {
  const { server, ann } = await startGuild();
  const hunts = () => ann.onServer((player) => countOf(player, Currency.sect_dd_count));
  // Brings the count to exactly one, whatever she began with: holding 0 she is given 1, holding 3
  // she is given -2.
  stock(ann, { tid: Currency.sect_dd_count, count: 1 - hunts() });
  ann.send(HunterRequest.click);
  expect(hunts()).toBe(0);
  // No request is sent in between, so the hunts must come back by the clock alone.
  server.advance(huntRecovery().seconds * SECOND);
  expect(hunts()).toBe(huntRecovery().count);
});

it("has the bosses appear that the week's chest still takes", async () => {
  const { server, ann } = await startGuild();
  // Every boss but the first is made out to be slain often enough, which leaves one that the chest
  // still needs.
  const [wanted, ...slain] = hunterBosses();
  const boss = () => ann.send(GuildRequest.operate, HUNTER_STATE).last(GuildPush.hunter)?.bid;
  stock(ann, { tid: Currency.sect_dd_count, count: 5 });
  ann.onServer((player) => {
    const guild = guildOf(player);
    const hunt = guild && huntOf(player.world, guild);
    if (!hunt) return;
    for (const { id } of slain) hunt.kills[id] = 3;
    // One of the slain bosses stands there with a single life, so Ann's next blow fells it and the
    // guild has to choose a successor.
    Object.assign(hunt, { bid: slain[0]?.id, hp: 1 });
  });
  ann.send(HunterRequest.click);
  server.advance(5 * MINUTE);
  expect(boss()).toBe(wanted?.id);
});

it("sends the chest for a week's hunt to the member who has not taken it", async () => {
  const { server, ann, bob } = await startGuild();
  ann.onServer((player) => {
    const guild = guildOf(player);
    if (!guild) return;
    const { kills } = huntOf(player.world, guild);
    // The same three kills for every boss fill the week's chest.
    for (const { id } of hunterBosses()) kills[id] = 3;
  });
  ann.send(HunterRequest.weekBox);
  server.advance(7 * DAY);
  // Mail may arrive as a whole list or as single additions, so both kinds of push are searched.
  const chests = (client: TestClient) =>
    [...client.pushes(MailPush.all), ...client.pushes(MailPush.some)]
      .flat()
      .filter(({ key }) => key === "hunter_chest");
  // Ann took her chest herself and gets none by mail, while Bob did not and gets one.
  expect([chests(ann).length, chests(bob).length]).toEqual([0, 1]);
});
