/*
 * Checks the growth that gained fairies open up: dragons, bodies, rays, rules, god wares,
 * microcosms and the star ocean. Each player test starts with the needed fairies written straight
 * into the record, then sends requests as a client and compares the pushes or the goods held.
 * Where a condition would take long to reach, the test writes the growth record itself. Refusals
 * are recognised by a part of their message.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BIG_COSM, CosmOp, FairyGrowthPush, FairyGrowthRequest, GrowthOp } from "@/fairy/finding/growth/protocol";
import { godWares, litLamps, microCosms, riseCost } from "@/fairy/finding/growth/rules/steppedTracks";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { MapOutcome, MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import { countOf, give } from "../../core/goods/inventory";
import { powerOf, refreshPower } from "../../core/player/power";
import { shikigami } from "../../shikigami/shikigami";
import { fairies } from "../finding/fairies";
import { growth } from "./growth";
import { starOcean } from "./starOcean";

const STAR_OCEAN = 31680;
/** The dragon that asks for the most god force. */
const WILDEST = 6;

/**
 * Starts a server whose one player has exactly the given fairies, each at star 1.
 */
async function startWith(...gained: number[]) {
  const server = await startTestServer();
  const ann = server.login("veteran");
  ann.onServer((player) => {
    // The whole list is replaced, so fairies that the veteran may have had are gone, and no
    // fairyGained is emitted.
    fairies.of(player).fairies = Object.fromEntries(gained.map((fairy) => [fairy, { star: 1, exp: 0 }]));
  });
  const supply = (...goods: GoodsAmount[]) => ann.onServer((player) => void give(player, goods, GoodsReason.Quiet));
  return { server, ann, supply };
}

it("tames a dragon by god force, feeds it, and raises its skill with its steps", async () => {
  const { ann, supply } = await startWith(Fairy.Dragons);
  const { dragon } = FairyGrowthRequest;
  const row = rowOf(FairyTrack.Dragons, 1);
  // An inactive dragon has grade 0, and feeding starts only at grade 1.
  expect(ann.attempt(dragon, GrowthOp.Raise, 1)).toContain("can't grow");
  expect(ann.attempt(dragon, GrowthOp.Activate, WILDEST)).toContain("condition");

  // Microcosms give god force.
  ann.onServer((player) => Object.assign(growth.of(player).microCosms, { big: 5 }));
  ann.send(dragon, GrowthOp.Activate, 1);
  expect(ann.last(FairyGrowthPush.dragons)).toMatchObject({ grades: { 1: 1 }, skills: { 1: 1 } });

  const before = ann.onServer(powerOf);
  supply({ tid: row ? costOf(row).tid : 0, count: 60 });
  // One request feeds up to the next grade and no further, so ten of them can lead from grade 1 to
  // 11 at most. That suffices for the second step, to which the skill follows.
  for (let grade = 1; grade <= 10; grade++) ann.send(dragon, GrowthOp.Raise, 1);
  expect(ann.last(FairyGrowthPush.dragons)).toMatchObject({ skills: { 1: 2 } });
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
});

it("lets a body learn a talent only once it has grown so far", async () => {
  const { ann } = await startWith(Fairy.TenBodies);
  const { tenBody } = FairyGrowthRequest;
  const [talent] = rowsOf(FairyTrack.BodyTalents);
  ann.send(tenBody, GrowthOp.Activate, 1);
  expect(ann.attempt(tenBody, GrowthOp.Learn, talent?.sonType ?? 0)).toContain("not grown so far");
  // Learning compares the grade of the body in p1 with p2. The test takes the first talent to
  // belong to body 1 and gives that body just the grade asked for.
  ann.onServer((player) => Object.assign(growth.of(player).tenBodies.grades, { 1: Number(talent?.p2) }));
  ann.send(tenBody, GrowthOp.Learn, talent?.sonType ?? 0);
  expect(ann.attempt(tenBody, GrowthOp.Learn, talent?.sonType ?? 0)).toContain("already learnt");
});

