/*
 * Plays through privilege cards and the first recharge on a test server, from order to payment to
 * claims on later days. Each test logs in one player, sends requests as the client would and reads
 * either the refusal, the last push or the goods on the server. Time moves only through
 * server.advance, so the daily limits can be checked on both sides of midnight.
 */
import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { PlayerRequest } from "@/core/player/protocol";
import { CARD_TOKEN, CardOp, CardPush, CardRequest, cardId } from "@/shop/cards/protocol";
import { FirstChargePush, FirstChargeRequest } from "@/shop/first/protocol";
import { tierPacks, treasurePacks } from "@/shop/first/rules";
import { PackRequest } from "@/shop/packs/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { countOf } from "../core/goods/inventory";

/** Why the server refused, or nothing. */
const reason = (refusal: string | undefined) => refusal?.split(": ").at(-1);

/**
 * The fee is sent in hundredths of a yuan, so order(2, 68) carries a total_fee of 6800.
 */
const order = (type: number, yuan: number) =>
  [PlayerRequest.charge, null, null, null, { total_fee: yuan * 100, subject: cardId(type) }] as const;

test("a card is sold at its own price, opened once and claimed once a day", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  expect(reason(ann.attempt(...order(2, 1)))).toBe("not its price");
  expect(ann.attempt(...order(2, 68))).toBeUndefined();
  const paid = ann.last(PaymentPush.created);
  // An order alone grants nothing; the card opens only when the payment is confirmed.
  expect(reason(ann.attempt(CardRequest.operate, CardOp.ClaimDaily, cardId(2)))).toBe("nothing to claim");
  confirmPayment(server, paid);
  expect(reason(ann.attempt(...order(2, 68)))).toBe("the card is active");

  ann.send(CardRequest.operate, CardOp.ClaimActivation, cardId(2));
  // The balance stands at 760 after the activation gift and the first daily gift, and each further
  // day adds 80. The second claim within a day must be refused before the clock moves on.
  for (const points of [760, 840]) {
    ann.send(CardRequest.operate, CardOp.ClaimDaily, cardId(2));
    expect(reason(ann.attempt(CardRequest.operate, CardOp.ClaimDaily, cardId(2)))).toBe("nothing to claim");
    expect(ann.onServer((player) => countOf(player, Currency.point))).toBe(points);
    server.advance(DAY);
  }
  // The loop ends just after another day has passed, so today's claim c2 is back at 0 while d2
  // still counts both claimed days.
  expect(ann.last(CardPush.states)).toMatchObject({ o2: 1, a2: 1, c2: 0, d2: 2 });
});

test("the chapter that opens the cards brings free days of the first, up to the seventh midnight", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  expect(ann.onServer((player) => countOf(player, CARD_TOKEN))).toBe(1);
  // Activating uses up the token and marks the card as a trial through tcs1, and the daily gift
  // can be claimed at once.
  ann.send(CardRequest.operate, CardOp.Activate, cardId(1)).send(CardRequest.operate, CardOp.ClaimDaily, cardId(1));
  expect(ann.last(CardPush.states)).toMatchObject({ o1: 1, tcs1: 1, c1: 1 });
  // Thirteen hours stop just short of midnight and the next hour crosses it. Starting at 10:00,
  // for example, this is 23:00 on the last free day: the card still works, though its claim was
  // reset at the midnight before.
  server.advance(6 * DAY + 13 * HOUR);
  expect(ann.last(CardPush.states)).toMatchObject({ o1: 1, c1: 0 });
  server.advance(HOUR);
  expect(ann.last(CardPush.states)).toMatchObject({ o1: 0, tcs1: 0 });
});

test("whoever buys the first card at once has no use for its free days, and keeps no token", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  ann.send(...order(1, 30));
  confirmPayment(server, ann.last(PaymentPush.created));
  // The purchase takes the unused token away, and tcs1 at 0 shows that the card is bought and not
  // on trial.
  expect(ann.onServer((player) => countOf(player, CARD_TOKEN))).toBe(0);
  expect(ann.last(CardPush.states)).toMatchObject({ o1: 1, tcs1: 0 });
});

test("the first recharge brings a pack a day, a treasure from the next day on, and a daily draw", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const [today, tomorrow] = tierPacks(6).map(({ tid }) => tid);
  const [treasure] = treasurePacks(1).map(({ tid }) => tid);
  // Destructuring may yield undefined for a missing pack, hence the default of 0. The result is
  // the refusal reason, or undefined when the request succeeds.
  const take = (tid = 0) => reason(ann.attempt(PackRequest.buy, null, tid));
  const draw = () => reason(ann.attempt(FirstChargeRequest.draw, null));
  expect([take(today), draw()]).toEqual(["pack_locked", "no draw today"]);

  ann.send(PlayerRequest.charge, null, null, null, { total_fee: 600 });
  confirmPayment(server, ann.last(PaymentPush.created));
  // The payment opens only the pack of the first day. The second pack and the treasure wait for
  // the next one.
  expect([take(today), take(tomorrow), take(treasure)]).toEqual([undefined, "pack_locked", "pack_locked"]);
  expect(take(today)).toBe("pack_sold_out");
  expect(draw()).toBeUndefined();
  expect(ann.last(FirstChargePush.draws)?.its).toHaveLength(1);
  // The draw is spent for today even though the grid still has cells left.
  expect(draw()).toBe("no draw today");

  server.advance(DAY);
  expect([take(tomorrow), take(treasure), draw()]).toEqual([undefined, undefined, undefined]);
});
