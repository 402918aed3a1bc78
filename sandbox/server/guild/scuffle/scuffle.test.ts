/*
 * Plays the scuffle of the guilds on a test server, from its opening to the rewards. Two players
 * lead a guild each, and residents fill the field for the others. The tests strike through
 * ordinary map requests, but reach into the live field to set lives, owners or scores that would
 * take long to fight for. Time is moved by hand, so that openings, revivals, the end and the next
 * scuffle come exactly when a test wants them.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { bossNodeId } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { GoodsReason } from "@/core/goods/protocol";
import { ARENA_BOSSES, SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { ScuffleOp, ScufflePush, ScuffleRequest } from "@/guild/scuffle/protocol";
import { FallFairyRequest } from "@/pve/fallFairy/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { type Field, fields } from "../../battle/battleground/Battleground";
import { countOf, give } from "../../core/goods/inventory";
import { rankScoreOf } from "../../social/ranks/tally";
import { expel, mapOf } from "../../world/maps";
import { allGuilds, createGuild, findGuild, guildOf } from "../guilds";
import { admit, part, settle } from "../membership";
import { scufflerOf } from "./scufflers";

const TALISMAN = 310_326_801;
/** From Monday at 10:00. */
const TO_SCUFFLE = 10 * HOUR;
const PLAIN = 10_000;

/**
 * Joining comes first, entering the map second.
 */
const enter = (client: TestClient) =>
  client.send(ScuffleRequest.operate, ScuffleOp.Enter).send(MapRequest.enter, SCUFFLE_MAP);
/**
 * Founds a guild around the rules for requests, and returns its id, which is also the fighter's
 * side in the field.
 */
const found = (client: TestClient, name: string) =>
  client.onServer((player) => {
    const guild = createGuild(player.world, name, player);
    settle(guild, player);
    return guild.id;
  });
/**
 * Sends one blow at one target and returns what the server made of it: v is the damage and l the
 * life left. It is undefined when the target was not hit.
 */
const strike = (striker: TestClient, id: number, st = PLAIN) =>
  striker.send(MapRequest.attack, 0, 0, [{ u: striker.id, st, l: [{ id, v: 1e12 }] }]).last(MapPush.hits)?.[0]?.l[0];

/** Ann and Bob lead two guilds, and the scuffle of Monday has begun. */
async function startScuffle() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  const guilds = [found(ann, "甲盟"), found(bob, "乙盟")] as const;
  // Before the opening nobody can join.
  expect(ann.attempt(ScuffleRequest.operate, ScuffleOp.Enter)).toBeDefined();
  server.advance(TO_SCUFFLE);
  // Looked up anew at each call, because the field goes away when the scuffle ends.
  const fieldOf = () => server.inWorld((world) => fields.get(world, SCUFFLE_MAP));
  const change = (work: (field: Field) => void) =>
    server.inWorld((world) => {
      // The work is done on the field itself, so the next blow already meets the changed state.
      const field = fields.get(world, SCUFFLE_MAP);
      if (field) work(field);
    });
  return { server, ann, bob, guilds, fieldOf, change };
}

