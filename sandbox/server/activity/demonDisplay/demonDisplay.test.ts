/*
 * Plays through editions of the demon display on a test server whose clock is moved by hand. A
 * veteran logs in, acts through requests or directly on the server's player, and the tests read
 * the last pushes, the letters and the stored record. Besides opening, claims, feedback, monkeys
 * and the pass, they look closely at the end of an edition: what is mailed, what starts anew and
 * what stays. The advances build on each other, so the order of steps within a test matters.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { DAY, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, it } from "vitest";
import { foodOf, monkeyRow } from "@/activity/demonDisplay/growth/rules";
import { DemonOp, DemonPush, DemonRequest, GrowthOp, SIXTH_EDITION } from "@/activity/demonDisplay/protocol";
import { chargeRows, DemonGifts, feedbackRows, giftRows } from "@/activity/demonDisplay/rules";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { PackRequest } from "@/shop/packs/protocol";
import { activationOf, PassType } from "@/shop/passes/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { EmailVO } from "@/social/mail/EmailVO";
import { MailPush } from "@/social/mail/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { claimTasks, countTask, heldTasks } from "../../guide/tasks/taskBook";
import { recordOf } from "../../shop/passes/passBook";
import { charged } from "../../shop/payments";
import { display } from "./edition";

/**
 * From the server's start to the first edition; later editions follow a week apart.
 */
const BEFORE = 2 * DAY;
const WEEK = 7 * DAY;

/** The veteran on the first day of an edition, with the display open. */
async function startIn(edition: number) {
  const server = await startTestServer();
  // For edition 2 this makes 2 + 7 = 9 days. The player logs in only afterwards, so no time online
  // has gathered before.
  server.advance(BEFORE + (edition - 1) * WEEK);
  const ann = server.login("veteran");
  // Long enough for the display to let the player in, as the first test shows.
  server.advance(2 * MINUTE);
  return { server, ann };
}

it("opens after a while online, and hands out its tasks day by day", async () => {
  const server = await startTestServer();
  server.advance(BEFORE);
  const ann = server.login("veteran");
  // Tasks carry their day in `p1`, so the number of different values tells how many days' tasks
  // are held.
  const days = () =>
    ann.onServer((player) => new Set(heldTasks(player, TaskType.DemonDisplay).map(({ p1 }) => p1)).size);
  expect([ann.last(DemonPush.display)?.dr, days()]).toEqual([0, 0]);
  server.advance(2 * MINUTE);
  expect([ann.last(DemonPush.display)?.dr, days()]).toEqual([1, 1]);
  // Two days later it is day 3, and the tasks of days 1 and 2 are still held beside the new ones.
  server.advance(2 * DAY);
  expect(days()).toBe(3);
  // Moves the clock exactly to the next midnight, whatever the time is now.
  server.advance(ann.onServer(({ now }) => startOfDay(now) + DAY - now));
  expect(ann.last(DemonPush.display)?.olt, "the time online begins anew at midnight, which a 0 would not tell").toBe(1);
});

it("claims what is reached once, and mails the rest when the edition ends", async () => {
  const { server, ann } = await startIn(1);
  ann.onServer((player) => {
    const tasks = heldTasks(player, TaskType.DemonTrial).slice(0, 4);
    // Counting a task by its own `mv` completes it in one go.
    for (const { type, mv } of tasks) countTask(player, type, mv);
    claimTasks(player, TaskType.DemonTrial, tasks);
    charged.emit(player, 30);
  });
  // Four claimed tasks reach the first two rewards of the track. The second is left out on
  // purpose, as it is needed for the letter below, and the third is out of reach.
  const [first, , third] = giftRows(DemonGifts.TrialTrack).map(({ tid }) => tid);
  const [cheapest, , dearer] = chargeRows(1).map(({ tid }) => tid);
  // Rewards are rows of the pack table as well, so a purchase has to be refused for them.
  for (const reward of [third, dearer]) {
    expect(ann.attempt(PackRequest.buy, null, reward ?? 0)).toContain("not for sale");
  }
  ann.send(DemonRequest.display, DemonOp.ClaimReward, first ?? 0);
  expect(ann.last(DemonPush.display)?.m).toEqual([first]);
  expect(ann.attempt(DemonRequest.display, DemonOp.ClaimReward, first ?? 0)).toContain("claimed already");
  // Unlike the first reward, this one fails for want of finished tasks and not because it was
  // taken.
  expect(ann.attempt(DemonRequest.display, DemonOp.ClaimReward, third ?? 0)).toContain("nothing to claim");
  ann.send(DemonRequest.charge, null, cheapest ?? 0);
  // The 30 yuan stay in full after the claim: rewards are reached by the sum paid, and don't use
  // it up.
  expect(ann.last(DemonPush.charge)).toEqual({ m: 30, g: [cheapest] });

  // The second reward of the trial, and that for thirty yuan.
  server.advance(5 * DAY);
  expect(ann.pushes(MailPush.some).flat()).toContainEqual(expect.objectContaining({ key: "demon_over" }));
  expect(ann.last(DemonPush.display)).toMatchObject({ c: 2, dr: 0, m: [], f: 0 });
  // Neither the sum paid nor the claimed rewards carry over, so the 30 yuan don't help in the next
  // edition.
  expect(ann.last(DemonPush.charge)).toEqual({ m: 0, g: [] });
});

