/*
 * Plays the passes through a test server, with requests sent as a client would and progress added
 * on the server side. `attempt` gives undefined when a request succeeds and something else when it
 * is refused, which the expectations build on. Time is moved with `advance`, so renewal, endings
 * and their mails come from the real handlers. Claimed tiers show up in `gos` and `gss` as bit
 * masks: 1 is the first tier, 3 the first two.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { RoadGoods } from "@/fairy/road/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { PackRequest } from "@/shop/packs/protocol";
import { ClaimOp, PassRequest, PassTrackId } from "@/shop/passes/protocol";
import { activationOf, PassType, rewardsOf, tierCount, tiersOf } from "@/shop/passes/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush } from "@/social/mail/protocol";
import { charge, countOf, give } from "../../core/goods/inventory";
import { countForPass, recordOf } from "./passBook";

type TestPlayer = ReturnType<Awaited<ReturnType<typeof startTestServer>>["login"]>;

const record = (player: TestPlayer, type: number) => player.onServer((owner) => recordOf(owner, type));
/**
 * The id of the pack that unlocks a step; 0, when there is none, is no valid purchase.
 */
const price = (type: number, step = 1) => activationOf(type, step)?.tid ?? 0;

test("a pass pays everybody for what is reached, and more, once, to who has bought it", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const type = PassType.Boss;
  const claimAll = () => ann.attempt(PassRequest.claim, ClaimOp.All, type);
  // Progress counts even while the pass is still closed to the player, so the 10 is there once
  // chapter 20 opens it.
  ann.onServer((player) => countForPass(player, type, 10));
  // Both are refused: `true` stands for a refusal here.
  expect([claimAll(), ann.attempt(PackRequest.buy, null, price(type))].map(Boolean)).toEqual([true, true]);

  ann.gm("chapter 20");
  const [first, second, third] = tiersOf(type, 1);
  const claim = (tid: number | undefined, track: PassTrackId) =>
    ann.attempt(PassRequest.claim, ClaimOp.One, tid ?? 0, track, type);
  // The paid track gives nothing before the step is bought, though its first goal is reached.
  expect(claim(first?.tid, PassTrackId.Paid)).toBeDefined();
  expect(claim(third?.tid, PassTrackId.Free)).toBeDefined();
  expect(claim(first?.tid, PassTrackId.Free)).toBeUndefined();
  expect(record(ann, type)).toMatchObject({ gos: [1], gss: [], value: 10, active: false, wta: 1 });

  confirmPayment(server, ann.send(PackRequest.buy, null, price(type)).last(PaymentPush.created));
  expect(record(ann, type)?.active).toBe(true);
  // The step is already among the bought ones, so `isForSale` turns a second purchase down.
  expect(ann.attempt(PackRequest.buy, null, price(type))).toBeDefined();
  const best = [first, second].flatMap((tier) => (tier ? rewardsOf(tier).best : []));
  const tid = best[0]?.tid ?? 0;
  // Taken before the claim, so that the goods gained can be told from those held.
  const held = ann.onServer((player) => countOf(player, tid));
  // The first call takes everything reached on both tracks, the second finds nothing left.
  expect([claimAll(), claimAll()].map(Boolean)).toEqual([false, true]);
  expect(record(ann, type)).toMatchObject({ gos: [3], gss: [3] });
  const gained = best.filter((goods) => goods.tid === tid).reduce((total, { count }) => total + count, 0);
  // The same call also claims the free reward of the second tier, so this sum holds only while
  // that reward contains none of these goods.
  expect(ann.onServer((player) => countOf(player, tid)) - held).toBe(gained);
  // A tier is a row among the gift packs, but cannot be had as one.
  expect(ann.attempt(PackRequest.buy, null, third?.tid ?? 0)).toBeDefined();
});