it("runs from its opening to the ranks of the guilds, and pays each reward once", async () => {
  const { server, ann, bob, guilds, fieldOf, change } = await startScuffle();
  expect(ann.last(ScufflePush.info)).toMatchObject({ isOver: false, joined: false, score: 0 });
  enter(ann);
  enter(bob);
  // Only two players have entered, so more than five sides means that residents came for other
  // guilds.
  expect(new Set(Object.values(fieldOf()?.fighters ?? {}).map(({ side }) => side)).size).toBeGreaterThan(5);

  // At home nobody is struck. Outside, a felled foe counts, and makes the next blow stronger.
  expect(strike(ann, bob.id)).toBeUndefined();
  // Takes Bob away from home, where he cannot be struck.
  bob.send(MapRequest.move, bob.id, [{ x: 600, y: 600 }]);
  // The first blow is kept as the measure for the stronger one later.
  const plain = strike(ann, bob.id)?.v ?? 0;
  // Strikes until no life is left. The loop needs no body.
  while (strike(ann, bob.id)?.l);
  expect(fieldOf()?.fighters[ann.id]).toMatchObject({ side: guilds[0], kills: 1, score: 20, streak: 1 });
  // Gives Bob time to come back to life. He is at home again and has to step out once more.
  server.advance(20 * SECOND);
  bob.send(MapRequest.move, bob.id, [{ x: 600, y: 600 }]);
  // A streak of one adds a tenth: 1000 would become 1100.
  expect(strike(ann, bob.id)?.v).toBe(Math.round(1.1 * plain));

  // A boss is whose who struck it first, until somebody fells him. It falls to his guild, and lets the guild take two lives
  // from the next boss with each blow.
  const [lord, guardian] = ARENA_BOSSES.map(({ id }) => bossNodeId(id)) as [number, number];
  change((field) => {
    // Every boss is freed first, so that the guardian is the only one with an owner. He gets a
    // single life, and one blow will fell him.
    for (const post of field.posts) post.owner = undefined;
    for (const post of field.posts) if (post.id === guardian) Object.assign(post, { life: 1, owner: bob.id });
  });
  // Bob falls a second time, and the boss he owned passes to Ann.
  while (strike(ann, bob.id)?.l);
  expect(bob.last(MapPush.bossBelong)).toMatchObject({ id: guardian, uid: ann.id, familyid: guilds[0] });
  strike(ann, guardian);
  const before = fieldOf()?.posts.find(({ id }) => id === lord)?.life ?? 0;
  // Two lives instead of one, thanks to the guardian felled just before.
  expect(strike(ann, lord)?.l).toBe(before - 2);
  expect(bob.last(MapPush.bossBelong)).toMatchObject({ id: lord, uid: ann.id });
  ann.send(ScuffleRequest.operate, ScuffleOp.BossRecord);
  expect(Object.values(ann.last(ScufflePush.bossRecord) ?? {})).toEqual(["甲盟"]);

  ann.send(ScuffleRequest.operate, ScuffleOp.ClaimStage, 1);
  expect(ann.attempt(ScuffleRequest.operate, ScuffleOp.ClaimStage, 1)).toContain("claimed already");

  // The last boss ends it early.
  change((field) => {
    // With the others at 0 and the lord at 1, the next blow fells the last boss.
    for (const post of field.posts) post.life = post.id === lord ? 1 : 0;
  });
  strike(ann, lord);
  // Two kills at 20 each, 1 for the guardian's life and 100 for felling him, 2 for the lord's two
  // lives, then 1 and 100 for his end: 244 in all.
  const score = 2 * 20 + 1 + 100 + 2 + 1 + 100;
  expect(ann.last(MapPush.result)).toMatchObject({
    r: MapOutcome.Win,
    scuffle: { familyn: "甲盟", name: "ann", r: 1, own: score, total: score },
  });
  expect(bob.last(MapPush.result)).toMatchObject({ r: MapOutcome.Loss, awards: [] });
  expect(ann.last(ScufflePush.info)).toMatchObject({ isOver: true });
  expect(fieldOf()).toBeUndefined();
  // Ann alone scored for her guild, so its rank shows her own score.
  expect(server.inWorld((world) => rankScoreOf({ world, id: guilds[0] }, RankType.FAMILY_SCUFFLE))).toBe(score);
  // It was won early, but the rest of its time does not open it again.
  server.advance(MINUTE);
  expect(ann.attempt(ScuffleRequest.operate, ScuffleOp.Enter)).toBeDefined();
  expect(fieldOf()).toBeUndefined();
});

