import { DAY, found, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BoxState, CampOp, DevilOp, DevilPush, DevilRequest, DevilStep } from "@/guild/devil/protocol";
import { campSkills, DEVIL_MAP, DEVIL_PRIZE, DEVIL_SKILL } from "@/guild/devil/rules";
import { GuildRequest } from "@/guild/model/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { countOf, give } from "../../core/goods/inventory";
import { isResident } from "../../social/people/people";
import { rankScoreOf } from "../../social/ranks/tally";
import { allGuilds, createGuild, findGuild, guildOf, leaderOf } from "../guilds";
import { admit, settle } from "../membership";
import { lastBand } from "./bands";

const ORDER = 310_320_101;
/** From Monday at 10:00 to Wednesday at noon. */
const TO_BATTLE = 2 * DAY + 2 * HOUR;
const BOX_GOODS = () => previewGoods(DEVIL_PRIZE.box)[0]?.tid ?? 0;

/** A leader and a member of the same guild. */
async function twoMembers() {
  const server = await startTestServer();
  const [ann, bob] = ["ann", "bob"].map((name) => {
    const client = server.login(name);
    client.gm("unlock");
    return client;
  });
  if (!ann || !bob) throw new Error("no clients");
  ann.onServer((player) => settle(createGuild(player.world, "青鸾阁", player), player));
  const guildId = ann.onServer((player) => guildOf(player)?.id) ?? 0;
  bob.onServer((player) => {
    const guild = findGuild(player.world, guildId);
    if (guild) admit(guild, player);
  });
  return { server, ann, bob, guildId };
}

type Hunters = Awaited<ReturnType<typeof twoMembers>>;

/** Leaves the present demon one blow from death. */
const weaken = ({ ann }: Hunters) =>
  ann.onServer((player) => {
    const guild = guildOf(player);
    const boss = guild && lastBand(player.world, guild).camp?.armies[1].boss;
    if (boss) boss.left = 1;
  });

function beginBattle({ server, ann, bob }: Hunters): void {
  for (const [squad, client] of [ann, bob].entries()) {
    if (squad === 0) client.send(DevilRequest.act, DevilOp.SignUp);
    client.send(DevilRequest.act, DevilOp.Join, squad + 1);
  }
  server.advance(TO_BATTLE);
  ann.send(DevilRequest.act, DevilOp.Start);
}

it("leads two members through the fight for the camp, and pays each kill and box once", async () => {
  const hunters = await twoMembers();
  const { server, ann, bob, guildId } = hunters;
  expect(ann.attempt(DevilRequest.act, DevilOp.Join, 1)).toContain("not signed up");
  expect(ann.attempt(DevilRequest.act, DevilOp.Start)).toContain("fkd_over");
  beginBattle(hunters);
  expect(bob.last(DevilPush.war)).toMatchObject({ step: DevilStep.Battle, si: true, bs: true, count: 0, kill: 0 });
  expect(bob.attempt(DevilRequest.act, DevilOp.Join, 3)).toContain("fkd_joined_late");

  server.advance(50 * SECOND);
  ann.send(DevilRequest.camp, CampOp.Enter, guildId).send(MapRequest.enter, DEVIL_MAP);
  // What nobody has watched is not played to those who come.
  expect(ann.pushes(MapPush.killDevilDamage)).toEqual([]);
  const first = ann.last(DevilPush.battle)?.boss?.[1];
  weaken(hunters);
  server.advance(4 * SECOND);
  expect(ann.last(MapPush.killDevilDamage)).toBeDefined();
  expect(bob.last(DevilPush.war)).toMatchObject({ kill: 1, kd: BoxState.Claimable });
  // Whoever has struck it down is transformed.
  const fighters = Object.values(ann.last(DevilPush.battle)?.tp?.[0] ?? {}).flat();
  expect(fighters.filter(({ morph }) => morph)).toHaveLength(1);

  // Whoever comes later finds the next demon, as worn as it is by then.
  ann.onServer((player) => give(player, [{ tid: ORDER, count: 2 }], GoodsReason.Quiet));
  ann.send(DevilRequest.camp, CampOp.Skill, guildId, campSkills()[0] ?? 0);
  bob.send(MapRequest.enter, DEVIL_MAP);
  const second = bob.last(DevilPush.battle)?.boss?.[1];
  expect(second?.id).not.toBe(first?.id);
  expect(second?.lefthp).toBeLessThan((second?.hp ?? 0) * 0.97);
  expect(ann.attempt(DevilRequest.camp, CampOp.Skill, guildId, campSkills()[0] ?? 0)).toContain("familybattle25");

  // The demon readies its skill, and then strikes everybody.
  for (let step = 0; step < 6; step++) server.advance(4 * SECOND);
  const attacks = bob.pushes(MapPush.killDevilDamage);
  expect(attacks.some(({ nsid }) => nsid === DEVIL_SKILL)).toBe(true);
  expect(attacks.find(({ csid }) => csid === DEVIL_SKILL)?.l).toHaveLength(2);

  for (const client of [ann, bob]) {
    client.send(DevilRequest.act, DevilOp.ClaimBox).send(DevilRequest.act, DevilOp.ClaimKills);
    expect(client.onServer((player) => countOf(player, BOX_GOODS()))).toBeGreaterThan(0);
    expect(client.attempt(DevilRequest.act, DevilOp.ClaimBox)).toContain("no box");
    expect(client.attempt(DevilRequest.act, DevilOp.ClaimKills)).toContain("nothing to claim");
  }

  server.advance(10 * MINUTE);
  expect(bob.last(MapPush.result)).toMatchObject({ score: expect.any(Number), ct: expect.any(Number) });
  const score = bob.last(MapPush.result)?.ct;
  expect(server.inWorld((world) => rankScoreOf({ world, id: guildId }, RankType.FAMILY_KILL_DEVIL))).toBe(score);
  expect(ann.attempt(DevilRequest.act, DevilOp.Start)).toContain("fkd_no_start");

  // The next hunt knows nothing of this one.
  server.advance(DAY);
  expect(ann.last(DevilPush.war)).toMatchObject({ step: DevilStep.SignUp, si: false, bs: false, tp: {}, count: 1 });
  expect(ann.last(DevilPush.war)).toMatchObject({ kill: 0, kd: BoxState.None });
});

