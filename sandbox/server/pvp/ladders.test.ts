/*
 * Plays the arena and the dan battle through a test server, from the challenge to the rewards of a
 * season, and checks how residents and players share the ranks. A fight takes the same path
 * throughout: a challenge, the entry to the map, a report and the exit. Between fights the tests
 * move the clock, because seasons, the growth of residents and their attacks depend on it.
 * Opponents of the dan battle are read from the server right before a challenge, as a fight may
 * have changed who stands where.
 */
import { DAY, HOUR, SECOND, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { RoadGoods, RoadRequest } from "@/fairy/road/protocol";
import { ArenaRequest } from "@/pvp/arena/protocol";
import { arenaTiers } from "@/pvp/arena/rules";
import { DanOp, DanPush, DanRefusal, DanRequest } from "@/pvp/danBattle/protocol";
import { DAN_RANKS, danSteps } from "@/pvp/danBattle/rules";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapRequest } from "@/world/map/protocol";
import { countOf } from "../core/goods/inventory";
import { capOf, personById, residents } from "../social/people/people";
import { arenaInfoOf } from "./arena";
import { copyOf } from "./copyOf";
import { danInfoOf } from "./danBattle";
import { peopleOfDan, rankResidents } from "./dans";

async function start() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  return { server, ann };
}

it("climbs the arena by fights, each of which counts once, and pays a season's place once", async () => {
  const { server, ann } = await start();
  const info = () => ann.onServer(arenaInfoOf);
  // Without a result the player simply walks out, which still uses up the fight.
  const fight = (place: number, won?: number) => {
    // Whoever has tapped another as well can't win against him, be it on the way or in the fight.
    const tapAnother = () => expect(ann.attempt(ArenaRequest.challenge, 3)).toBeDefined();
    ann.send(ArenaRequest.challenge, place);
    tapAnother();
    ann.send(MapRequest.enter, StaticData.ARENA_MAP_ID);
    server.advance(5 * SECOND);
    // Five seconds outlast the two of the way to a fight, so this refusal has to come from being
    // in it.
    tapAnother();
    if (won !== undefined) ann.send(ArenaRequest.report, won);
    ann.send(MapRequest.exit);
  };
  const tier = arenaTiers()[0]?.tid ?? 0;
  expect(info()).toMatchObject({ count: 10, best: 0 });
  expect(ann.attempt(ArenaRequest.claimTier, tier)).toContain("swa6");

  fight(0, 1);
  // The first report has decided the fight, so a second one finds none under way and can't count
  // again.
  expect(ann.attempt(ArenaRequest.report, 1)).toContain("no fight");
  fight(1);
  expect(ann.send(RankRequest.list, RankType.arena_week).last(RankPush.list)?.score).toBe(13);
  expect(info().best).toBeGreaterThan(0);
  // Ten fights less the two above: one won, one left without a report.
  expect(info()).toMatchObject({ count: 8, list: { length: 4 } });

  // The new week brings back all ten fights, while the place of the old one can still be claimed,
  // though only once.
  server.advance(7 * DAY);
  expect(info()).toMatchObject({ count: 10 });
  ann.send(RankRequest.claimLast, RankType.arena_week);
  expect(ann.attempt(RankRequest.claimLast, RankType.arena_week)).toContain("claimed already");
});

it("has residents stand above whoever wins the first fight of a week in the arena", async () => {
  const { server, ann } = await start();
  // The tests begin on a Monday at ten.
  server.advance(7 * DAY - 10 * HOUR + SECOND);
  // Ten o'clock on Monday plus seven days less ten hours and plus a second is one second past the
  // next Monday's midnight, so the week's list has hardly begun.
  ann.send(ArenaRequest.challenge, 3).send(MapRequest.enter, StaticData.ARENA_MAP_ID);
  ann.send(ArenaRequest.report, 1).send(MapRequest.exit);
  // A greater number is a lower place. Without residents on the list its only winner would stand
  // first.
  expect(ann.onServer(arenaInfoOf).best).toBeGreaterThan(60);
});

it("pays more of the road's coins for a fight to whoever has bought its privilege", async () => {
  const { ann } = await start();
  const coinsOfVictory = () => {
    const held = () => ann.onServer((player) => countOf(player, RoadGoods.coin));
    const before = held();
    ann.send(ArenaRequest.challenge, 0).send(MapRequest.enter, StaticData.ARENA_MAP_ID);
    ann.send(ArenaRequest.report, 1).send(MapRequest.exit);
    // Only the difference counts, so that the gift and the purchase between the two fights don't
    // show in it.
    return held() - before;
  };
  expect(coinsOfVictory()).toBe(4);
  ann.gm(`give ${Currency.point} 1000`);
  ann.send(RoadRequest.buyPrivilege);
  expect(coinsOfVictory()).toBe(5);
});