it("keeps a fighter to his guild, and begins the next one anew for whoever has changed it", async () => {
  const { server, ann, bob, guilds, fieldOf, change } = await startScuffle();
  enter(ann);
  change((field) => {
    const fighter = field.fighters[ann.id];
    // Enough score for some stages, without fighting for it.
    if (fighter) fighter.score = 350;
  });
  const items = () => ann.onServer((player) => countOf(player, TALISMAN));
  ann.onServer((player) => give(player, [{ tid: TALISMAN, count: 10 }], GoodsReason.Quiet));
  // The skill cannot be bought right after entering. Twenty seconds later the same request goes
  // through, once.
  expect(ann.attempt(FallFairyRequest.buySkill, null, StaticData.LXW_SKILL_ID_1)).toContain("familybattle25");
  server.advance(20 * SECOND);
  ann.send(FallFairyRequest.buySkill, null, StaticData.LXW_SKILL_ID_1);
  expect(ann.attempt(FallFairyRequest.buySkill, null, StaticData.LXW_SKILL_ID_1)).toBeDefined();
  // This one is only for the fallen, and Ann is alive.
  expect(ann.attempt(FallFairyRequest.buySkill, null, StaticData.LXW_SKILL_ID_4)).toContain("not dead");

  // A broken link loses nothing.
  const again = server.login("ann");
  expect(again.last(ScufflePush.info)).toMatchObject({ joined: true, score: 350, skills: [StaticData.LXW_SKILL_ID_1] });
  enter(again);

  again.onServer((player) => {
    const guild = guildOf(player);
    const next = findGuild(player.world, guilds[1]);
    if (!guild || !next) throw new Error("no guild");
    part(guild, player, 1);
    admit(next, player);
  });
  // Changing the guild takes her off the map at once, and she cannot join this scuffle again for
  // the new one.
  expect(again.onServer((player) => mapOf(player))).toBeUndefined();
  expect(again.attempt(ScuffleRequest.operate, ScuffleOp.Enter)).toBeDefined();

  // Unclaimed stages and the share come by mail.
  const held = items();
  // Emptied so that only what arrives from here on is counted.
  again.inbox.length = 0;
  server.advance(30 * MINUTE);
  // She was no longer in the field at the end, so no result is shown to her.
  expect(again.pushes(MapPush.result)).toEqual([]);
  expect(again.pushes(MailPush.some).flat()).toHaveLength(2);
  // The goods wait in the mail and are not handed out directly.
  expect(items()).toBe(held);
  // Together with the half hour above this makes four days, from Monday to Friday, when the next
  // scuffle is open.
  server.advance(4 * DAY - 30 * MINUTE);
  expect(again.last(ScufflePush.info)).toMatchObject({ isOver: false, joined: false, score: 0, stage: 0, skills: [] });
  enter(again);
  enter(bob);
  expect(fieldOf()?.fighters[again.id]).toMatchObject({ side: guilds[1], score: 0 });
  expect(again.onServer(scufflerOf)).toMatchObject({ cjc: 2, stage: 0 });
  again.onServer(expel);
  // Being put off the map does not undo having joined.
  expect(again.last(ScufflePush.info)).toMatchObject({ cjc: 2, joined: true });
});

it("lets a player take the place of one of his guild's residents, so that no guild has more fighters", async () => {
  const { ann, guilds, fieldOf } = await startScuffle();
  const side = ann.onServer((player) => {
    // Picks a guild that neither player founded, so its other fighter is a resident.
    const [own, next] = [guildOf(player), allGuilds(player.world).find(({ id }) => !guilds.includes(id))];
    if (!own || !next) throw new Error("no guild");
    // Ann has not joined yet, so changing now does not shut her out as it does in the test before.
    part(own, player, 1);
    admit(next, player);
    return next.id;
  });
  enter(ann);
  const sizes = new Map<number, number>();
  for (const fighter of Object.values(fieldOf()?.fighters ?? {})) {
    sizes.set(fighter.side, (sizes.get(fighter.side) ?? 0) + 1);
  }
  // Ann is one of the two, so one resident made room for her. No other side has more either.
  expect(sizes.get(side)).toBe(2);
  expect(Math.max(...sizes.values())).toBe(2);
});

it("lets residents keep up with a player, whose companions strike along", async () => {
  const { server, ann, fieldOf } = await startScuffle();
  enter(ann);
  // Two minutes in short steps. Ann sends nothing after entering, so all scores come from fighters
  // who act by themselves.
  for (let turn = 0; turn < 60; turn++) server.advance(2 * SECOND);
  const scores = Object.values(fieldOf()?.fighters ?? {}).map(({ score }) => score);
  // At 20 for a kill this is worth more than ten kills.
  expect(Math.max(...scores)).toBeGreaterThan(200);
});
