/*
 * Plays the cultivation rules through a test server: foods to devour, titles, the territory and
 * the aura. The tests log in a client, send requests through it and read back the last push of a
 * kind, while onServer reaches into the player's own state to hand out goods or to set up
 * progress. attempt gives back the text of a refusal, or undefined once a request has gone
 * through, so toContain checks a refusal and toBeUndefined a success. Steps within a test build on
 * one another, so their order matters.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { AuraOp, AuraPush, AuraRequest, HatchLuck } from "@/cultivation/aura/protocol";
import { bigRewards, hatchItem } from "@/cultivation/aura/rules";
import { DevourPush, DevourRequest, DevourTask, DevourTrack } from "@/cultivation/devour/protocol";
import { foodRow, maxCount, stepAttrs } from "@/cultivation/devour/rules";
import { TerritoryOp, TerritoryPush, TerritoryRequest } from "@/cultivation/territory/protocol";
import { AppellPush, AppellRequest, TitleOp } from "@/cultivation/titles/protocol";
import { CostKind, DrawRequest } from "@/draw/shared/protocol";
import { TaskCondition, TaskRequest, TaskType } from "@/guide/task/protocol";
import { mailTextKey } from "@/social/mail/protocol";
import { countOf, give } from "../core/goods/inventory";
import { allStacks } from "../core/goods/stacks";
import { powerOf, refreshPower } from "../core/player/power";
import { profileOf, updateProfile } from "../core/player/profile";
import { fairies } from "../fairy/finding/fairies";
import { canClaim, countTask, heldTasks } from "../guide/tasks/taskBook";
import { DAY, type Player } from "../runtime";
import { buyPack, packById } from "../shop/packs";
import { cardOf } from "../social/people/people";
import { monstersSlain } from "../world/hangup";
import { devoured } from "./devour";
import { territory } from "./territory";

/**
 * Asks for a new server at each call, so what one test does to its player is not carried into the
 * next.
 */
const veteran = async () => (await startTestServer()).login("veteran");

it("allows more of a food with every stage of rebirth", async () => {
  await startTestServer();
  // The limit is worked out from this made-up row: nothing at stage 2, then 10, 15 and 25. The
  // growth is 5 and then 10, so it is no fixed amount per stage.
  const food = { ...foodRow(1), tid: 1, masType: 275, sonType: 1, maxgrade: 1, fp: "10,5", p3: 7 };
  expect([2, 3, 4, 5].map((stage) => maxCount(food, stage))).toEqual([0, 10, 15, 25]);
  // A row without fp allows nothing, even at stage 5, where the same food allowed 25 a line above.
  expect(maxCount({ ...food, fp: undefined }, 5)).toBe(0);
});

it("gives the steps of a growing kind once for each different food", async () => {
  await startTestServer();
  const growing = rowsOf(DevourTrack.Kind).find(({ attrext }) => attrext);
  const def = (variety: number) => stepAttrs(growing, 2, variety)?.def ?? 0;
  // Must be above zero first: a missing def counts as 0 here, and 0 would also pass as three times
  // 0 in the next check.
  expect(def(1)).toBeGreaterThan(0);
  expect(def(3)).toBe(3 * def(1));
});

it("devours up to the stage's limit, and reaches steps by the years", async () => {
  const ann = await veteran();
  // Before the rebirth the limit of this food is still zero, so the very first request is refused.
  expect(ann.attempt(DevourRequest.eat, null, 1)).toContain("no more of it");
  ann.onServer((player) => {
    player.runGmCommand("rebirth 1 1");
    // Hands out 30, more than the 20 that get eaten, so it is the limit that stops the meal and
    // not an empty bag.
    give(player, [{ tid: Number(foodRow(1)?.cost), count: 30 }], GoodsReason.Quiet);
  });
  // Taken after the rebirth and before the meal, so the rise checked below comes from the food
  // alone.
  const before = ann.onServer(powerOf);
  ann.send(DevourRequest.eat, null, 1);
  // One request eats right up to the limit: both the count and the grade of food 1 stand at 20,
  // and a repeat is refused.
  expect(ann.last(DevourPush.foods)).toMatchObject({ y_1: 20, grd_1: 20 });
  expect(ann.last(DevourPush.steps)).toMatchObject({ grd_1: 1, grd_2: 0 });
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  expect(ann.attempt(DevourRequest.eat, null, 1)).toContain("no more of it");

  // The first stage has a food of each kind, and the next land's task has counted none.
  const isDoneWith = (eaten: Record<number, number>) =>
    ann.onServer((player) => {
      // Writes the counts straight into the record, past the request and its limits. Object.assign
      // keeps earlier keys, so by the second call both 4 and 7 stand at 20.
      Object.assign(devoured.of(player), eaten);
      Object.assign(territory.of(player), { step: 1 });
      // The territory step was set just before, since it settles which territory tasks the player
      // holds. A missing task would yield undefined and fail the comparison below.
      const task = heldTasks(player, TaskType.Territory).find(({ type }) => type === DevourTask.Eat);
      return task && canClaim(player, task);
    });
  expect([isDoneWith({ 4: 20 }), isDoneWith({ 7: 20 })]).toEqual([false, true]);
});

