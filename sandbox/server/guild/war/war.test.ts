/*
 * Plays the guild war through a test server whose clock is moved by hand, and reads what the
 * clients were last pushed. One long test follows two guilds from sign-up to the payout and on
 * into the next war. The others cover guilds that dissolve before or during the battle, a player
 * without a rival player, the pairing, and how open a battle is. Most start from twoGuilds, and
 * the times they advance by count from the test server's start.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { FighterState } from "@/guild/formation/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { GuildWarOp, GuildWarPush, GuildWarRequest, WarPhase } from "@/guild/war/protocol";
import { armySkills, GUILD_WAR_MAP, memberKey } from "@/guild/war/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { ExitReason, MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf, give } from "../../core/goods/inventory";
import { rankScoreOf } from "../../social/ranks/tally";
import { allGuilds, createGuild } from "../guilds";
import { settle } from "../membership";
import { battles, beginBattle, matchGuilds, winnerOf } from "./battles";
import { pairGuilds } from "./pairing";

const ORDER = 310_320_101;
/** From Monday at 10:00 to Tuesday at 20:45, and on to 21:00. */
const TO_MATCH = DAY + 10.75 * HOUR;
const TO_BATTLE = 15 * MINUTE;

type Server = Awaited<ReturnType<typeof startTestServer>>;

/** Two players, each with a guild of their own. */
async function twoGuilds() {
  const server = await startTestServer();
  const found = (name: string, guild: string) => {
    const client = server.login(name);
    client.gm("unlock");
    client.onServer((player) => settle(createGuild(player.world, guild, player), player));
    return client;
  };
  return { server, ann: found("ann", "青鸾阁"), bob: found("bob", "白鹿门") };
}

/**
 * Moves the clock on in steps of four seconds, so that three steps cover twelve seconds of battle.
 */
function watch(server: Server, steps: number): void {
  for (let step = 0; step < steps; step++) server.advance(4 * SECOND);
}