it("sends a copy into the fight with the person's companions, their skills and treasures", async () => {
  const { server, ann } = await start();
  const { id } = server.login(VETERAN);
  const { skgms = [] } = ann.onServer((player) => copyOf(player, id, 1000));
  // All four slots have to be there, or the loop below would pass on an empty list without
  // checking anything.
  expect(skgms.map(({ i: slot }) => slot)).toEqual([1, 2, 3, 4]);
  for (const { skill = {} } of skgms) expect(Object.keys(skill)).not.toHaveLength(0);

  const { skill = {}, skgms: companions = [] } = ann.onServer((player) => {
    // The resident with the most hours, as he is the likeliest to have companions and skills to
    // compare.
    const [seasoned] = residents(player.world).sort((a, b) => b.progress.hours - a.progress.hours);
    return copyOf(player, seasoned?.id ?? 0, 1000);
  });
  // Object.keys gives whole numbers in ascending order, so this expects the skills' ids to ascend
  // with the slots of their casters, one skill for each companion.
  const casters = Object.keys(skill).map((id) => TemplateManager.getSkillTempById(Number(id))?.p1);
  expect(casters).toEqual(companions.map(({ i: slot }) => slot));
});

it("moves the winner of a dan's fight up to the loser's rank, and past the first place into the next dan", async () => {
  const { server, ann } = await start();
  const info = () => ann.onServer(danInfoOf);
  // Gives the rank that the rival held before the fight, which is the one a winner should have
  // afterwards.
  const fight = (rival: "rp_0" | "rp_1", won: number) => {
    const { rank = 0, uid = 0 } = info().rfs[rival] ?? {};
    ann.send(DanRequest.act, DanOp.Challenge, rank, uid);
    ann.send(MapRequest.enter, StaticData.DAN_BATTLE);
    ann.send(DanRequest.act, DanOp.Report, won);
    ann.send(MapRequest.exit);
    return rank;
  };
  // Dan 1 with rank 0 stands for somebody without a place.
  expect(info()).toMatchObject({ ll: 1, rk: 0, hh: 0 });
  const step = danSteps()[0]?.tid ?? 0;
  expect(ann.attempt(DanRequest.claimStep, null, step)).toContain("swa6");

  const rank = fight("rp_1", MapOutcome.Win);
  expect(ann.last(DanPush.info)).toEqual({ window: 1 });
  // The winner had no rank to give in exchange, so she is put in at the loser's, and he and those
  // below him move down by one. Whoever stood 24th drops out.
  expect(info()).toMatchObject({ ll: 1, rk: rank, hhl: 1, hh: rank });
  fight("rp_1", MapOutcome.Loss);
  // The loss has cost a fight but not the rank.
  expect(info()).toMatchObject({ rk: rank, count: 6 });

  const bob = server.login("bob");
  bob.gm("unlock");
  for (const op of [DanOp.Challenge, DanOp.Sweep]) {
    // Ann stands one rank lower than the request says, as if bob's list were out of date. Neither
    // a fight nor a sweep may go on with that.
    expect(bob.send(DanRequest.act, op, rank - 1, ann.id).last(DanPush.opponent)).toEqual({ state: DanRefusal.Moved });
  }
  const next = info().rfs.rp_1;
  // The tuple keeps its length and types, so it can be spread into the request by both clients.
  const sought = [DanRequest.act, DanOp.Challenge, next?.rank ?? 0, next?.uid ?? 0] as const;
  ann.send(...sought);
  expect(bob.send(...sought).last(DanPush.opponent), "ann is on the way").toEqual({ state: DanRefusal.Busy });
  ann.send(MapRequest.enter, StaticData.DAN_BATTLE);
  server.advance(5 * SECOND);
  // The time on the way is over, but the opponent stays taken while ann is on the fight's map.
  // Only her exit frees him for bob.
  expect(bob.send(...sought).last(DanPush.opponent)).toEqual({ state: DanRefusal.Busy });
  ann.send(MapRequest.exit);
  expect(bob.send(...sought).last(DanPush.opponent)).toHaveProperty("skgms");

  fight("rp_0", MapOutcome.Win);
  // Beating the first place takes the last holder out of the next dan and puts the winner there,
  // hence rank 24 of dan 2. He gets the rank that she had in the first dan.
  expect(info()).toMatchObject({ ll: 2, rk: 24, hhl: 2, hh: 24 });
  expect(info().rks[0]?.ll, "the fight was for the dan below").toBe(1);
  ann.send(DanRequest.claimStep, null, step);
  expect(ann.attempt(DanRequest.claimStep, null, step)).toContain("claimed already");

  server.advance(7 * DAY);
  const type = RankType.DANBATTTLE_RANK_2;
  // Residents have grown for a week, yet the player has kept the place that she won.
  expect(ann.last(RankPush.lastPlaces)?.[type]).toEqual({ place: 24, claimed: false });
  ann.send(RankRequest.claimLast, type);
  expect(ann.attempt(RankRequest.claimLast, type)).toContain("claimed already");
});

