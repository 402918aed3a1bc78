/*
 * Plays guild duels from sign-up to payment on a test server, through the requests that a client
 * sends and the pushes that it gets back. All tests but one start from the same set-up of two
 * guilds with one founder each, brought to the hour of fighting. Each has a server of its own, so
 * nothing passes from test to test, but within a test the order of strikes and steps of the clock
 * decides the result.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { bossLife, bossNodeId } from "@/battle/room/rules";
import { Currency } from "@/core/goods/currencies";
import { DuelOp, DuelOutcome, DuelPush, DuelRequest, DuelStep } from "@/guild/duel/protocol";
import { DUEL_MAP, duelPrices } from "@/guild/duel/rules";
import { GuildRequest } from "@/guild/model/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { UnfinishedPush } from "@/pve/modes/unfinished/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { residents } from "../../social/people/people";
import { rankScoreOf } from "../../social/ranks/tally";
import { createGuild, guildOf } from "../guilds";
import { admit, part, settle } from "../membership";
import { copyAsBoss, decideDuel, duels } from "./duels";

/** From Monday at 10:00 to 21:00. */
const TO_FIGHT = 11 * HOUR;

/**
 * Both founders unlock and sign up before the clock moves, as signUp refuses a closed switch or a
 * late stage, and match leaves out a player's guild that has not signed. Each is the only member,
 * so felling him beats his whole guild.
 */
async function duelOfTwo() {
  const server = await startTestServer();
  const found = (name: string, guild: string) => {
    const client = server.login(name);
    client.gm("unlock");
    client.onServer((player) => settle(createGuild(player.world, guild, player), player));
    return client.send(DuelRequest.act, DuelOp.SignUp);
  };
  const [ann, bob] = [found("ann", "青鸾阁"), found("bob", "白鹿门")];
  server.advance(TO_FIGHT);
  // A challenge up to its first blow: name the foe, enter the map, hit his copy for v.
  // challengeFoe sets endsAt to 0, so entering uses up one challenge each time. The fight before
  // must be over, or ensureNotFighting stands in the way.
  const strike = (striker: typeof ann, target: number, v: number) => {
    striker.send(DuelRequest.act, DuelOp.Challenge, target).send(MapRequest.enter, DUEL_MAP);
    return striker.send(MapRequest.attack, 0, 0, [{ u: striker.id, st: 10_000, l: [{ id: bossNodeId(DUEL_MAP), v }] }]);
  };
  return { server, ann, bob, strike };
}

it("keeps the wounds of a foe from challenge to challenge, and pays both guilds once he has fallen", async () => {
  const { server, ann, bob, strike } = await duelOfTwo();
  // l is the life left in thousandths, so 1000 is a foe without a scratch.
  expect(ann.last(DuelPush.info)).toMatchObject({
    step: DuelStep.Fight,
    join: true,
    myjoin: 1,
    win: DuelOutcome.Open,
    other: { n: "白鹿门", list: [{ uid: bob.id, l: 1000 }] },
  });
  // The hit took 1 and the push tells what is left, so adding 1 gives his full life.
  const life = 1 + (strike(ann, bob.id, 1).last(MapPush.hits)?.[0]?.l[0]?.l ?? 0);
  ann.send(MapRequest.attack, 0, 0, [
    { u: ann.id, st: 10_000, l: [{ id: bossNodeId(DUEL_MAP), v: Math.round(life / 2) }] },
  ]);
  ann.send(MapRequest.exit);
  expect(ann.last(DuelPush.info)?.other?.list?.[0]?.l).toBeLessThan(510);
  expect(ann.last(DuelPush.count)?.left).toBe(2);
  bob.send(DuelRequest.act, DuelOp.DamageRank, bob.id);
  for (const each of [ann, bob]) expect(each.last(MapPush.damageRank)?.[bob.id]?.rank).toMatchObject([{ u: ann.id }]);

  // He has less than half of that left, but strikeFoe takes no more than there is, so the blow
  // fells him without earning points for the rest.
  strike(ann, bob.id, life);
  expect(ann.last(DuelPush.info)).toMatchObject({ win: DuelOutcome.Won, felled: [1, 0] });
  expect(bob.last(DuelPush.info)).toMatchObject({ win: DuelOutcome.Lost, felled: [0, 1] });
  expect(bob.send(DuelRequest.act, DuelOp.Challenge, ann.id).last(DuelPush.enter)).toEqual({ res: 0 });
  bob.send(DuelRequest.act, DuelOp.Records);
  expect(bob.last(DuelPush.records)).toMatchObject([
    { f: false, own: false },
    { f: true, own: false },
  ]);
  // The blows took his whole life between them, which makes 50 points whatever their sizes, and
  // felling him adds 20. The shares are fractions, hence the loose comparison.
  expect(ann.onServer((player) => rankScoreOf(player, RankType.FAMILY_DUEL))).toBeCloseTo(70);

  const coins = () => ann.onServer((player) => countOf(player, GUILD_COIN));
  const before = coins();
  ann.send(DuelRequest.act, DuelOp.Claim);
  expect(coins()).toBeGreaterThan(before);
  expect(ann.attempt(DuelRequest.act, DuelOp.Claim)).toContain("claimed");
  // Whoever has not claimed has his share by mail, and the next duel begins.
  server.advance(4 * HOUR);
  expect(bob.last(MailPush.some)?.some(({ key }) => key === "guild_duel")).toBe(true);
  expect(
    ann
      .pushes(MailPush.some)
      .flat()
      .some(({ key }) => key === "guild_duel"),
  ).toBe(false);
  expect(ann.last(DuelPush.info)).toMatchObject({ step: DuelStep.SignUp, join: false, myjoin: 0, win: 0, other: {} });
});