it("leads two guilds from sign-up over a battle to the result, and pays everybody once", async () => {
  const { server, ann, bob } = await twoGuilds();
  // A squad can be chosen after the sign-up only, since join checks hasSigned on the guild's
  // roster first.
  expect(ann.attempt(GuildRequest.operate, GuildWarOp.Join, 2)).toContain("not signed up");
  for (const client of [ann, bob]) {
    client.send(GuildRequest.operate, GuildWarOp.SignUp).send(GuildRequest.operate, GuildWarOp.Join, 2);
    // Guilds are paired at 20:45, so until then the foe is the empty side with id 0, and join
    // stays false.
    expect(client.last(GuildWarPush.war)).toMatchObject({ si: true, join: false, s2: { id: 0 } });
  }
  expect(ann.attempt(MapRequest.enter, GUILD_WAR_MAP)).toContain("no battle");

  server.advance(TO_MATCH);
  expect(ann.last(GuildWarPush.phase)).toMatchObject({ s: WarPhase.Matched });
  // The two are sure to meet: pairGuilds takes guilds with players first, and rivalFor prefers
  // another such guild, of which there is just one. Key 2 in tp is the squad that Bob chose.
  expect(ann.last(GuildWarPush.war)).toMatchObject({
    s2: { n: "白鹿门", t: { [memberKey(bob.id)]: { uid: bob.id } }, tp: { 2: [memberKey(bob.id)] } },
  });
  server.advance(TO_BATTLE);
  ann.send(MapRequest.enter, GUILD_WAR_MAP);
  const seen = ann.last(GuildWarPush.battle);
  // The indices are side, squad and place. Both players chose squad 2 and stand first in it.
  expect([seen?.tp?.[0]?.[2]?.[0]?.uid, seen?.tp?.[1]?.[2]?.[0]?.uid]).toEqual([ann.id, bob.id]);
  expect(ann.last(GuildWarPush.skills)?.iss).toBe(FighterState.Fights);

  // The war's page shows how the guilds fare, and whoever comes later finds the fight as it stands by then.
  bob.send(GuildRequest.operate, GuildWarOp.Refresh);
  watch(server, 3);
  const { s1 } = bob.last(GuildWarPush.war) ?? {};
  expect(s1?.lefthp).toBeLessThan(s1?.hp ?? 0);
  bob.send(MapRequest.enter, GUILD_WAR_MAP);
  const lives = (client: typeof ann, side: number) => client.last(GuildWarPush.battle)?.tp?.[side]?.[2]?.[0];
  expect(lives(bob, 0)?.lefthp).toBeLessThan(lives(bob, 0)?.hp ?? 0);

  const [strike = 0] = armySkills();
  // Without orders the skill is refused. Of the four given next the cast takes two, and a second
  // cast right after it is refused although two are left.
  expect(ann.attempt(GuildWarRequest.skill, null, strike, 0, 0)).toBeTruthy();
  ann.onServer((player) => give(player, [{ tid: ORDER, count: 4 }], GoodsReason.Quiet));
  ann.send(GuildWarRequest.skill, null, strike, 0, 0);
  expect(bob.last(MapPush.guildWarDamage)).toMatchObject({ u: ann.id, csid: strike, l: [{ id: bob.id }] });
  expect(ann.onServer((player) => countOf(player, ORDER))).toBe(2);
  expect(ann.attempt(GuildWarRequest.skill, null, strike, 0, 0)).toContain("familybattle25");

  // The battle ends at 21:30, which this passes by the twelve seconds watched before. One side
  // must win and the other lose, but which one is left open.
  server.advance(30 * MINUTE);
  const results = [ann, bob].map((client) => client.last(MapPush.result));
  expect(results.map((result) => result?.r).sort()).toEqual([MapOutcome.Win, MapOutcome.Loss]);
  expect(results.every((result) => (result?.awards?.length ?? 0) > 0)).toBe(true);
  // The battle is still on record until the next event clears it, so enter finds it over and turns
  // Bob away with the war's own exit reason.
  expect(bob.send(MapRequest.exit).attempt(MapRequest.enter, GUILD_WAR_MAP)).toContain("over");
  expect(bob.last(MapPush.forcedExit)).toEqual({ t: ExitReason.GuildWar });
  const won = results[0]?.r === MapOutcome.Win;
  expect(ann.last(GuildWarPush.war)).toMatchObject({ join: true, w: true, won });
  expect(ann.onServer((player) => rankScoreOf(player, RankType.GUILD_WAR))).toBeGreaterThan(0);
  const paid = ann.onServer((player) => countOf(player, ORDER));
  // The war stays in its last stage until midnight, and each turn taken in it calls endBattle
  // again. That must not pay a second time.
  server.advance(HOUR);
  expect(ann.onServer((player) => countOf(player, ORDER))).toBe(paid);
  ann.send(GuildRequest.operate, GuildWarOp.History);
  expect(ann.last(GuildWarPush.phase)?.r).toHaveLength(1);

  // The next war knows nothing of this one.
  server.advance(3 * HOUR);
  // It is now about half past one on Wednesday. Since midnight stageAt names Thursday's war, so
  // rosterOf hands out an emptied roster and the old battle has been cleared.
  expect(ann.last(GuildWarPush.phase)).toMatchObject({ s: WarPhase.SignUp });
  expect(ann.last(GuildWarPush.war)).toMatchObject({ si: false, join: false, w: false, s1: { t: {} }, s2: { id: 0 } });
});

it("finds another foe for a guild whose first one has dissolved before the battle", async () => {
  const { server, ann, bob } = await twoGuilds();
  for (const client of [ann, bob]) client.send(GuildRequest.operate, GuildWarOp.SignUp);
  server.advance(TO_MATCH);
  expect(ann.last(GuildWarPush.war)?.s2?.n).toBe("白鹿门");
  bob.send(GuildRequest.leave);
  const foe = ann.last(GuildWarPush.war)?.s2?.n;
  expect(["", "白鹿门", undefined]).not.toContain(foe);
  server.advance(TO_BATTLE);
  ann.send(MapRequest.enter, GUILD_WAR_MAP);
  expect(ann.last(GuildWarPush.battle)?.tp?.[1]).not.toEqual({});
  // She has signed the guild up, and so fights without having chosen a squad.
  expect(ann.last(GuildWarPush.skills)?.iss).toBe(FighterState.Fights);
});