it("raises rays and rules by what the player has reached, and by nothing else", async () => {
  const { ann } = await startWith(Fairy.FiveRays, Fairy.GodRules);
  ann.gm("chapter 46");
  ann.send(FairyGrowthRequest.fiveRay, GrowthOp.Raise, 1);
  // Chapter 46 is enough for the first grade but not for the second, so the same request fails
  // right after.
  expect(ann.last(FairyGrowthPush.fiveRays)).toEqual({ grades: { 1: 1 } });
  expect(ann.attempt(FairyGrowthRequest.fiveRay, GrowthOp.Raise, 1)).toContain("condition");
  expect(ann.attempt(FairyGrowthRequest.godRule, GrowthOp.Raise, 1)).toContain("too little damage");
});

it("lets the companions' artifacts master every rule, also of the elements that have nothing else", async () => {
  const { ann } = await startWith(Fairy.GodRules);
  ann.onServer((player) => {
    // Gives each row of a track its highest grade.
    const fullyGrown = (track: number) =>
      Object.fromEntries(rowsOf(track).map(({ sonType, maxgrade }) => [sonType, maxgrade]));
    const { upstarInfo, treasureInfo } = shikigami.of(player);
    Object.assign(upstarInfo, fullyGrown(SkgmType.Card));
    Object.assign(treasureInfo, fullyGrown(SkgmType.Artifact));
    // The grades were written past the usual requests, so the power has to be brought up to date
    // by hand.
    refreshPower(player);
  });
  for (const { sonType, maxgrade } of rowsOf(FairyTrack.GodRules)) {
    // Grades are raised one by one, so a rule takes as many requests as its maxgrade.
    for (let grade = 1; grade <= maxgrade; grade++) ann.send(FairyGrowthRequest.godRule, GrowthOp.Raise, sonType);
  }
});

// Ten grades fill a step. At grade 10 and step 1 all ten lamps are lit; taking the step puts them
// out while the grade stays 10. At grade 100 and step 10 the lamps stay lit and there is no
// further cost, hence undefined.
it.each([
  { growth: { grade: 0, step: 0 }, cosm: 2, lamps: 0 },
  { growth: { grade: 0, step: 1 }, cosm: 1, lamps: 0 },
  { growth: { grade: 7, step: 3 }, cosm: 3, lamps: 7 },
  { growth: { grade: 10, step: 1 }, cosm: 6, lamps: 10 },
  { growth: { grade: 10, step: 2 }, cosm: 2, lamps: 0 },
  { growth: { grade: 100, step: 10 }, cosm: undefined, lamps: 10 },
])("asks $cosm items of a microcosm at $growth", async ({ growth: now, cosm, lamps }) => {
  await startTestServer();
  expect(riseCost(microCosms, 1, now)?.count).toBe(cosm);
  expect(litLamps(now)).toBe(lamps);
});

it("forges a god ware by steps and grades in turn", async () => {
  const { ann, supply } = await startWith(Fairy.GodWares);
  const { godWare } = FairyGrowthRequest;
  const activation = riseCost(godWares, 1, { grade: 0, step: 0 });
  const grade = riseCost(godWares, 1, { grade: 0, step: 1 });
  // Supplies just the price of the first step and that of the first grade after it.
  if (activation && grade) supply(activation, grade);
  // At step 0 the ware is not yet activated, and the activation counts as a step.
  expect(ann.attempt(godWare, GrowthOp.Raise, 1)).toContain("a step is due");
  ann.send(godWare, GrowthOp.Step, 1).send(godWare, GrowthOp.Raise, 1);
  expect(ann.last(FairyGrowthPush.godWares)).toEqual({ grades: { 1: 1 }, steps: { 1: 1 } });
});

