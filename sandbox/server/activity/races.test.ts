/*
 * Drives a test server through a player's requests and through server events, to check how the
 * race and theme activities score, rank, sell and pay out. The tests start their own server
 * through startPlayer, which moves the clock first, because the running activities depend on the
 * server day. Scores are raised by emitting events such as drawn or charged inside onServer, so no
 * real draw or payment has to be played through. The effect is then read from the last message
 * pushed to the client, or from the result of an attempt, where undefined means that the request
 * went through and a defined value is the refusal.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CombinedTask } from "@/activity/combined/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { type ActivityProgress, FunnyPush, FunnyRequest, TierStatus } from "@/activity/model/protocol";
import { THEME_DRAW } from "@/activity/themeWeek/themes";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { DrawPush, LuckType } from "@/draw/shared/protocol";
import { TaskType } from "@/guide/task/protocol";
import { RecipeKind } from "@/items/compose/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { tierId } from "../../content/activity/defineActivity";
import { itemOf } from "../../content/advance/shared/RowBook";
import { charge, countOf, give } from "../core/goods/inventory";
import { drawn } from "../draw/shared/draws";
import { canClaim, heldTasks, taskClaimed } from "../guide/tasks/taskBook";
import { goodsDecomposed } from "../items/composing";
import { materialsRefined } from "../items/refining";
import { charged } from "../shop/payments";
import { addRankScore } from "../social/ranks/tally";

/**
 * The clock moves before ann logs in, so the wanted day is the first one she sees: day 12 advances
 * it by 11 days, and day 1 by none.
 */
async function startPlayer(day = 1) {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  const ann = server.login("ann");
  ann.gm("chapter 60");
  // Asks the server anew on each call, so the report includes whatever the test has just emitted.
  // The result is undefined if no report carries the id, and the checks on it then fail.
  const progressOf = (id: number): ActivityProgress | undefined => {
    ann.send(FunnyRequest.refresh, []);
    ann.send(FunnyRequest.refresh, [id]);
    return ann.last(FunnyPush.progress)?.find((report) => report.id === id);
  };
  // Both claims and purchases of a tier go through this one request. The place counts from 1
  // within the activity.
  const claim = (id: number, place: number) => ann.attempt(FunnyRequest.reward, null, null, null, tierId(id, place));
  return { server, ann, progressOf, claim };
}

it("counts what a theme week celebrates, and mails each place its reward once the week is over", async () => {
  const { server, ann, progressOf } = await startPlayer();
  // One prize is repeated for all the draws, since the score follows the number of draws and not
  // what they bring.
  const prize = { tid: Currency.gold, count: 1, luck: 0, isCertain: false };
  const draw = (times: number) =>
    ann.onServer((player) =>
      drawn.emit(
        player,
        LuckType.Gold,
        Array.from({ length: times }, () => prize),
      ),
    );
  const list = () => ann.send(RankRequest.list, RankType.THEMEWEEK_RANK).last(RankPush.list);
  // A score can be listed without a place: 19 draws show as score 19 with order 0. The next 5000
  // make 19 + 5000 = 5019, which takes the first place.
  draw(19);
  expect(list()).toMatchObject({ order: 0, score: 19 });
  draw(5000);
  expect(list()).toMatchObject({ order: 1, score: 5019 });
  // The activity's own progress must agree with the score on the rank list.
  expect(progressOf(ActivityType.ThemeCarnival)?.actData.p1).toBe(5019);

  // Seven days after day 1 the week is over. The rewards must come from the passing of time alone,
  // as ann sends nothing in between.
  server.advance(7 * DAY);
  const mails = () =>
    ann
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "rank_reward");
  expect(mails()).toHaveLength(1);
  expect(mails()[0]).toMatchObject({ hasannex: true });
  expect(ann.send(RankRequest.lastList, RankType.THEMEWEEK_RANK).last(RankPush.lastList)).toMatchObject({ order: 1 });
  // The mail has already brought the reward, so claiming it by hand as well must be refused, or it
  // could be had twice.
  expect(ann.attempt(RankRequest.claimLast, RankType.THEMEWEEK_RANK)).toContain("claimed already");
  // Until the next race, the list stays as this one has left it.
  draw(10);
  expect(list()).toMatchObject({ order: 1, score: 5019 });
});

