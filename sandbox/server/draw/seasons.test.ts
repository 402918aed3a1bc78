/*
 * Plays the seasonal draws through a test server, with a veteran moved to a chosen day of the
 * events. Requests go in as a client sends them, while `onServer` sets counts and goods directly
 * where earning them would take too long. Advancing the clock past an event's end then shows what
 * is mailed, reset or refused. The steps within a test build on each other, so their order
 * matters.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BoxOp, HunterOp, NewYearPush, NewYearRequest } from "@/draw/newYear/protocol";
import { giftRows, HuntGoods, NewYearGifts } from "@/draw/newYear/rules";
import { NYUWA_LUCK, nyuwaOdds } from "@/draw/nyuwa/rules";
import { parseCosts } from "@/draw/shared/prices";
import { parsePools, parsePrize } from "@/draw/shared/prizes";
import { CostKind, DrawPush, DrawRequest, LuckType } from "@/draw/shared/protocol";
import { TaskType } from "@/guide/task/protocol";
import { CampType } from "@/pve/campaign/camps";
import { PackRequest } from "@/shop/packs/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { ActivityRun } from "../activity/ActivityRun";
import { countOf, give } from "../core/goods/inventory";
import { claimTasks, countTask, heldTasks } from "../guide/tasks/taskBook";
import { charged } from "../shop/payments";
import { event } from "./newYear";
import { drawInfo } from "./shared/draws";

/**
 * The first day needs no advance, so day 10 moves the clock by nine days. The login comes after
 * the move, so the player first appears on the day asked for.
 */
async function veteranOn(day: number) {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  return { server, ann: server.login("veteran") };
}
/**
 * Places count from 1, as in the table of gifts; a place without a row gives 0, which the test
 * below treats as missing.
 */
const tidOf = (mastype: number, place: number) => giftRows(mastype)[place - 1]?.tid ?? 0;

it("gives the new year's rewards for what they ask, once, and mails at the end what was not claimed", async () => {
  const { server, ann } = await veteranOn(10);
  const [box, kill, tier] = [NewYearGifts.Draws, NewYearGifts.Kills, NewYearGifts.Trial].map((type) => tidOf(type, 1));
  if (!box || !kill || !tier) throw new Error("no rewards");
  // Boxes for draws and kills are refused as purchases even when nothing is earned yet, while the
  // trial's tier is bought and only lacks its tasks.
  expect(ann.attempt(PackRequest.buy, null, box)).toContain("not for sale");
  expect(ann.attempt(PackRequest.buy, null, kill)).toContain("not for sale");
  expect(ann.attempt(PackRequest.buy, null, tier)).toContain("too few tasks");
  expect(ann.attempt(NewYearRequest.box, BoxOp.Claim, box)).toContain("nothing to claim");
  expect(ann.attempt(NewYearRequest.box, BoxOp.Claim, kill)).toContain("nothing to claim");

  ann.onServer((player) => {
    // Sets the count as if ten draws had been made, which is enough for the first box.
    event.of(player).draws.n = 10;
    // Two tasks are counted up by their own `mv` and claimed, which lifts the "too few tasks"
    // refusal of the tier.
    for (const row of heldTasks(player, TaskType.NewYearTrial).slice(0, 2)) {
      countTask(player, row.type, row.mv);
      claimTasks(player, TaskType.NewYearTrial, [row]);
    }
  });
  expect(ann.attempt(NewYearRequest.box, BoxOp.Claim, box)).toBeUndefined();
  // The count still stands at 10, so this refusal comes from the claim already made.
  expect(ann.attempt(NewYearRequest.box, BoxOp.Claim, box)).toContain("nothing to claim");
  expect(ann.attempt(PackRequest.buy, null, tier)).toBeUndefined();
  expect(ann.attempt(NewYearRequest.box, BoxOp.OpeningGift)).toBeUndefined();
  expect(ann.attempt(NewYearRequest.box, BoxOp.OpeningGift)).toContain("taken already");

  ann.onServer((player) => {
    // Reaches the second box and leaves it unclaimed, so that the end of the event has something
    // to mail.
    event.of(player).draws.n = 25;
  });
  server.advance(6 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  const [second] = previewGoods(giftRows(NewYearGifts.Draws)[1]?.preview);
  // Matching an array also fixes its length: one letter, for the second box, and none for the
  // first, which was claimed.
  expect(letters.filter(({ key }) => key === "new_year_over")).toMatchObject([
    { annex1: second?.tid, count1: second?.count },
  ]);
});

it("keeps the camp shut until the trial is over, and everything once the event is", async () => {
  const { server, ann } = await veteranOn(10);
  const camp = TemplateManager.getRows("camptemp").find(({ type }) => type === CampType.NewYear)?.mapid ?? 0;
  expect(ann.attempt(NewYearRequest.camp, 1, camp)).toContain("closed");
  ann.onServer((player) => give(player, [{ tid: HuntGoods.firecracker, count: 2 }], GoodsReason.Quiet));
  expect(ann.attempt(NewYearRequest.hunter, HunterOp.Hunt)).toBeUndefined();
  expect(ann.last(NewYearPush.hunt)?.hp).toBeLessThan(100);

  server.advance(6 * DAY);
  // The last push counts, since the hunt above already sent one with fewer `hp`; the end must put
  // the hunt back to its full 100.
  expect(ann.pushes(NewYearPush.hunt).at(-1)).toEqual({ n: 0, b: [], hp: 100 });
  expect(ann.pushes(NewYearPush.info).at(-1)).toMatchObject({ c: 2, g: 0, f: 0 });
  expect(ann.attempt(NewYearRequest.hunter, HunterOp.Hunt)).toContain("over");
});

it("ranks who asks the goddess most, and mails each place its reward once", async () => {
  const { server, ann } = await veteranOn(5);
  // Index 10 holds the price of ten draws bought together, so 80 of these prices pay for the 80
  // requests below.
  const price = parseCosts(TemplateManager.getLuckTemplete(NYUWA_LUCK)?.cost2)[10] ?? { id: 0, count: 0 };
  ann.onServer((player) => give(player, [{ tid: price.id, count: 80 * price.count }], GoodsReason.Quiet));
  for (let times = 0; times < 80; times++) ann.send(DrawRequest.draw, NYUWA_LUCK, 1, CostKind.Second, 10);
  // Each prize drawn scores one point: 80 requests of 10 make 800.
  expect(ann.send(RankRequest.list, RankType.NYUWA_DRAW).last(RankPush.list)).toMatchObject({ order: 1, score: 800 });

  server.advance(4 * DAY);
  // A function, because the pushes are read afresh after the clock moves again.
  const rewards = () =>
    ann
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "rank_reward");
  const count = rewards().length;
  expect(count).toBeGreaterThan(0);
  // More days pass so that a second round of rewards would show as a higher count.
  server.advance(3 * DAY);
  expect(rewards()).toHaveLength(count);
  ann.attempt(DrawRequest.draw, NYUWA_LUCK, 1, CostKind.Second, 1);
  expect(ann.last(DrawPush.refused)).toMatchObject({ source: NYUWA_LUCK });
});

