/*
 * Checks two ways in which a payment opens something free: the big pack of a series lets the other
 * packs be claimed once, and paying up to a threshold brings lamp oil once. Both tests measure the
 * result by the oil in the bag.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, it } from "vitest";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { DayPackRequest, DayPacks } from "@/draw/dayPacks/protocol";
import { LampGoods, LampKind } from "@/draw/lamps/protocol";
import { lampTerms } from "@/draw/lamps/rules";
import { PackRequest } from "@/shop/packs/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { countOf } from "../core/goods/inventory";
import { charged } from "../shop/payments";

async function startPlayer() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => player.runGmCommand("unlock"));
  // A function, not a number, so the oil is counted anew at each call.
  return { server, ann, oil: () => ann.onServer((player) => countOf(player, LampGoods.oil)) };
}

it("gives the packs of a series for nothing to whoever has bought the big one, each once", async () => {
  const { server, ann, oil } = await startPlayer();
  // The first row of the series serves as the big pack and the third as the one to claim; the
  // second is skipped.
  const [big, , priced] = IndulgenceGiftCate.instance.getMasTypeTempByMas(DayPacks.FireLamp).map(({ tid }) => tid);
  const claim = () => ann.attempt(DayPackRequest.claim, 0, priced ?? 0);
  expect(claim()).toContain("not included");
  ann.send(PackRequest.buy, null, big ?? 0);
  // Buying merely creates a payment. The pack counts as bought once that payment is confirmed.
  confirmPayment(server, ann.last(PaymentPush.created));
  const before = await oil();
  expect(claim()).toBeUndefined();
  expect(await oil()).toBe(before + 4);
  expect(claim()).toContain("not included");
  // The big pack was paid for, but is itself no part of what it includes.
  expect(ann.attempt(DayPackRequest.claim, 0, big ?? 0)).toContain("not included");
});

it("gives what lights the lamps once for paying enough", async () => {
  const { ann, oil } = await startPlayer();
  const { threshold, gift } = lampTerms(LampKind.Fire);
  const pay = (yuan: number) => ann.onServer((player) => charged.emit(player, yuan));
  // One yuan short gives nothing, the next one reaches the threshold exactly, and a further full
  // threshold must not bring a second gift.
  pay(threshold - 1);
  expect(await oil()).toBe(0);
  pay(1);
  pay(threshold);
  expect(await oil()).toBe(gift);
});