it("lets the refiners of a theme week race on their server and across servers", async () => {
  const { ann } = await startPlayer(12);
  // A single event carries 5000 refinements, one array entry for each. It has to feed both
  // refining lists and leave the third list alone, hence the orders 1, 1 and 0 below.
  ann.onServer((player) => materialsRefined.emit(player, Array(5000).fill(1)));
  const [own, across, other] = [
    RankType.TW_REDAMEN_RANK,
    RankType.REDAMEN_GLOBAL_RANK,
    RankType.LANDGOD_GLOBAL_RANK,
  ].map((list) => ann.send(RankRequest.list, list).last(RankPush.list));
  expect([own?.order, across?.order, other?.order]).toEqual([1, 1, 0]);
  // Takes the first entry with a familyn. If the list had none, the badge would be undefined and
  // the check would fail.
  expect(across?.rank?.find(({ familyn }) => familyn)?.badge).toBeGreaterThan(0);
  // Whoever is in both lists has one score.
  const scores = new Map(own?.rank?.map(({ name, score }) => [name, score]));
  const shared = across?.rank?.filter(({ name }) => scores.has(name)) ?? [];
  // The lower bound keeps the loop below from passing without comparing anyone but ann. The upper
  // bound shows that the list across servers also has names from outside this one.
  expect(shared.length).toBeGreaterThan(1);
  expect(shared.length).toBeLessThan(across?.rank?.length ?? 0);
  for (const { name, score } of shared) expect(score).toBe(scores.get(name));
});

it("sells draws of the theme week for payments, and gives each prize once", async () => {
  const { ann, progressOf, claim } = await startPlayer();
  const id = ActivityType.ThemeLottery;
  // Before any payment there is no draw to spend. The refusal is read from the draw's push, not
  // from the result of the claim.
  claim(id, 1);
  expect(ann.last(DrawPush.refused)).toMatchObject({ source: THEME_DRAW, tip: { key: "funny77" } });

  // A payment of 648 gives 8 draws in p1, while p2 keeps the sum paid. The draws below use up p1
  // but are not bought again from p2.
  ann.onServer((player) => charged.emit(player, 648));
  expect(progressOf(id)?.actData).toMatchObject({ p1: 8, p2: 648 });
  // Place 1 is asked for each time, yet afterwards all eight tiers have been given once. So the
  // place in the request does not decide which prize comes.
  for (let draw = 1; draw <= 8; draw++) expect(claim(id, 1)).toBeUndefined();
  expect(progressOf(id)).toMatchObject({ actData: { p1: 0 } });
  expect(progressOf(id)?.tiers.map(({ haveGet }) => haveGet)).toEqual(Array(8).fill(1));
  // The ninth attempt fails, with no draw left and no prize left to give.
  expect(claim(id, 1)).toBeDefined();
});

it("scores the goods that a soaring race names, and opens offers by what the server has done", async () => {
  const { server, ann, progressOf, claim } = await startPlayer(3);
  const food = itemOf(wingSystem.types.grade ?? 0);
  const offer = ActivityType.SoaringTeamBuy;
  ann.onServer((player) => {
    give(
      player,
      [
        { tid: food, count: 5000 },
        { tid: Currency.point, count: 1000 },
      ],
      GoodsReason.Quiet,
    );
    // The reason for spending matters: 10 food charged as a purchase leave the score at 0, as the
    // check after this block shows.
    charge(player, [{ tid: food, count: 10 }], GoodsReason.Purchase);
  });
  expect(progressOf(ActivityType.SoaringSteps)?.actData.p1).toBe(0);
  // The offer is still shut here. The same claim succeeds further down, once enough food has been
  // used.
  expect(claim(offer, 2)).toBeDefined();

  // 1500 food spent on an upgrade and 500 decomposed make 2000, for 20,000 points: 10 for each.
  // Both ways of using food must count, and the steps and the rank list must show the same total.
  ann.onServer((player) => {
    charge(player, [{ tid: food, count: 1500 }], GoodsReason.Upgrade);
    // As a complete track leaves it over.
    goodsDecomposed.emit(player, { id: food, mtype: RecipeKind.Decompose, nmat: food }, 500);
  });
  expect(progressOf(ActivityType.SoaringSteps)?.actData.p1).toBe(20_000);
  expect(ann.send(RankRequest.list, RankType.SOARING_RANK).last(RankPush.list)).toMatchObject({
    order: 1,
    score: 20_000,
  });
  const jade = () => ann.onServer((player) => countOf(player, Currency.point));
  // Read just before the purchase, so that the check measures the price of 80 alone.
  const before = jade();
  expect(claim(offer, 2)).toBeUndefined();
  expect(jade()).toBe(before - 80);
  // Everybody gets the race's first tier, and nobody the others, which tell what places earn.
  expect(claim(ActivityType.SoaringRank, 1)).toBeUndefined();
  expect(claim(ActivityType.SoaringRank, 2)).toBeDefined();

  // Too little for a place, but still told once the race is over.
  const bob = server.login("bob");
  // The score is added directly, without using goods. It stays at order 0, like ann's 19 draws in
  // the first test.
  bob.onServer((player) => addRankScore(player, RankType.SOARING_RANK, 30));

  // The race is over, but listed for another day.
  server.advance(4 * DAY);
  // Day 3 plus 4 days is day 7. Another place of the offer can still be had then, and bob still
  // sees his 30.
  expect(claim(offer, 4)).toBeUndefined();
  expect(bob.send(RankRequest.list, RankType.SOARING_RANK).last(RankPush.list)).toMatchObject({ order: 0, score: 30 });
});

