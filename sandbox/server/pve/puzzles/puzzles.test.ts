/*
 * Checks the puzzle activities, partly on their rules alone and partly by playing them through a
 * test client. The tests that play move the clock to the activity's first day and raise the
 * player's chapter, since the requests need a running activity. `attempt` gives a text when a
 * request is refused and undefined when it passes, so in the lists mapped to booleans true stands
 * for a refusal. Within a test the state carries over, and the expected numbers depend on the
 * order of the steps.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY, HOUR, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { solveTower } from "@tests/pve/solveTower";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsRequest } from "@/core/goods/protocol";
import { HIT_RADIUS, hasLanded, JUMP_ITEM, JumpResult, JumpStep, leapTo } from "@/pve/puzzles/jump/rules";
import { levelsOf } from "@/pve/puzzles/newStairs/rules";
import { StairsOp, StairsRequest } from "@/pve/puzzles/protocol";
import { atFoot, type Climb, isStuck, mount, TOP_LAYER, type Tower, towerAfter } from "@/pve/puzzles/stairs/rules";
import { MailPush } from "@/social/mail/protocol";
import { ActivityRun } from "../../activity/ActivityRun";
import { allStacks } from "../../core/goods/stacks";
import { updateProfile } from "../../core/player/profile";

const { ClimbStairs, NewClimbStairs, JumpGame } = ActivityType;
/**
 * The towers outnumber the rows of the table, so those that come after its last row are tested
 * too.
 */
const LAPS = 4;
/** The first towers only teach. */
const LESSONS = 2;

/**
 * The clone keeps a result as it was at that moment, whatever the server changes later.
 */
const dataOf = (client: TestClient, type: number) =>
  client.onServer((player) => structuredClone(ActivityRun.ofType(player, type)[0]?.state.actData));
const claim = (client: TestClient, type: number, place: number) =>
  client.attempt(FunnyRequest.reward, null, null, null, tierId(type, place));

/** Whether somebody gets to the top who always takes what makes him strongest next. */
function isWonByGreed(tower: Tower): boolean {
  const climb: Climb = { ...atFoot(0), power: tower.power, plays: { left: 0, since: 0 } };
  while (!isStuck(climb, tower) && !climb.held.includes(TOP_LAYER)) {
    const open = tower.stairs.filter(({ layer }) => !climb.held.includes(layer));
    // A stair that cannot be won has no resulting power; it counts as -1 and sorts behind the
    // others.
    const best = open.toSorted((a, b) => (mount(climb.power, b) ?? -1) - (mount(climb.power, a) ?? -1))[0];
    if (!best) break;
    Object.assign(climb, { power: mount(climb.power, best), held: [...climb.held, best.layer] });
  }
  return climb.held.includes(TOP_LAYER);
}

it("has a way up every tower, though a wrong step can end it", async () => {
  await startTestServer();
  const count = TemplateManager.getRows("climbtemp").length;
  const towers = Array.from({ length: LAPS * count }, (_, chapters) => towerAfter(chapters));
  // A solved tower adds nothing to the list and an unsolved one adds its number, counted from one,
  // so a failure names the towers concerned.
  const unsolved = towers.flatMap((tower, index) => (solveTower(tower, { ...tower, held: [] }) ? [] : index + 1));
  expect(unsolved).toEqual([]);
  const greedy = towers.slice(LESSONS, count).filter(isWonByGreed);
  expect(greedy.length).toBeLessThan(count / 4);

  for (const row of TemplateManager.getRows("newclimbtemp")) {
    // The power carries over from level to level. Each level must hold a foe too strong at its
    // start, yet all must fall from weakest to strongest. With a power of 10 and foes of 8 and 15,
    // 15 is too much at first; beating 8 gives 18, which is enough for 15 and leads to 33.
    let cap = row.power;
    for (const level of levelsOf(row)) {
      expect(Math.max(...level), `${row.id}`).toBeGreaterThan(cap);
      for (const foe of level.toSorted((a, b) => a - b)) {
        expect(foe, `${row.id}`).toBeLessThanOrEqual(cap);
        cap += foe;
      }
    }
  }
});

