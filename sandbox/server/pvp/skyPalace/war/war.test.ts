/*
 * Plays the war through a test server, from its weekly schedule to single blows. Most tests begin
 * with two players on opposite sides who enter as the war opens on Tuesday at 20:00, then strike
 * through map requests and read the pushed hits, scores and results. The live field is also read,
 * and at times altered, inside the world, to bring about quickly what would take many minutes of
 * fighting. Time moves only when a test advances it, so blows struck without an advance between
 * them fall in the same moment.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { TEST_START_TIME } from "@sandbox/server/runtime/testing/controls";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { bossNodeId } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { GoodsReason } from "@/core/goods/protocol";
import { BattlegroundPush } from "@/pvp/battleground/protocol";
import { Camp, TOWERS, WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WarOption, WarPush, WarRequest, WarState } from "@/pvp/skyPalace/war/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { fields } from "../../../battle/battleground/Battleground";
import { countOf, give } from "../../../core/goods/inventory";
import { attributesOf } from "../../../core/player/power";
import { rankScoreOf } from "../../../social/ranks/tally";
import { lifeOf } from "../../../world/sharedMaps";
import { phaseAt, shareOfWars } from "./warClock";
import { warriorOf } from "./warriors";

/**
 * The item that pays for a skill. One cast of the sword takes three of them.
 */
const TALISMAN = 310_326_801;
/** From Monday at 10:00 to Tuesday at 20:00. */
const TO_WAR = 34 * HOUR;
/**
 * Towers are struck by the id of their node on the map, not by the id in the list of towers.
 */
const blueMain = bossNodeId(TOWERS.find(({ camp, isMain }) => camp === Camp.Blue && isMain)?.id ?? 0);

/** Ann is red and Bob is blue. */
async function startWar() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const player of [ann, bob]) player.gm("unlock");
  server.advance(TO_WAR);
  // Entering the war comes before entering its map. Ann goes first and is red, so Bob is put on
  // the other side.
  for (const player of [ann, bob]) player.send(WarRequest.act, WarOption.Enter).send(MapRequest.enter, WAR_MAP);
  // By default a plain blow that claims far more damage than anybody has life, so that what is
  // taken shows the server's own limits. The result is undefined when the blow counts for nothing.
  const strike = (striker: typeof ann, id: number, st = 10_000, v = 1e12) =>
    striker.send(MapRequest.attack, 0, 0, [{ u: striker.id, st, l: [{ id, v }] }]).last(MapPush.hits)?.[0]?.l[0];
  // Looks the field up anew each time, as it is gone once the war has been decided.
  const fieldOf = () => server.inWorld((world) => fields.get(world, WAR_MAP));
  return { server, ann, bob, strike, fieldOf };
}

// The time left in each row gives the bounds of a phase: signing up ends at 19:45, the war runs
// from 20:00 to 20:30, and the 27 hours from Thursday at 21:00 reach to midnight before Saturday,
// so there is no war on Friday.
it.each([
  ["Monday at 10:00", 0, WarState.Over, 14 * HOUR],
  ["Tuesday at 10:00", DAY, WarState.SignUp, 9.75 * HOUR],
  ["Tuesday at 19:50", DAY + 9.75 * HOUR + 5 * MINUTE, WarState.Closed, 10 * MINUTE],
  ["Tuesday at 20:10", TO_WAR + 10 * MINUTE, WarState.Open, 20 * MINUTE],
  ["Thursday at 21:00", 3 * DAY + 11 * HOUR, WarState.Over, 27 * HOUR],
])("stands as the schedule says on %s", (_name, since, state, left) => {
  // The phase tells its end as a moment and not as a duration, so what is left is added to `now`.
  const now = TEST_START_TIME + since;
  expect(phaseAt(now)).toEqual({ state, endsAt: now + left });
});

it("counts the population's wars as they are fought", () => {
  const atEnd = TO_WAR + 30 * MINUTE;
  // A war counts only once it is over: its beginning still gives 0, and just after the end it is a
  // fifth. The last moment is the midnight that closes Sunday, which must still give the whole of
  // the old week and not the nothing of a new one.
  const shares = [0, TO_WAR, atEnd + 1, 6 * DAY + 14 * HOUR].map((since) => shareOfWars(TEST_START_TIME + since));
  expect(shares).toEqual([0, 0, 0.2, 1]);
});