it("activates, wears and ends titles", async () => {
  const ann = await veteran();
  // Three titles for three cases: the first can be activated at once, the second is refused with
  // the key appell12, and the third costs 88 and runs out.
  const [deed, lofty, fleeting] = [101301, 108701, 121401];
  // Wearing needs an activated title, so this has to come before the activation below.
  expect(ann.attempt(AppellRequest.act, TitleOp.Wear, deed)).toContain("not the player's");
  expect(ann.attempt(AppellRequest.activate, null, TitleOp.Activate, lofty)).toContain("appell12");
  // A first place's title is nobody's to take.
  expect(ann.attempt(AppellRequest.activate, null, TitleOp.Activate, 100001)).toContain("nobody activates");
  ann.send(AppellRequest.activate, null, TitleOp.Activate, deed);
  expect(ann.last(AppellPush.titles)?.[deed]).toMatchObject({ isact: true, grade: 1 });

  // Counted just before the purchase, because the check looks at the difference of 88 and not at a
  // fixed balance.
  const jade = ann.onServer((player) => countOf(player, Currency.point));
  ann.send(AppellRequest.activate, null, TitleOp.Activate, fleeting).send(AppellRequest.act, TitleOp.Wear, fleeting);
  expect(ann.onServer((player) => countOf(player, Currency.point))).toBe(jade - 88);
  expect(ann.onServer((player) => cardOf(player).apid)).toBe(fleeting);
  // Eight days outlast the fleeting title. No request follows, so the passing of time alone must
  // take it off, push it as inactive and send the tip.
  ann.onServer(({ world }) => world.setClock(world.now + 8 * DAY));
  expect(ann.onServer((player) => profileOf(player).apid)).toBe(0);
  expect(ann.last(AppellPush.titles)?.[fleeting]).toMatchObject({ isact: false });
  expect(ann.pushes(CommonPush.tip)).toContainEqual({ key: mailTextKey("title_over"), args: ["锦衣夜行"] });
});

it("gives every title that has a goods to whoever uses that from the bag", async () => {
  const ann = await veteran();
  // Titles without p4 are dropped by returning an empty list, which also lets the compiler know
  // that p4 is set inside the loop.
  const titles = TemplateManager.getRows("appelltemp").flatMap(({ tid, p4 }) => (p4 ? { tid, p4 } : []));
  for (const { tid, p4 } of titles) {
    // The use request names a stack by its bag type and id, not by its tid, so the stack has to be
    // looked up after the goods are given.
    const stack = ann.onServer((player) => {
      give(player, [{ tid: p4, count: 1 }], GoodsReason.Quiet);
      return allStacks(player).find((each) => each.tid === p4);
    });
    ann.send(GoodsRequest.use, stack?.btype ?? 0, stack?.id ?? 0, 1);
    // The tid is passed as the message, so a failure in this long loop tells which title it was.
    expect(ann.last(AppellPush.titles)?.[tid], String(tid)).toMatchObject({ isact: true, grade: 1 });
  }
});

it("gives a fairy's title to whoever has raised her, and not another", async () => {
  const ann = await veteran();
  const title = 111601;
  // Sets the stars of two fairies and then tries the title. The record is written directly, so the
  // power is refreshed by hand before the attempt.
  const activateWith = (first: number, second: number) => {
    ann.onServer((player) => {
      fairies.of(player).fairies = { 1: { star: first, exp: 0 }, 2: { star: second, exp: 0 } };
      refreshPower(player);
    });
    return ann.attempt(AppellRequest.activate, null, TitleOp.Activate, title);
  };
  // One star short on the first fairy, with 50 on the second. Neither the highest star (50) nor
  // the sum (69) may stand in for the first fairy's own 19.
  expect(activateWith(19, 50)).toContain("appell12");
  expect(activateWith(20, 1)).toBeUndefined();
  // The value kept with the title is the first fairy's 20, not the 21 stars of both together.
  expect(ann.last(AppellPush.titles)?.[title]).toMatchObject({ value: 20, isact: true });
});