it("makes whoever shows more power harder to fell, behind the last chapter as well", async () => {
  const server = await startTestServer();
  server.advance(30 * DAY);
  const lives = server.inWorld((world) => {
    const veterans = residents(world).filter(({ progress }) => progress.chapter === 100);
    const weakestFirst = veterans.sort((a, b) => a.progress.power - b.progress.power);
    return [weakestFirst.at(-1), weakestFirst[0]].map((each) => bossLife(copyAsBoss(world, each?.id ?? 0)));
  });
  expect((lives[0] ?? 0) / (lives[1] ?? 1)).toBeGreaterThan(2);
});

it("gives the victory to whoever still stands, be it that the foes have fallen or that their guild has dissolved", async () => {
  const { server, ann, bob } = await duelOfTwo();
  // His guild dissolves as its only member leaves. endDeserted then sets his life to 0, which
  // beats his side.
  bob.send(GuildRequest.leave);
  const other = { n: "白鹿门", list: [{ uid: bob.id, l: 0 }] };
  expect(ann.last(DuelPush.info)).toMatchObject({ win: DuelOutcome.Won, other });
  expect(ann.attempt(DuelRequest.act, DuelOp.Claim)).toBeUndefined();

  const duel = server.inWorld((world) => structuredClone(duels.all(world)[0]));
  const [own, foes] = duel?.sides ?? [];
  const [fighter] = Object.values(own?.fighters ?? {});
  if (!duel || !foes || !fighter) throw new Error("no duel");
  // A lone fighter has felled two of three before he fell.
  foes.fighters = Object.fromEntries([0, 0, 9].map((left, id) => [id, { ...fighter, id, left, life: 9 }]));
  fighter.left = 0;
  duel.winner = undefined;
  decideDuel(duel);
  // Side 1 has lost two fighters and side 0 one, so the felled alone would give it to side 0. But
  // nobody on side 0 stands: byBeaten is 0 - 1 = -1, which counts first and makes side 1 the
  // winner.
  expect(duel.winner).toBe(1);
});

it("ends the challenges that are still fought as the duel ends", async () => {
  const { server, ann, bob, strike } = await duelOfTwo();
  // Half a second before the hour of fighting is over, so both challenges begin in time and the
  // next second cuts them off long before their 60 seconds.
  server.advance(HOUR - SECOND / 2);
  strike(ann, bob.id, 1);
  bob.send(DuelRequest.act, DuelOp.Challenge, ann.id).send(MapRequest.enter, DUEL_MAP);
  server.advance(SECOND);
  expect(ann.last(DuelPush.info)).toMatchObject({ step: DuelStep.Over, win: DuelOutcome.Won });
  expect(ann.last(MapPush.result)).toMatchObject({ timeout: true });
  // Whoever had not struck yet has lost no challenge.
  expect(ann.last(DuelPush.count)?.left).toBe(2);
  // Entering had used one, but his damage was still 0, so conclude gave it back.
  expect(bob.last(DuelPush.count)?.left).toBe(3);
});