test("what was left unclaimed when a pass starts afresh or ends comes by mail", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 20");
  ann.onServer((player) => countForPass(player, PassType.Refining, 6));
  confirmPayment(server, ann.send(PackRequest.buy, null, price(PassType.Refining)).last(PaymentPush.created));

  // Five kinds of goods fill two letters.
  server.advance(7 * DAY);
  // The new round starts empty and has to be bought again.
  expect(record(ann, PassType.Refining)).toMatchObject({ value: 0, active: false, gos: [], gss: [] });
  expect(
    ann
      .pushes(MailPush.some)
      .flat()
      .filter(({ key, subject }) => key === "pass_over" && subject === "炼妖战令"),
  ).toHaveLength(2);
  ann.onServer((player) => countForPass(player, PassType.Refining, 6));
  // The fresh count can be claimed at once, on the free track, as the new round has not been
  // bought.
  expect(ann.attempt(PassRequest.claim, ClaimOp.All, PassType.Refining)).toBeUndefined();

  // Together with the 7 days before, 15 have passed, which is beyond the 14 days of the first
  // power pass.
  server.advance(8 * DAY);
  expect(record(ann, PassType.Power)?.wta).toBe(0);
});

test("a pass that has ended pays once, and only who could see it", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  // Only ann gets far enough to see the pass. Bob collects the same count, but `mailUnclaimed`
  // owes nothing to a player the pass is hidden from.
  ann.gm("chapter 20");
  const openTickets = () => {
    for (const each of [ann, bob]) each.onServer((player) => countForPass(player, PassType.FirstTickets, 20));
  };
  const letters = () =>
    [ann, bob].map((each) => {
      const mails = each.pushes(MailPush.some).flat();
      return mails.filter(({ key }) => key === "pass_over").length;
    });
  openTickets();
  server.advance(28 * DAY);
  expect(letters()).toEqual([1, 0]);
  // Counting goes on after the end, but the state is marked as settled, so the next day brings no
  // further letter.
  openTickets();
  server.advance(DAY);
  expect(letters()).toEqual([1, 0]);
});

test("the next step of a pass comes once the last is claimed, and can no longer be bought", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const type = PassType.Chapter;
  ann.gm("chapter 81");
  ann.send(PassRequest.claim, ClaimOp.All, type);
  // All reached tiers are claimed, yet the step stays, because an unbought step can still be
  // bought until the first goal of the next one is reached. Chapter 82 reaches it.
  expect(record(ann, type)?.step).toBe(1);
  ann.gm("chapter 82");
  expect(record(ann, type)).toMatchObject({ step: 2, active: false });
  // The first step is no longer the present one, so its pack is refused.
  expect(ann.attempt(PackRequest.buy, null, price(type, 1))).toBeDefined();
  ann.send(PassRequest.claim, ClaimOp.All, type);
  // Read as bit masks, 255 has eight bits set and 7 has three: eleven tiers claimed over both
  // steps.
  expect(record(ann, type)?.gos).toEqual([255, 7]);
  expect(tierCount(type, 2)).toBe(20);
});

test("the coins of the fairy road and the guild count for their passes, and so does spent jade", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.gm("unlock");
  ann.gm(`give ${GUILD_COIN} 250`);
  ann.onServer((player) => {
    give(player, [{ tid: Currency.point, count: 700 }], GoodsReason.Quiet);
    // Only the 600 spent should count, not the 700 received.
    charge(player, [{ tid: Currency.point, count: 600 }], GoodsReason.Purchase);
  });
  expect(record(ann, PassType.Guild)).toMatchObject({ value: 250, wta: 1 });
  expect(record(ann, PassType.Jade)).toMatchObject({ value: 600, wta: 1 });
  ann.gm(`give ${RoadGoods.coin} 60`);
  expect(record(ann, PassType.Honour)).toMatchObject({ value: 60, wta: 1 });
  expect(ann.attempt(PassRequest.claim, ClaimOp.All, PassType.Honour)).toBeUndefined();
  expect(record(ann, PassType.Honour)?.gos).toEqual([3]);
});

test("what was reached can be claimed though the power that it asks for has fallen since", async () => {
  const ann = (await startTestServer()).login("ann");
  const claimAll = () => ann.attempt(PassRequest.claim, ClaimOp.All, PassType.Power);
  ann.gm("chapter 20");
  expect(claimAll()).toBeDefined();
  ann.gm("level 300");
  // The pass measures the best power ever reached, so falling back to level 1 takes nothing away.
  ann.gm("level 1");
  expect(claimAll()).toBeUndefined();
});
