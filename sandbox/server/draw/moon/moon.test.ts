/*
 * Plays the moon box, its wheel, its track and its packs through requests to a test server, as a
 * client would. Each test gets a fresh server from moonGazer, with the box unlocked and the goods
 * in hand. Refusals are read from what attempt gives back, and results from the last push of a
 * kind.
 */
import { MOON_OPENS } from "@sandbox/content/draw/moon/box";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, it } from "vitest";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import {
  MOON_LUCK,
  MoonGoods,
  MoonOp,
  MoonPack,
  MoonPush,
  MoonRequest,
  PanelOp,
  TrackReward,
  WheelOp,
} from "@/draw/moon/protocol";
import { grandPrizes, luckAfter, vipPack } from "@/draw/moon/rules";
import { parsePrize } from "@/draw/shared/prizes";
import { CostKind, DrawPush } from "@/draw/shared/protocol";
import { PackRequest } from "@/shop/packs/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush } from "@/social/mail/protocol";
import { moonTrack } from "./track";

/**
 * The chapter command comes first, as suits are locked below their chapter. The attempt in draw
 * gives the refusal as text, or undefined when the draw went through.
 */
async function moonGazer() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm(`chapter ${MOON_OPENS}`);
  ann.gm(`give ${MoonGoods.ticket} 500`);
  ann.gm(`give ${MoonGoods.wheelCoin} 9`);
  const draw = (count: number) => ann.attempt(MoonRequest.box, MoonOp.Draw, CostKind.Second, count, MOON_LUCK);
  return { server, ann, draw };
}

it("draws only with a suit and its grand prize chosen, which comes the surer the longer it fails to", async () => {
  const { ann, draw } = await moonGazer();
  // The three refusals come in the order of the checks: no suit yet, a suit still locked, and then
  // a suit without a grand prize.
  expect(draw(1)).toContain("mb_10");
  expect(ann.attempt(MoonRequest.box, MoonOp.Suit, 2)).toContain("locked");
  ann.send(MoonRequest.box, MoonOp.Suit, 1);
  expect(draw(1)).toContain("mb_11");
  expect(ann.attempt(MoonRequest.box, MoonOp.Grand, 9)).toBeDefined();
  ann.send(MoonRequest.box, MoonOp.Grand, 3);

  const grand = new Set(grandPrizes(1).map(({ tid }) => tid));
  const won: number[] = [];
  let [wait, longest] = [0, 0];
  for (let ten = 0; ten < 40; ten++) {
    // The last box push must show the luck for the misses so far. The fallback stands in for a
    // push without p5, as packs and track use the same push.
    expect(ann.last(MoonPush.box)?.p5 ?? luckAfter(0)).toBe(luckAfter(wait));
    draw(10);
    for (const { tid } of (ann.last(DrawPush.result)?.i ?? []).map(parsePrize)) {
      // Counted before the prize is looked at, so the wait includes the draw that brings the grand
      // prize.
      wait++;
      longest = Math.max(longest, wait);
      if (!grand.has(tid)) continue;
      won.push(tid);
      wait = 0;
    }
    // The track reports its draws last.
    ann.send(MoonRequest.panel, PanelOp.Refresh);
  }
  // The chosen index 3 is the third in the list, hence [2]. No other grand prize of the suit may
  // turn up in the 400 draws.
  expect(new Set(won)).toEqual(new Set([grandPrizes(1)[2]?.tid]));
  // At most 80 misses in a row, then the 81st draw must hit.
  expect(longest).toBeLessThanOrEqual(81);
});

it("gives each prize of the wheel once, and resets it only then", async () => {
  const { ann } = await moonGazer();
  ann.send(MoonRequest.box, MoonOp.Suit, 1);
  const spin = () => ann.attempt(MoonRequest.wheel, null, WheelOp.Spin);
  for (let prize = 0; prize < 6; prize++) {
    // Tried with 0 to 5 prizes won, so a reset is refused on an untouched wheel as well as on a
    // half-empty one.
    expect(ann.attempt(MoonRequest.wheel, null, WheelOp.Reset)).toBeDefined();
    expect(spin()).toBeUndefined();
  }
  expect(ann.last(MoonPush.wheel)?.[1]?.toSorted()).toEqual([0, 1, 2, 3, 4, 5]);
  // Six of the nine coins are spent, so this refusal is due to the empty wheel and not to a lack
  // of coins.
  expect(spin()).toBeDefined();
  ann.send(MoonRequest.wheel, null, WheelOp.Reset);
  expect(ann.last(MoonPush.wheel)?.[1]).toEqual([]);
});

it("pays each reward of the track once, the better ones to who has bought them, and mails the rest", async () => {
  const { server, ann, draw } = await moonGazer();
  const [first, second] = IndulgenceGiftCate.instance.getMasTypeTempByMas(MoonPack.Track).map(({ tid }) => tid);
  const claim = (reward: TrackReward, tid = 0) => ann.attempt(MoonRequest.reward, reward, tid);
  ann.send(MoonRequest.box, MoonOp.Suit, 1).send(MoonRequest.box, MoonOp.Grand, 1);
  draw(10);
  // Refused are a goal that 10 draws don't reach, the better reward before it is bought, and a
  // reward of the track taken as a pack.
  const refused = [claim(TrackReward.Free, second), claim(TrackReward.Vip, first)];
  refused.push(ann.attempt(PackRequest.buy, null, first ?? 0));
  expect(refused.every(Boolean)).toBe(true);
  expect([claim(TrackReward.Free, first), claim(TrackReward.Free, first)].map(Boolean)).toEqual([false, true]);

  confirmPayment(server, ann.send(PackRequest.buy, null, vipPack()?.tid ?? 0).last(PaymentPush.created));
  expect(ann.last(MoonPush.box)?.track).toMatchObject({ vip: true, draws: 10 });
  // A month of 0 makes the record look old. The chapter command below then pushes the track, which
  // renews it on the way.
  ann.onServer((player) => {
    moonTrack.of(player).month = 0;
  });
  ann.gm(`chapter ${MOON_OPENS + 1}`);
  // The free reward of the first goal was claimed, but its better one became due with the purchase
  // and was not, so there is something to mail.
  expect(ann.pushes(MailPush.some).flat()).toContainEqual(expect.objectContaining({ key: "moon_track" }));
  expect(ann.last(MoonPush.box)?.track).toMatchObject({ vip: false, draws: 0 });
});

it("sells the packs of the present list only, and those of the last stage anew in each of its periods", async () => {
  const { server, ann } = await moonGazer();
  const buy = (mastype: number, list: number) =>
    ann.attempt(PackRequest.buy, null, IndulgenceGiftCate.instance.getTempByMasAndsontype(mastype, list)[0]?.tid ?? 0);
  expect([buy(MoonPack.TimeTreasure, 2), buy(MoonPack.TimeTreasure, 1)].map(Boolean)).toEqual([true, false]);
  server.advance(14 * DAY);
  // After 14 days list 4 is on sale, and its pack can be had once in a period.
  expect([buy(MoonPack.TimeTreasure, 4), buy(MoonPack.TimeTreasure, 4)].map(Boolean)).toEqual([false, true]);
  expect(buy(MoonPack.Upgrade, 3)).toBeDefined();
  // A further 7 days bring the next period of the same stage, in which the count of the pack has
  // to be back at 0.
  server.advance(7 * DAY);
  expect(buy(MoonPack.TimeTreasure, 4)).toBeUndefined();
});