it("shows its result to whoever comes as the time of an unwatched fight has just run out", async () => {
  const hunters = await twoMembers();
  const { server, ann } = hunters;
  beginBattle(hunters);
  server.advance(9.5 * MINUTE);
  server.inWorld((world) => {
    const camp = lastBand(world, found(findGuild(world, hunters.guildId), "no guild")).camp;
    if (camp) camp.endsAt = world.now;
  });
  ann.send(MapRequest.enter, DEVIL_MAP);
  expect(ann.last(MapPush.result)).toMatchObject({ score: expect.any(Number) });
  expect(ann.pushes(MapPush.forcedExit)).toEqual([]);
});

it("mails what a member has not claimed as he leaves, and lets him fight for no other guild in that hunt", async () => {
  const hunters = await twoMembers();
  const { server, ann, bob } = hunters;
  beginBattle(hunters);
  weaken(hunters);
  server.advance(MINUTE);
  bob.send(GuildRequest.leave);
  const stillThere = Object.values(ann.last(DevilPush.war)?.tp ?? {}).flat();
  expect(stillThere.map(({ uid }) => uid)).toEqual([ann.id]);
  expect(bob.last(MailPush.some)?.[0]?.key).toBe("devil_spoils");
  expect(bob.last(DevilPush.war)).toMatchObject({ si: false, bs: false, tp: {}, kill: 0, kd: BoxState.Claimed });
  bob.onServer((player) => settle(createGuild(player.world, "白鹿门", player), player));
  expect(bob.last(DevilPush.war)).toMatchObject({ si: false, tp: {} });
  bob.onServer((player) => {
    const guild = guildOf(player);
    if (guild) lastBand(player.world, guild).hasSigned = true;
  });
  expect(bob.attempt(DevilRequest.act, DevilOp.Join, 1)).toContain("fkd_other_guild");
});

it("lets officers order the squads, and begins the battle of whoever asks or is late", async () => {
  const hunters = await twoMembers();
  const { server, ann, bob } = hunters;
  ann.send(DevilRequest.act, DevilOp.SignUp);
  expect(Object.values(bob.last(DevilPush.war)?.tp ?? {}).flat()).toEqual([expect.objectContaining({ uid: ann.id })]);
  for (const client of [ann, bob]) client.send(DevilRequest.act, DevilOp.Join, 2);
  expect(bob.attempt(DevilRequest.act, DevilOp.Swap, 2, ann.id, bob.id)).toBeTruthy();
  ann.send(DevilRequest.act, DevilOp.Swap, 2, ann.id, bob.id);
  expect(bob.last(DevilPush.war)?.tp?.[2]?.map(({ uid }) => uid)).toEqual([bob.id, ann.id]);
  server.advance(TO_BATTLE);

  // A resident who leads takes the hint of a member, who then fights even if he has chosen no squad.
  const cid = server.login("cid");
  cid.gm("unlock");
  cid.onServer((player) => {
    const guild = allGuilds(player.world).find((each) => isResident(leaderOf(player.world, each)));
    if (guild) admit(guild, player);
  });
  expect(cid.attempt(DevilRequest.act, DevilOp.Start)).toBeTruthy();
  cid.send(DevilRequest.act, DevilOp.Call);
  const { bs, tp = {} } = cid.last(DevilPush.war) ?? {};
  const fighters = Object.values(tp).flat();
  expect([bs, fighters.filter(({ uid }) => uid === cid.id)]).toEqual([true, [expect.anything()]]);

  server.advance(7.5 * HOUR);
  expect(bob.last(DevilPush.war)).toMatchObject({ step: DevilStep.Over, bs: true });
  server.advance(15 * MINUTE);
  expect(bob.last(DevilPush.war)?.bs).toBe(false);
  // The guilds of residents have fought as well.
  const scores = server.inWorld((world) =>
    allGuilds(world).map(({ id }) => rankScoreOf({ world, id }, RankType.FAMILY_KILL_DEVIL)),
  );
  expect(Math.min(...scores)).toBeGreaterThan(0);
});