it("opens the combined activity's boxes by the score of tasks, and sells the last one again for spare score", async () => {
  const { ann, progressOf, claim } = await startPlayer(8);
  const id = ActivityType.CombinedTasks;
  // Stands for a claimed task of the combined activity, whose p2 is the score that it adds.
  const score = (p2: number) =>
    ann.onServer((player) => taskClaimed.emit(player, { tid: 1, tt: TaskType.Combined, type: 1, mv: 1, p2 }));
  // 599 is one point short of opening the last box twice. Places 1 to 5 open once each, and the
  // single point added later, making 600, pays for exactly one more opening of the fifth.
  score(599);
  for (const place of [1, 2, 3, 4]) expect(claim(id, place)).toBeUndefined();
  // Only the last box can be sold again, so the fourth is refused a second time.
  expect(claim(id, 4)).toContain("no score to spare");
  expect(claim(id, 5)).toBeUndefined();
  expect(claim(id, 5)).toContain("no score to spare");
  score(1);
  expect(claim(id, 5)).toBeUndefined();
  expect(claim(id, 5)).toContain("no score to spare");
  expect(progressOf(ActivityType.CombinedSign)?.actData.p1).toBe(1);
  expect(claim(ActivityType.CombinedSign, 1)).toBeUndefined();
  expect(claim(ActivityType.CombinedSign, 2)).toBeDefined();

  // A complete track's food can only be decomposed.
  const canClaimUse = ann.onServer((player) => {
    const [use] = heldTasks(player, TaskType.Combined).filter(({ type }) => type === CombinedTask.UseGoods);
    if (use) goodsDecomposed.emit(player, { id: 0, mtype: RecipeKind.Decompose, nmat: use.tar ?? 0 }, use.mv);
    return use && canClaim(player, use);
  });
  expect(canClaimUse).toBe(true);
});

it("gives all who took part in a team buy what the whole server has earned", async () => {
  const { server, ann, progressOf } = await startPlayer(3);
  const id = ActivityType.ThemeTeamBuy;
  // The count is the number of pieces to buy, and stays null when a gift is only claimed.
  const ask = (client: typeof ann, place: number, count: number | null = null) =>
    client.attempt(FunnyRequest.reward, null, count, null, tierId(id, place));
  ann.onServer((player) => give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet));
  // Progress stands at 50 before ann has bought anything, but the tier is unmet for her.
  expect(progressOf(id)?.tiers[0]).toMatchObject({ haveFinish: 50, status: TierStatus.Unmet });
  // The array runs from left to right, and the order is the point: the gift is refused, 12 pieces
  // are bought at place 5, and then the same gift is granted.
  expect([ask(ann, 1) === undefined, ask(ann, 5, 12) === undefined, ask(ann, 1) === undefined]).toEqual([
    false,
    true,
    true,
  ]);
  // Her own 12 pieces are in p1 and on the rank list, while p2 is well above what she bought.
  expect(progressOf(id)?.actData).toMatchObject({ p1: 12, p2: 101 });
  expect(ann.send(RankRequest.list, RankType.TEAMBUY_RANK).last(RankPush.list)).toMatchObject({ score: 12 });
  // Bob sees the same server but has bought nothing, so the gift is refused to him.
  expect(ask(server.login("bob"), 1)).toBeDefined();
});