it("lets a ten draw that passes into the goddess's next step find that step's prizes", async () => {
  const { ann } = await veteranOn(5);
  const price = parseCosts(TemplateManager.getLuckTemplete(NYUWA_LUCK)?.cost2)[10] ?? { id: 0, count: 0 };
  // The goods of the first pool in that step's configuration.
  const greatOf = (step: number) =>
    previewGoods(parsePools(TemplateManager.getConfigText(nyuwaOdds(step)))[0]?.preId).map(({ tid }) => tid);
  // Goods that only the second step's first pool offers, so winning one by chance shows that the
  // pools changed within a batch.
  const finer = greatOf(2).filter((tid) => !greatOf(1).includes(tid));
  const won = Array.from({ length: 100 }, () => {
    ann.onServer((player) => {
      give(player, [{ tid: price.id, count: price.count }], GoodsReason.Quiet);
      const run = ActivityRun.running(player, ActivityType.Nyuwa);
      // Put back before each batch, whose ten draws then look up the counts 29 to 38. Without this
      // the first batch would carry the player past the border for good.
      if (run) run.state.actData.p1 = 29;
      // Keeps this guarantee's counter from building up over the hundred batches; a prize it
      // forces comes from its own list and not from the step's pools.
      drawInfo(player, NYUWA_LUCK).mbig_401 = 0;
    });
    return ann.send(DrawRequest.draw, NYUWA_LUCK, 1, CostKind.Second, 10).last(DrawPush.result)?.i.map(parsePrize);
  });
  // Chance decides each prize, so one hit among the thousand draws is enough.
  expect(won.flat().some((prize) => prize && finer.includes(prize.tid))).toBe(true);
});

it("earns a draw of the spring for every thirty yuan, added up", async () => {
  const { ann } = await veteranOn(4);
  const { id = 0 } = parseCosts(TemplateManager.getLuckTemplete(LuckType.MiniClient)?.cost1)[1] ?? {};
  // Gives what is held after the payment, not what it earned. The payments add up to 20, 40 and
  // 100 yuan, hence 0, 1 and 3.
  const dewAfter = (yuan: number) =>
    ann.onServer((player) => {
      charged.emit(player, yuan);
      return countOf(player, id);
    });
  expect([20, 20, 60].map(dewAfter)).toEqual([0, 1, 3]);
});