it("fights the war to its end: each deed scores once, nobody strikes his own side, and the winners are paid", async () => {
  const { server, ann, bob, strike, fieldOf } = await startWar();
  expect(ann.onServer(warriorOf)).toMatchObject({ camp: Camp.Red, joined: true, count: 1, cjc: 1 });
  expect(bob.onServer(warriorOf).camp).toBe(Camp.Blue);
  // Counts the residents of a side. Players are fighters too but not drones, so they are left out.
  const residentsOf = (camp: number) => {
    const { drones = {}, fighters = {} } = fieldOf() ?? {};
    return Object.keys(drones).filter((id) => fighters[Number(id)]?.side === camp).length;
  };
  const sizes = () => [Camp.Red, Camp.Blue].map(residentsOf);
  expect(sizes(), "each player takes the places of five residents").toEqual([3, 3]);
  // Five residents return for the one player who leaves, from 3 to 8, and make way again when he
  // comes back.
  bob.send(MapRequest.exit);
  expect(sizes(), "who are back when he leaves").toEqual([3, 8]);
  server.advance(15 * SECOND);
  bob.send(WarRequest.act, WarOption.Enter).send(MapRequest.enter, WAR_MAP);
  expect(sizes()).toEqual([3, 3]);

  // One at home is safe. Once he has come out, the strongest blow still takes only a share of his life.
  expect(strike(ann, bob.id)).toBeUndefined();
  // Takes Bob out of his home, where the blow before this had no effect.
  bob.send(MapRequest.move, bob.id, [{ x: 512, y: 1200 }]);
  // Begins at one because the loop does not count the blow that kills. Sixteen blows leave Bob
  // alive and the seventeenth fells him, however great the damage claimed.
  let blows = 1;
  while (strike(ann, bob.id)?.l !== 0) blows++;
  expect(blows).toBe(17);
  expect(bob.last(MapPush.revival)?.relivetime).toBeGreaterThan(0);
  expect(bob.last(BattlegroundPush.kill)).toMatchObject({
    by: { id: ann.id, camp: 1 },
    fallen: { id: bob.id, camp: 2 },
  });
  // The fall is worth 20 points to Ann, and the sixteen blows before it brought none.
  expect(fieldOf()?.fighters[ann.id]).toMatchObject({ kills: 1, holds: 0, score: 20 });

  // The blue tower is Bob's own, so his blow must not count.
  expect(strike(bob, blueMain)).toBeUndefined();
  const lives = strike(ann, blueMain)?.l;
  // No time has passed since the last blow, so this one takes no life from the tower. It brings no
  // point either: the score goes from 20 to 21 for the two together.
  expect(strike(ann, blueMain)?.l, "many companions fell no tower the sooner").toBe(lives);
  expect(fieldOf()?.fighters[ann.id]?.score).toBe(21);
  expect(ann.attempt(WarRequest.act, WarOption.ClaimStage, 1)).toContain("not reached");

  server.inWorld((world) => {
    const main = fields.get(world, WAR_MAP)?.posts.find(({ id }) => id === blueMain);
    // Leaves the tower a single point of life, so that the next blow that counts ends the war.
    if (main) main.life = 1;
  });
  // Without this second the blow would fall in the same moment as the last one and take nothing.
  server.advance(SECOND);
  strike(ann, blueMain);
  expect(ann.last(MapPush.result)).toMatchObject({
    r: MapOutcome.Win,
    war: { own: { k: 1, s: 122 }, place: 1 },
  });
  expect(bob.last(MapPush.result)).toMatchObject({ r: MapOutcome.Loss });
  expect(ann.onServer((player) => rankScoreOf(player, RankType.LXW_SELF_RANK))).toBe(122);
  expect(fieldOf()).toBeUndefined();
  // By the schedule the war would go on until 20:30, and it is only a little after 20:01. Entry is
  // refused because this war is already decided.
  server.advance(MINUTE);
  expect(ann.attempt(WarRequest.act, WarOption.Enter)).toContain("no war");
});

it("tells whoever is there of a new week's entries", async () => {
  const { server, ann } = await startWar();
  expect(ann.send(WarRequest.act, WarOption.Info).last(WarPush.info)?.count).toBe(1);
  // Five days lead to Sunday at 20:00, still in the same week. The four hours after that reach
  // Monday, when the entry no longer counts, and Ann must hear of it without asking.
  server.advance(5 * DAY);
  expect(ann.last(WarPush.info)?.count).toBe(1);
  server.advance(4 * HOUR);
  expect(ann.last(WarPush.info)?.count).toBe(0);
});