it("guards a dan's first place against those who would leap over its ranks", async () => {
  const { server, ann } = await start();
  const bob = server.login("bob");
  bob.gm("unlock");
  // By then all residents have outgrown the two.
  server.advance(DAY);
  // Gives the attack of the opponent's copy, or 0 if the last answer was a refusal, which has no
  // attributes.
  const attackOf = (client: typeof ann, rival: "rp_0" | "rp_1") => {
    const { rank = 0, uid = 0 } = client.onServer(danInfoOf).rfs[rival] ?? {};
    const copy = client.send(DanRequest.act, DanOp.Challenge, rank, uid).last(DanPush.opponent);
    return copy && "attr" in copy ? Number(copy.attr?.atk) : 0;
  };
  // Neither of the two has a rank yet, so the difference comes from whom they attack: the first
  // place has to be a good quarter stronger.
  expect(attackOf(ann, "rp_0")).toBeGreaterThan(1.25 * attackOf(bob, "rp_1"));
});

it("lets a resident of the same dan come for the player's rank, and tells how that has ended", async () => {
  const { server, ann } = await start();
  const info = () => ann.onServer(danInfoOf);
  const { rank = 0, uid = 0 } = info().rfs.rp_4 ?? {};
  ann.send(DanRequest.act, DanOp.Challenge, rank, uid).send(MapRequest.enter, StaticData.DAN_BATTLE);
  ann.send(DanRequest.act, DanOp.Report, MapOutcome.Win).send(MapRequest.exit);
  // The hour of the attack isn't fixed, so the clock goes on in steps until a second entry joins
  // the one of the player's own fight, for two days at most.
  for (let hour = 0; hour < 48 && info().rks.length === 1; hour++) server.advance(HOUR);
  expect(info().rks).toHaveLength(2);
  // The newest entry comes first, and its rank is the change. From rank 10 a change of -2 leads to
  // 12, and one of 0 means that the attack was beaten off.
  expect(info().rk).toBe(rank - (info().rks[0]?.rank ?? 0));
});

it("moves residents up the dans as they grow, and keeps the players on their ranks", async () => {
  const { server, ann } = await start();
  const { rank = 0, uid = 0 } = ann.onServer(danInfoOf).rfs.rp_1 ?? {};
  ann.send(DanRequest.act, DanOp.Challenge, rank, uid).send(MapRequest.enter, StaticData.DAN_BATTLE);
  ann.send(DanRequest.act, DanOp.Report, MapOutcome.Win).send(MapRequest.exit);
  // Ranks the residents at once instead of waiting for the clock. They are dealt out around the
  // player, whose index in the dan stays the same.
  server.inWorld(rankResidents);
  expect(ann.onServer(danInfoOf)).toMatchObject({ ll: 1, rk: rank });

  server.advance(20 * DAY);
  // Each dan lists its best rank first, so it is turned around to get one list from the weakest to
  // the strongest. toReversed copies; reverse would turn the ladder itself, as peopleOfDan hands
  // out its own arrays.
  const powers = server.inWorld((world) =>
    DAN_RANKS.flatMap((_, dan) => peopleOfDan(world, dan + 1).toReversed())
      .filter((id) => id !== ann.id)
      .map((id) => capOf(personById(world, id))),
  );
  // Since the last midnight somebody may have overtaken his neighbour.
  const isInOrder = (power: number, index: number) => power >= 0.9 * (powers[index - 1] ?? 0);
  // The first has no neighbour before him and is compared with 0. After a power of 100 one of 90
  // still passes.
  expect(powers.every(isInOrder)).toBe(true);
});