it("pays for a floor that is won just after the edition has ended, which is no start into the next one", async () => {
  const { server, ann } = await startIn(1);
  // Sets two floors as won without fighting for them, which makes the 0 at the end telling.
  ann.onServer((player) => Object.assign(display.of(player), { nodes: 2 }));
  // The edition ends at midnight after five days, and this stops one second before it, while the
  // camp can still be entered.
  server.advance(ann.onServer(({ now }) => startOfDay(now) + 5 * DAY - now) - SECOND);
  const [camp] = campsOfType(CampType.DemonDefence);
  const { id, hp } = ann.send(MapRequest.enter, camp?.mapid ?? 0).last(MapPush.nodes)?.[0] ?? {};
  // The clock is now a second past the end, with the fight still going on.
  server.advance(2 * SECOND);
  // A blow of the foe's full `hp` decides the fight.
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: id ?? 0, v: hp ?? 0 }] }]);
  expect(ann.last(MapPush.result)?.awards).not.toEqual([]);
  // The two floors went with the old edition, and `store` doesn't write the won one, since no
  // edition is on.
  expect(ann.onServer((player) => display.of(player).nodes)).toBe(0);
});

it("mails what tasks that were done but not claimed would have brought, their track's rewards included", async () => {
  const { server, ann } = await startIn(1);
  ann.onServer((player) => {
    const tasks = heldTasks(player, TaskType.DemonTrial).slice(0, 2);
    // The tasks are completed but not claimed, so the track has not moved yet when the edition
    // ends.
    for (const { type, mv } of tasks) countTask(player, type, mv);
  });
  server.advance(5 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  const [letter, ...others] = letters.filter(({ key }) => key === "demon_over");
  // The pushed letter is plain data; laid over an `EmailVO`, it can be asked for its `goods`.
  const goods = letter && Object.assign(new EmailVO(letter.eid), letter).goods;
  const [reward] = giftRows(DemonGifts.TrialTrack);
  // Tasks and track come in one letter, not in one each.
  expect(others).toEqual([]);
  // No task gives chests.
  expect(goods).toContainEqual(previewGoods(reward?.preview).find(({ tid }) => tid === SampleGoods.treasureChest));

  ann.logout();
  // Two more weeks pass while the player is offline. The next login must not bring a second letter
  // for the same edition.
  server.advance(2 * WEEK);
  const later = server.login("veteran").last(MailPush.all) ?? [];
  expect(later.filter(({ key }) => key === "demon_over")).toHaveLength(1);
});

it("gives feedback for reached targets of the present edition alone, and mails what was left of it", async () => {
  const { server, ann } = await startIn(2);
  // A row of edition 1, while edition 2 is running.
  const [, other] = feedbackRows(DemonGifts.Feedback, 1);
  // Rows with a price have to be paid for, so they can be neither taken by a plain request nor
  // owed at the end.
  const free = feedbackRows(DemonGifts.Feedback, 2).filter(({ price }) => !price);
  ann.onServer(starCompanions);
  const power = ann.onServer(powerOf);
  // With a power of 350 and targets of 100, 200, 300 and 400, `left` starts as the first three.
  // The 300 is then popped to be claimed by hand, 100 and 200 remain for the letter, and 400 is
  // `ahead`.
  const left = free.filter(({ p2 = 0 }) => p2 <= power);
  const reached = left.pop();
  const ahead = free.find(({ p2 = 0 }) => p2 > power);
  // Takes the stars away again, so the power falls below a target that was already reached. The
  // purchase further down must work all the same.
  ann.onServer((player) => starCompanions(player, 0));
  expect(ann.onServer(powerOf), "what was reached stays so").toBeLessThan(reached?.p2 ?? 0);
  expect(ann.attempt(PackRequest.buy, null, other?.tid ?? 0)).toContain("another edition");
  expect(ann.attempt(PackRequest.buy, null, ahead?.tid ?? 0)).toContain("not reached");
  ann.send(PackRequest.buy, null, reached?.tid ?? 0);

  server.advance(5 * DAY);
  const letters = ann
    .pushes(MailPush.some)
    .flat()
    .filter(({ key }) => key === "demon_over");
  const goods = letters.flatMap((letter) => Object.assign(new EmailVO(letter.eid), letter).goods);
  // Without this the next comparison could pass with two empty lists.
  expect(left.length).toBeGreaterThan(0);
  // Equality also shows that the reward claimed by hand isn't mailed again.
  expect(goods).toEqual(mergeGoods(left.flatMap(({ preview }) => previewGoods(preview))));
});

it("sets only the tasks of its pass in the sixth edition, which has no page for others", async () => {
  const { ann } = await startIn(SIXTH_EDITION);
  const lists = [TaskType.DemonDisplay, TaskType.DemonTrial, TaskType.DemonDefence, TaskType.DemonPass];
  const counts = ann.onServer((player) => lists.map((list) => heldTasks(player, list).length));
  // How many tasks the pass sets is left open here; the next line only asks that there are some.
  expect(counts).toEqual([0, 0, 0, expect.any(Number)]);
  expect(counts.at(-1)).toBeGreaterThan(0);
});

it("raises monkeys in the sixth edition, and they keep their power after it", async () => {
  const { server, ann } = await startIn(SIXTH_EDITION);
  const row = monkeyRow(1);
  if (!row) throw new Error("no monkey");
  ann.onServer((player) => {
    // Pays for the activation and leaves food for the grade, so that neither step fails for lack
    // of goods.
    give(player, [costOf(row), { tid: foodOf(row), count: 100 }], GoodsReason.Quiet);
  });
  const before = ann.onServer(powerOf);
  // A monkey has to be activated before it can gain a grade.
  expect(ann.attempt(DemonRequest.grow, GrowthOp.Grade, 1)).toContain("another step");
  ann.send(DemonRequest.grow, GrowthOp.Activate, 1);
  ann.send(DemonRequest.grow, GrowthOp.Grade, 1);
  // Activation and one step of `Grade` together lead to grade 2.
  expect(ann.last(DemonPush.growth)?.monkeys).toEqual({ 1: { grade: 2, star: 0 } });
  expect(ann.last(DemonPush.growth)?.is).toBeGreaterThan(0);
  const raised = ann.onServer(powerOf);
  expect(raised).toBeGreaterThan(before);

  server.advance(5 * DAY);
  // The power must be exactly what it was: the end of the edition closes the growing, but takes
  // nothing back.
  expect(ann.onServer(powerOf)).toBe(raised);
  expect(ann.attempt(DemonRequest.grow, GrowthOp.Grade, 1)).toContain("closed");
  expect(ann.onServer((player) => display.of(player).isEntered)).toBe(false);
});

it("sells its pass afresh in each edition", async () => {
  const { server, ann } = await startIn(1);
  const isActive = () => ann.onServer((player) => recordOf(player, PassType.DemonDisplay).active);
  for (const edition of [1, 2]) {
    // The edition is part of the compared value, so a failure tells which round of the loop it
    // came from.
    expect([edition, isActive()]).toEqual([edition, false]);
    const order = ann.send(PackRequest.buy, null, activationOf(PassType.DemonDisplay, 1)?.tid ?? 0);
    // The purchase merely creates an order, and the pass becomes active once the payment is
    // confirmed.
    confirmPayment(server, order.last(PaymentPush.created));
    expect([edition, isActive()]).toEqual([edition, true]);
    // A week leads to the same point of the next edition, where the loop expects the pass to be
    // inactive again.
    server.advance(WEEK);
  }
});