it("takes a play for each stair, gives them back for a fresh start, and pays for each tower once", async () => {
  const server = await startTestServer();
  // Days are counted from one, so the first day needs no advance.
  server.advance((calendar.climbStairs.firstDay - 1) * DAY);
  const ann = server.login("ann");
  ann.gm("chapter 20");
  const climb = () => dataOf(ann, ClimbStairs)?.p5.climb;
  const step = (layer: number) => ann.attempt(StairsRequest.climb, ClimbStairs, StairsOp.Climb, layer);

  step(TOP_LAYER);
  // The top was tried with too little power: the fight is lost without a refusal, and one of the
  // 30 plays is gone.
  expect(climb()).toMatchObject({ power: 10, held: [], plays: { left: 29 } });
  const [first = 0, ...others] = solveTower(towerAfter(0), atFoot(0)) ?? [];
  step(first);
  expect(step(first)).toContain("held already");
  expect(climb()).toMatchObject({ layer: first, held: [first], plays: { left: 28 } });
  // Within the hour the 28 plays fill up to 30. The one stair held then gives its play back on
  // top, which makes 31, more than time alone would restore.
  server.advance(HOUR);
  ann.send(StairsRequest.climb, ClimbStairs, StairsOp.StartAfresh, null);
  expect(climb(), "also when all plays have come back since").toMatchObject({
    power: 10,
    layer: 0,
    held: [],
    plays: { left: 31 },
  });
  expect(claim(ann, ClimbStairs, 1)).toBeDefined();

  for (const layer of [first, ...others]) step(layer);
  expect(climb()).toMatchObject({ chapters: 1, held: [], power: towerAfter(1).power });
  expect([claim(ann, ClimbStairs, 1), claim(ann, ClimbStairs, 1)].map(Boolean)).toEqual([false, true]);
  // Two more towers leave two boxes at the same tier. One claim takes both, so the next is
  // refused.
  for (const chapters of [1, 2])
    for (const layer of solveTower(towerAfter(chapters), atFoot(chapters)) ?? []) step(layer);
  expect([claim(ann, ClimbStairs, 1), claim(ann, ClimbStairs, 1)].map(Boolean)).toEqual([false, true]);
  // This tower's box is not claimed, so that something is left to be mailed once the activity is
  // over.
  for (const layer of solveTower(towerAfter(3), atFoot(3)) ?? []) step(layer);

  const { left = 0 } = climb()?.plays ?? {};
  ann.onServer((player) => {
    const [run] = ActivityRun.ofType(player, ClimbStairs);
    // The plays are emptied directly in the state, so the refusal below and the count after an
    // hour start from exactly zero.
    if (run?.state.actData.p5.climb) run.state.actData.p5.climb.plays.left = 0;
  });
  expect(left).toBeGreaterThan(0);
  expect(step(TOP_LAYER)).toBeDefined();
  server.advance(HOUR);
  expect(climb()?.plays.left).toBe(6);
  ann.logout();
  server.advance(6 * DAY);
  expect(
    server
      .login("ann")
      .last(MailPush.all)
      ?.map(({ key }) => key),
  ).toContain("activity_pack");
});

it("counts clouds that are reached in time, and lets a miss take a play", async () => {
  const server = await startTestServer();
  server.advance((calendar.jumpGame.firstDay - 1) * DAY);
  const ann = server.login("ann");
  ann.gm("chapter 20");
  const data = () => dataOf(ann, JumpGame);
  // The default is read anew at each call, so `end` names the jump that is due unless a test
  // passes another id.
  const end = (result: number, randomId = data()?.p5.jump?.randomId ?? 0) =>
    ann.attempt(FunnyRequest.jumpState, JumpGame, JumpStep.Ended, result, randomId);
  const first = data()?.p5.jump?.randomId ?? 0;
  end(JumpResult.Landed);
  expect(end(JumpResult.Landed)).toContain("quick");
  server.advance(2 * SECOND);
  expect(end(JumpResult.Landed, first + 1)).toContain("another jump");
  // One miss and four landings, with the landing before them, give a `p1` of 5 and leave 9 of 10
  // plays. The two seconds after each are long enough for the next landing to count.
  for (const result of [
    JumpResult.Missed,
    JumpResult.Landed,
    JumpResult.Landed,
    JumpResult.Landed,
    JumpResult.Landed,
  ]) {
    end(result);
    server.advance(2 * SECOND);
  }
  expect(data()).toMatchObject({ p1: 5, p5: { jump: { plays: { left: 9 } } } });
  expect([claim(ann, JumpGame, 1), claim(ann, JumpGame, 1)].map(Boolean)).toEqual([false, true]);

  ann.gm(`give ${JUMP_ITEM} 2`);
  const stack = ann.onServer((player) => allStacks(player).find(({ tid }) => tid === JUMP_ITEM)?.id ?? 0);
  // The first ticket brings the plays from 9 to 10, and the second is refused because they are
  // full.
  expect([1, 2].map(() => Boolean(ann.attempt(GoodsRequest.use, BagType.Props, stack, 1)))).toEqual([false, true]);
});

it("lays clouds within reach, and counts a landing up to their rim", () => {
  const far = Array.from({ length: 400 }, (_, id) => leapTo(id, id));
  expect(Math.min(...far.map(({ distance }) => distance))).toBeGreaterThanOrEqual(95);
  expect(Math.max(...far.map(({ distance }) => distance))).toBeLessThanOrEqual(258);
  const reach = HIT_RADIUS / Math.hypot(1, 0.556047197640118);
  // The first landing is 0.01 inside the rim on one side of 200, the second 0.1 outside it on the
  // other.
  expect([hasLanded(200 + reach - 0.01, 200), hasLanded(200 - reach - 0.1, 200)]).toEqual([true, false]);
});

it("pays for the sub-chapters in order, only in open chapters, and into a full bag", async () => {
  const server = await startTestServer();
  server.advance((calendar.newClimbStairs.firstDay - 1) * DAY);
  const ann = server.login("ann");
  const finish = (place: number) =>
    ann.attempt(StairsRequest.climb, NewClimbStairs, StairsOp.Climb, null, tierId(NewClimbStairs, place));
  // The activity runs already, but the player's chapter is still too low.
  expect(finish(1)).toBeDefined();
  ann.gm("chapter 20");
  // Without any room in the bag, the finishes below pass only if the goods can go elsewhere.
  ann.onServer((player) => updateProfile(player, { propBagSize: 0 }));
  // The second sub-chapter is refused before the first, and the first when repeated. Then 2, 3 and
  // 4 pass in turn, and 5 is next in order but its chapter is not open.
  expect([finish(2), finish(1), finish(1), finish(2), finish(3), finish(4), finish(5)].map(Boolean)).toEqual([
    true,
    false,
    true,
    false,
    false,
    false,
    true,
  ]);
  expect(dataOf(ann, NewClimbStairs)?.p1).toBe(4);
});