it("lets the big microcosm follow the six small ones, and pays for up to eight idle hours", async () => {
  const { server, ann, supply } = await startWith(Fairy.MicroCosms);
  const { microCosm } = FairyGrowthRequest;
  const row = rowOf(FairyTrack.BigMicroCosm, BIG_COSM);
  supply({ tid: row ? costOf(row).tid : 0, count: 100 });
  // The sixth small microcosm is left out on purpose: one that lags behind is enough to hold the
  // big one back.
  ann.onServer((player) => Object.assign(growth.of(player).microCosms, { steps: { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1 } }));
  expect(ann.attempt(microCosm, CosmOp.Big, BIG_COSM)).toContain("not come so far");
  ann.onServer((player) => Object.assign(growth.of(player).microCosms.steps, { 6: 1 }));
  ann.send(microCosm, CosmOp.Big, BIG_COSM);
  expect(ann.attempt(microCosm, CosmOp.Take, BIG_COSM)).toContain("too early");

  const scales = rowOf(FairyTrack.Dragons, 1);
  const held = () => ann.onServer((player) => countOf(player, scales ? costOf(scales).tid : 0));
  const before = held();
  server.advance(20 * HOUR);
  ann.send(microCosm, CosmOp.Take, BIG_COSM);
  // Twenty hours have passed but eight are paid, at three pieces an hour: 24.
  expect(held() - before).toBe(8 * 3);

  // A higher step does not raise what has gathered at the last one.
  server.advance(20 * HOUR);
  // All six at step 2 clear the way for the big one's second step.
  ann.onServer((player) => {
    growth.of(player).microCosms.steps = { 1: 2, 2: 2, 3: 2, 4: 2, 5: 2, 6: 2 };
  });
  ann.send(microCosm, CosmOp.Big, BIG_COSM);
  // The step itself pays the 24 pieces gathered before it, at the old rate, which makes 48. It
  // also restarts the count, so a take right afterwards comes too early.
  expect(held() - before).toBe(2 * 8 * 3);
  expect(ann.attempt(microCosm, CosmOp.Take, BIG_COSM)).toContain("too early");

  // Six and a half pieces each time.
  for (let visit = 0; visit < 12; visit++) {
    server.advance(65 * MINUTE);
    ann.send(microCosm, CosmOp.Take, BIG_COSM);
  }
  // The second step brings six an hour, so 65 minutes give 6.5. Twelve visits make 78 only if the
  // halves are carried over; rounding down at each visit would give 72.
  expect(held() - before).toBe(2 * 8 * 3 + 12 * 6.5);
});

it("climbs the star ocean floor by floor, and sweeps it once a day", async () => {
  const { server, ann } = await startWith(Fairy.GodWares);
  const ocean = () => ann.last(FairyGrowthPush.starOcean);
  // Read from the latest push on each call, so that every attack in the loop below aims at the
  // foes of the floor just reached.
  const standing = () => ann.last(MapPush.nodes)?.filter((node) => node?.s === NodeState.Alive) ?? [];
  expect(ann.attempt(CampaignRequest.sweep, CampType.StarOcean)).toContain("nothing to sweep");

  ann.send(MapRequest.enter, STAR_OCEAN);
  for (const _floor of [1, 2]) {
    // The damage is far beyond what any foe should withstand, so one blow clears a floor.
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: standing().map((foe) => ({ id: foe?.id ?? 0, v: 1e9 })) }]);
  }
  expect(ocean()).toEqual({ l_: 2, hl_: 2, c_: 0 });

  // The clock goes on second by second instead of in one leap. With no further attack the run ends
  // as a win at level 2, the last floor cleared.
  for (let second = 0; second < 62; second++) server.advance(SECOND);
  expect(ann.last(MapPush.result)).toMatchObject({ r: MapOutcome.Win, level: 2 });
  server.advance(DAY);
  // The new day sets l_ back to 0 while hl_ stays at 2, and it is up to hl_ that the sweep goes.
  expect(ocean()).toEqual({ l_: 0, hl_: 2, c_: 1 });
  ann.send(CampaignRequest.sweep, CampType.StarOcean);
  expect(ocean()).toEqual({ l_: 2, hl_: 2, c_: 0 });
  // The goods of two floors; the second sweep below brings half of it for one floor.
  expect(Object.values(ann.last(CampaignPush.sweepResult)?.item ?? {})).toEqual([4, 2]);

  // A floor that was climbed today is not paid for again.
  server.advance(DAY);
  // Stands for a day on which the first floor has been climbed already, leaving only the second to
  // sweep.
  ann.onServer((player) => Object.assign(starOcean.of(player), { l_: 1 }));
  ann.send(CampaignRequest.sweep, CampType.StarOcean);
  expect(Object.values(ann.last(CampaignPush.sweepResult)?.item ?? {})).toEqual([2, 1]);
  expect(ann.attempt(CampaignRequest.sweep, CampType.StarOcean)).toContain("nothing to sweep");
});