it("still names a foe whose guild has dissolved in the middle of the battle", async () => {
  const { server, ann, bob } = await twoGuilds();
  for (const client of [ann, bob]) {
    client.send(GuildRequest.operate, GuildWarOp.SignUp).send(GuildRequest.operate, GuildWarOp.Join, 1);
  }
  // One jump crosses both the matching and the start of the battle.
  server.advance(TO_MATCH + TO_BATTLE);
  bob.send(GuildRequest.leave);
  const { s2 } = ann.send(GuildRequest.operate, GuildWarOp.Refresh).last(GuildWarPush.war) ?? {};
  // A battle that has begun is not given another foe. With the guild gone, foeFor falls back to
  // its name and to what the army has left.
  expect(s2).toMatchObject({ n: "白鹿门", hp: expect.toSatisfy((life) => life > 0) });
  // This leads to 21:40, ten minutes after the war's last stage began, so the result is in the
  // history by then.
  server.advance(40 * MINUTE);
  ann.send(GuildRequest.operate, GuildWarOp.History);
  expect(ann.last(GuildWarPush.phase)?.r).toMatchObject([{ rn2: "白鹿门" }]);
});

it("finds a lone player's guild a foe, mails him his share, and forgets the war of a guild that he has left", async () => {
  const { server, ann } = await twoGuilds();
  ann.send(GuildRequest.operate, GuildWarOp.SignUp).send(GuildRequest.operate, GuildWarOp.Join, 1);
  server.advance(TO_MATCH);
  // Bob's guild has not signed up here. That leaves Ann's as the one guild with players, and
  // rivalFor falls back to those of residents.
  expect(ann.last(GuildWarPush.war)?.s2?.id).toBeGreaterThan(0);
  server.advance(TO_BATTLE + 40 * MINUTE);
  // Ann never enters the map in this test, and her share reaches her by mail.
  expect(ann.last(MailPush.some)?.[0]?.key).toMatch(/guild_war_/);
  expect(server.inWorld((world) => allGuilds(world).length)).toBeGreaterThan(8);

  ann.send(GuildRequest.leave);
  // Compared exactly, so that neither a leftover of the old guild nor a won flag may slip in.
  expect(ann.last(GuildWarPush.war)).toEqual({
    si: false,
    join: false,
    w: false,
    s1: { id: 0, n: "", badge: 0, sl: 0, hp: 0, lefthp: 0, t: {}, tp: {} },
    s2: { id: 0, n: "", badge: 0, sl: 0, hp: 0, lefthp: 0, t: {}, tp: {} },
  });
});

it("pairs every guild once, and not always with the same one", async () => {
  const server = await startTestServer();
  server.login("ann");
  const rounds = server.inWorld((world) =>
    Array.from({ length: 8 }, () => pairGuilds(world, allGuilds(world)).map((pair) => pair.map(({ id }) => id))),
  );
  // Eight different guilds in each round mean that none was left out.
  for (const pairs of rounds) expect(new Set(pairs.flat()).size).toBe(8);
  const [first] = rounds[0]?.[0] ?? [];
  // Follows one guild through the rounds: finds its pair in each and drops its own id, which
  // leaves the foe. As rivalFor picks among the three nearest in strength, eight rounds should
  // turn up more than one.
  const foes = rounds.flatMap((pairs) => pairs.find((pair) => pair.includes(first ?? 0))?.filter((id) => id !== first));
  expect(new Set(foes).size).toBeGreaterThan(1);
});

it("leaves a battle open between a larger and a smaller guild", async () => {
  const { server } = await twoGuilds();
  server.advance(TO_MATCH + TO_BATTLE);
  server.inWorld((world) => {
    const [larger, smaller] = allGuilds(world);
    for (const battle of battles.all(world)) battles.delete(world, battle.id);
    // Clears away the evening's real battles and sets the same two guilds against each other
    // twelve times.
    if (larger && smaller) for (let count = 0; count < 12; count++) matchGuilds(world, 0, [larger, smaller]);
    for (const battle of battles.all(world)) beginBattle(world, battle, world.now + 30 * MINUTE);
  });
  // Stops at 21:29:59, a second before the battles' end and the war's last stage.
  server.advance(30 * MINUTE - SECOND);
  const victories = server.inWorld((world) => battles.all(world).filter((battle) => winnerOf(battle) === 0).length);
  // Side 0 has to win between 1 and 11 of the twelve: strength may help, but must not decide the
  // outcome.
  expect(victories).toBeGreaterThan(0);
  expect(victories).toBeLessThan(12);
});