it("lets whoever has lost his link go on with the challenge, for the time that is left", async () => {
  const { server, ann, bob, strike } = await duelOfTwo();
  strike(ann, bob.id, 1);
  server.advance(SECOND);
  ann.logout();
  const back = server.login("ann");
  const { mapId = 0, ends } = back.last(UnfinishedPush.fight) ?? {};
  back.send(MapRequest.enter, mapId);
  // The end is the same as before the break: admit sets a new one only when the old has passed,
  // and uses up no second challenge.
  expect(back.last(DuelPush.scene)).toEqual({ uid: bob.id, etime: ends });
  expect(back.last(DuelPush.count)?.left).toBe(2);

  // Once a day it does not count if he comes too late for that.
  const left = [1, 2].map(() => {
    server.login("ann").logout();
    server.advance(2 * MINUTE);
    const late = server.login("ann");
    strike(late, bob.id, 1);
    return late.send(DuelRequest.act, DuelOp.Info, 0).last(DuelPush.count)?.left;
  });
  // The first time the missed challenge is given back: used goes from 1 to 0, the new strike makes
  // it 1, and 2 are left. The second time nothing is forgiven, so used goes from 1 to 2 and 1 is
  // left.
  expect(left).toEqual([2, 1]);
});

it("pays whoever leaves his guild before he has claimed, once", async () => {
  const { server, ann, bob, strike } = await duelOfTwo();
  strike(ann, bob.id, 1e12);
  const mails = () => bob.pushes(MailPush.some).flat();
  bob.onServer((player) => {
    const guild = guildOf(player);
    if (guild) part(guild, player, 0);
  });
  expect(mails().filter(({ key }) => key === "guild_duel")).toHaveLength(1);
  expect(Object.keys(bob.last(DuelPush.info) ?? {})).toEqual(["step", "time"]);
  server.advance(4 * HOUR);
  // prizesLeft has put him on the list of those paid, so closing the duel brings no second letter.
  expect(mails().filter(({ key }) => key === "guild_duel")).toHaveLength(1);
});

it("leaves out members who have not come as far as duels", async () => {
  const { server, ann, bob } = await duelOfTwo();
  // Nothing is unlocked for cid, so takesPart leaves him out though he is a member.
  const cid = server.login("cid");
  cid.onServer((player) => {
    const guild = guildOf(player.world.player(ann.id));
    if (guild) admit(guild, player);
  });
  server.advance(DAY);
  for (const client of [ann, bob]) client.send(DuelRequest.act, DuelOp.SignUp);
  server.advance(DAY);
  expect(bob.last(DuelPush.info)?.other?.list?.map(({ uid }) => uid)).toEqual([ann.id]);
  server.advance(4 * HOUR);
  expect(ann.last(MailPush.some)?.some(({ key }) => key === "guild_duel")).toBe(true);
  expect(
    cid
      .pushes(MailPush.some)
      .flat()
      .some(({ key }) => key === "guild_duel"),
  ).toBe(false);
});

it("sells further challenges, and lets the residents of both guilds fight on their own", async () => {
  const { server, ann, bob, strike } = await duelOfTwo();
  for (let count = 0; count < 3; count++) {
    strike(ann, bob.id, 1);
    server.advance(2 * SECOND);
    ann.send(MapRequest.exit);
  }
  expect(ann.send(DuelRequest.act, DuelOp.Challenge, bob.id).last(DuelPush.enter)).toEqual({ res: 0 });
  expect(ann.attempt(DuelRequest.act, DuelOp.Buy, duelPrices()[0])).toBeTruthy();
  ann.gm(`give ${Currency.point} ${duelPrices()[0]}`);
  ann.send(DuelRequest.act, DuelOp.Buy, duelPrices()[0]);
  expect(ann.last(DuelPush.count)).toEqual({ left: 1, bought: 1 });
  // With one bought, the next costs the second price. The first price, offered again, is refused
  // before anything is charged.
  expect(ann.attempt(DuelRequest.act, DuelOp.Buy, duelPrices()[0])).toContain("dearer");
  server.advance(50 * MINUTE);
  const residentNews = server.inWorld((world) =>
    duels
      .all(world)
      .flatMap(({ news }) => news)
      .filter(({ a }) => a !== "ann"),
  );
  expect(residentNews.length).toBeGreaterThan(10);

  ann.gm(`give ${Currency.point} ${duelPrices()[1]}`);
  server.advance(10 * MINUTE);
  expect(ann.last(DuelPush.info)).toMatchObject({ step: DuelStep.Over });
  expect(ann.attempt(DuelRequest.act, DuelOp.Buy, duelPrices()[0])).toContain("fd_decided");
  // What was bought and not used is there for the next duel.
  server.advance(3 * HOUR);
  // She used 3 of her 3 + 1, so min(1, 3 + 1 - 3) = 1 bought challenge is kept. With the 3 of the
  // new duel that makes 4, while bought is back at 0 and prices start afresh.
  expect(ann.last(DuelPush.count)).toEqual({ left: 4, bought: 0 });
});