it("takes a step of the territory once its tasks are claimed, and shows others any land that was reached", async () => {
  const ann = await veteran();
  expect(ann.attempt(TerritoryRequest.operate, TerritoryOp.Rise, 1)).toContain("unfinished territory tasks");
  // Counts enough kills and meals to finish the tasks of the first step, and reads the ids of the
  // tasks that are then held.
  const tasks = ann.onServer((player) => {
    countTask(player, TaskCondition.KillMonsters, 300);
    countTask(player, DevourTask.Eat, 3);
    return heldTasks(player, TaskType.Territory).map(({ tid }) => tid);
  });
  // Finished tasks must also be claimed one by one before the rise is allowed.
  for (const task of tasks) ann.send(TaskRequest.complete, task);
  expect(ann.send(TerritoryRequest.operate, TerritoryOp.Rise, 1).last(TerritoryPush.record)).toEqual({
    star_1: 1,
    ill: 1,
  });
  // The rise brings new tasks that nobody has worked on, so a second rise straight away is refused
  // like the first.
  expect(ann.attempt(TerritoryRequest.operate, TerritoryOp.Rise, 1)).toContain("unfinished territory tasks");

  // Jumps to step 3 to try both sides of the limit: land 4 is beyond it and refused, land 2 lies
  // below it and may be shown.
  ann.onServer((player) => Object.assign(territory.of(player), { step: 3 }));
  expect(ann.attempt(TerritoryRequest.operate, TerritoryOp.Show, 4)).toContain("no such land");
  const shown = ann.send(TerritoryRequest.operate, TerritoryOp.Show, 2).last(TerritoryPush.record);
  // Showing a land changes ill alone; the step reached stays at 3.
  expect(shown).toEqual({ star_1: 3, ill: 2 });
});

it("pays the aura's experience and daily reward once, and hatches a mount", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  const claim = (op: AuraOp, type = 1) => ann.attempt(AuraRequest.claim, op, type);
  const slay = (count: number) => ann.onServer((player) => monstersSlain.emit(player, count));
  // Switches the aura on the way a paying player would, by buying both packs. The charge is set in
  // the profile beforehand.
  const activate = (player: Player) => {
    updateProfile(player, { charge: 100 });
    for (const pack of [87001, 87002]) buyPack(player, packById(pack));
  };
  expect(claim(AuraOp.DailyReward)).toContain("not active");
  ann.onServer(activate);
  expect(claim(AuraOp.Experience)).toContain("nothing collected");
  // Ten kills fill the store with at least 2000 experience. The claim empties it, which is why the
  // next one finds nothing collected.
  slay(10);
  expect(ann.last(AuraPush.record)?.exp).toBeGreaterThanOrEqual(2000);
  expect(claim(AuraOp.Experience)).toBeUndefined();
  expect(claim(AuraOp.Experience)).toContain("nothing collected");
  expect(claim(AuraOp.DailyReward)).toBeUndefined();
  // The daily reward is bound to the day, and the clock has not moved since the first claim.
  expect(claim(AuraOp.DailyReward)).toContain("claimed today");

  const dew = hatchItem(2);
  // Twenty are handed out for the two draws of ten below.
  ann.onServer((player) => give(player, [{ tid: dew, count: 20 }], GoodsReason.Quiet));
  const mount = bigRewards(2)[0]?.tid ?? 0;
  // A veteran may hold the mount already, so the test compares with this count instead of
  // expecting one.
  const held = ann.onServer((player) => countOf(player, mount));
  for (const _half of [1, 2]) ann.send(DrawRequest.draw, HatchLuck[2], 1, CostKind.First, 10);
  expect(ann.onServer((player) => countOf(player, mount))).toBeGreaterThan(held);
  // The score stands at 0 after the two draws that brought the mount.
  expect(ann.last(AuraPush.hatch)?.[2]).toMatchObject({ itemid: mount, score: 0 });

  // The gift of the second day goes by mail, and counts at once.
  server.advance(2 * DAY);
  expect(ann.last(AuraPush.record)?.cd).toBe(2);
});