it("takes the item for a skill as it is cast, and revives the fallen at once", async () => {
  const { server, ann, bob, strike } = await startWar();
  const [sword, revival] = [StaticData.LXW_SKILL_ID_1, StaticData.LXW_SKILL_ID_4];
  // Nobody brings one that is ready.
  expect(ann.attempt(WarRequest.act, WarOption.BuySkill, sword)).toContain("familybattle25");
  // After 20 seconds the skill is ready, so the refusal is now about the missing items.
  server.advance(20 * SECOND);
  expect(ann.attempt(WarRequest.act, WarOption.BuySkill, sword)).toContain("too few");
  for (const client of [ann, bob]) {
    client.onServer((player) => give(player, [{ tid: TALISMAN, count: 5 }], GoodsReason.Quiet));
  }
  ann.send(WarRequest.act, WarOption.BuySkill, sword);
  const items = () => ann.onServer((player) => countOf(player, TALISMAN));
  // Buying only prepares the skill. The items are still all there and are taken by the blow that
  // uses it.
  expect(items()).toBe(5);
  bob.send(MapRequest.move, bob.id, [{ x: 512, y: 1200 }]);
  // The measure for the sword: a plain blow at the same foe, struck before the skill is used.
  const plain = strike(ann, bob.id)?.v ?? 0;
  expect((strike(ann, bob.id, sword)?.v ?? 0) / plain).toBeGreaterThan(4);
  expect(items()).toBe(2);
  // The skill has been used up, so the same request is now no more than a plain blow.
  expect(strike(ann, bob.id, sword)?.v).toBe(plain);

  expect(bob.attempt(WarRequest.act, WarOption.BuySkill, revival)).toContain("not dead");
  // The loop has no body: the blows themselves do the work, until one leaves no life.
  while (strike(ann, bob.id)?.l);
  bob.send(WarRequest.act, WarOption.BuySkill, revival);
  // A revival without a time to wait for means that Bob stands again at once.
  expect(bob.last(MapPush.revival)).toEqual({ move: bob.id });
  expect(bob.send(WarRequest.act, WarOption.Enter).last(WarPush.map)?.cast).toMatchObject({ [revival]: 0 });
});

it("takes nothing for a skill that comes too late, as the foe or its caster has fallen", async () => {
  const { server, ann, bob, strike } = await startWar();
  const sword = StaticData.LXW_SKILL_ID_1;
  server.advance(20 * SECOND);
  for (const client of [ann, bob]) {
    client.onServer((player) => give(player, [{ tid: TALISMAN, count: 5 }], GoodsReason.Quiet));
    client.send(WarRequest.act, WarOption.BuySkill, sword);
    // Both have to leave home, or the blows below could fail for that reason instead of a death.
    client.send(MapRequest.move, client.id, [{ x: 512, y: 1200 }]);
  }
  while (strike(ann, bob.id)?.l);
  // Bob has fallen, so the first pair has a living caster and a dead foe, and the second a dead
  // caster and a living foe.
  for (const [caster, foe] of [
    [ann, bob],
    [bob, ann],
  ] as const) {
    strike(caster, foe.id, sword);
    // The items are untouched, yet the prepared skill is gone in both cases.
    expect(caster.onServer((player) => [countOf(player, TALISMAN), warriorOf(player).skills])).toEqual([5, []]);
  }
});

it("has those who besiege the towers strike back at a player, and at nobody else", async () => {
  const { server, ann, strike } = await startWar();
  const place = { x: 290, y: 1460 };
  const besieger = server.inWorld((world) => {
    const { drones = {}, fighters = {} } = fields.get(world, WAR_MAP) ?? {};
    const foes = Object.keys(drones).filter((id) => fighters[Number(id)]?.side === Camp.Blue);
    const id = Number(foes.find((each) => Number(each) % 3 === 0));
    // With all other residents removed, any wound that Ann takes must come from this one.
    for (const other of Object.keys(drones).map(Number)) if (other !== id) delete drones[other];
    Object.assign(drones[id] ?? {}, place);
    return id;
  });
  ann.send(MapRequest.move, ann.id, [place]);
  // Wounds are what is missing from full life, so 0 means that nobody has touched her.
  const wounds = () => ann.onServer((player) => attributesOf(player).hp - lifeOf(player));
  for (let second = 0; second < 6; second++) server.advance(SECOND);
  // Ann stands at the very same place, so it is not distance that has spared her.
  expect(wounds()).toBe(0);
  // The one thing that differs from the six seconds before is that she has struck first.
  strike(ann, besieger);
  for (let second = 0; second < 6; second++) server.advance(SECOND);
  expect(wounds()).toBeGreaterThan(0);
});

it("lets the population fight while a player is there, and decides by the scores when time is up", async () => {
  const { server, ann, fieldOf } = await startWar();
  // Four minutes pass in steps of one second, in which the residents must score without any blow
  // from Ann.
  for (let second = 0; second < 240; second++) server.advance(SECOND);
  const { fighters = {} } = fieldOf() ?? {};
  // Taken before time runs out, as the field cannot be relied on after the war.
  const scores = Object.values(fighters).map(({ score }) => score);
  expect(scores.filter((score) => score > 0).length).toBeGreaterThan(4);
  // Goes past 20:30 with no main tower struck by Ann, so the result has to come from the end of
  // the time.
  server.advance(30 * MINUTE);
  const { war } = ann.last(MapPush.result) ?? {};
  expect(war?.rows).toHaveLength(8);
  // The totals of the two sides must account for each fighter's points. The sum is that of the
  // fourth minute, so the long step to the end adds nothing to it.
  expect(war?.scores.reduce((sum, score) => sum + score, 0)).toBe(scores.reduce((sum, score) => sum + score, 0));
  expect(ann.last(WarPush.info)?.state).toBe(WarState.Over);
});
