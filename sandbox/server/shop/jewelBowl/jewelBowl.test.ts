/*
 * Plays the jewel bowl through a test server, from tickets and the nightly draw to the bank, a
 * growth fund and the boss. Each test begins with withBowl and then moves the server's clock to
 * reach the hour or midnight it needs. Amounts are compared before and after a step, so what the
 * player held earlier does not matter.
 */
import { LAND_GOD_COMES_AT } from "@sandbox/content/fairy/explore/landGod";
import { Offering } from "@sandbox/content/fairy/explore/offerings";
import { DAY, HOUR, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { sumOf } from "@/core/utils/lists";
import { refiningSeconds } from "@/items/refining/rules";
import { FundOp, JBowlGoods, JBowlOp, JBowlPush, JBowlRequest } from "@/shop/jewelBowl/protocol";
import { ACTIVATION_PRICE, fundReward, interestOf, prizeGoods } from "@/shop/jewelBowl/rules";
import { PassType } from "@/shop/passes/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { offeringsRefined } from "../../fairy/explore/landGod";
import { recordOf } from "../passes/passBook";

const BOSS_MAP = 32850;

type TestPlayer = ReturnType<Awaited<ReturnType<typeof startTestServer>>["login"]>;

const held = (player: TestPlayer, tid: number) => player.onServer((owner) => countOf(owner, tid));
/**
 * True means that the server refused. A pair such as [false, true] therefore reads as accepted the
 * first time and refused the second.
 */
const attempt = (player: TestPlayer, op: number, ...value: number[]) =>
  Boolean(player.attempt(JBowlRequest.operate, op, ...value));

async function withBowl() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  // The price of activation plus 500, so that just enough is left for the deposit in the bank
  // test.
  ann.gm(`give ${Currency.point} ${ACTIVATION_PRICE.count + 500}`);
  // Opening a ticket is refused as long as there is no bowl.
  expect(attempt(ann, JBowlOp.Open, 1)).toBe(true);
  expect([attempt(ann, JBowlOp.Activate), attempt(ann, JBowlOp.Activate)]).toEqual([false, true]);
  return { server, ann };
}

test("every ticket pays its prize, and its number takes part in the draw at midnight", async () => {
  const { server, ann } = await withBowl();
  const [coins, tickets] = [held(ann, JBowlGoods.coin), held(ann, JBowlGoods.ticket)];
  const award = ann.send(JBowlRequest.operate, JBowlOp.Open, 10).last(JBowlPush.award) ?? [];
  expect(award).toHaveLength(10);
  // The expected coins follow from the grades that the server reported, so the check holds
  // whatever was drawn.
  const won = award.flatMap(({ grade }) => prizeGoods(grade)).filter(({ tid }) => tid === JBowlGoods.coin);
  expect(held(ann, JBowlGoods.coin) - coins).toBe(sumOf(won, ({ count }) => count));
  expect(held(ann, JBowlGoods.ticket)).toBe(tickets - 10);
  // The ten tickets from activation are used up by now, so ten more cannot be opened.
  expect(attempt(ann, JBowlOp.Open, 10)).toBe(true);
  expect(ann.onServer((player) => recordOf(player, PassType.Tickets))).toMatchObject({ value: 10, wta: 1 });

  expect(ann.send(JBowlRequest.operate, JBowlOp.Look).last(JBowlPush.records)?.length).toBeGreaterThan(0);

  // A whole day passes midnight once. The draw then fills one first place and eight others, with
  // residents making up for the few players, and the player's own numbers are empty because they
  // are kept by day.
  server.advance(DAY);
  const { ln1, ln2, numbers } = ann.last(JBowlPush.info) ?? {};
  expect([ln1?.name, ln2?.length, numbers]).toEqual([expect.any(String), 8, []]);
});

test("the land god's investment grows with the time for which offerings were refined, and starts afresh each month", async () => {
  const { ann } = await withBowl();
  const standing = () => ann.onServer((player) => recordOf(player, PassType.LandGodTime));
  // The event is emitted directly, so no refining has to be played through. Two offerings of one
  // kind must count for twice its seconds.
  ann.onServer((player) => offeringsRefined.emit(player, [Offering.incense, Offering.incense]));
  expect(standing()).toMatchObject({ value: 2 * refiningSeconds(Offering.incense), wta: 0 });
  ann.gm(`chapter ${LAND_GOD_COMES_AT}`);
  // Reaching the chapter turns wta from 0 to 1, with no further refining.
  expect(standing()).toMatchObject({ wta: 1, resetAt: expect.any(Number) });
});

test("a deposit bears interest after its hours, once, and comes back whole, so that it does not count as spent", async () => {
  const { server, ann } = await withBowl();
  const spent = () => ann.onServer((player) => recordOf(player, PassType.Jade).value);
  expect(spent()).toBe(ACTIVATION_PRICE.count);
  // The bank does not offer 77, but it does offer 500. The amount spent must stay the same after
  // the deposit.
  expect([attempt(ann, JBowlOp.Deposit, 77), attempt(ann, JBowlOp.Deposit, 500)]).toEqual([true, false]);
  expect(spent()).toBe(ACTIVATION_PRICE.count);
  // The interest ripens between the two advances: 3.9 hours are too few, and 3.9 + 0.2 = 4.1 are
  // enough.
  server.advance(3.9 * HOUR);
  expect(attempt(ann, JBowlOp.TakeInterest)).toBe(true);
  server.advance(0.2 * HOUR);
  const coins = held(ann, JBowlGoods.coin);
  // Taking the interest restarts the clock, so a second attempt in the same moment finds nothing
  // due.
  expect([attempt(ann, JBowlOp.TakeInterest), attempt(ann, JBowlOp.TakeInterest)]).toEqual([false, true]);
  expect(held(ann, JBowlGoods.coin) - coins).toBe(interestOf(500));

  const jade = held(ann, Currency.point);
  expect([attempt(ann, JBowlOp.Withdraw), attempt(ann, JBowlOp.Withdraw)]).toEqual([false, true]);
  expect(held(ann, Currency.point) - jade).toBe(500);
});

test("a growth fund pays for the days before it was bought as well", async () => {
  const { server, ann } = await withBowl();
  ann.gm("chapter 31");
  expect(ann.last(JBowlPush.funds)).toMatchObject({ 1: { nfd: 1, ib: 0 } });
  // Two midnights lift nfd from 1 to 3, which is why the days 1, 2 and 3 are summed up below.
  server.advance(2 * DAY);
  const claim = () => Boolean(ann.attempt(JBowlRequest.fund, FundOp.Claim, 1));
  // The days have been reached, but the fund is not bought yet, so the claim is refused.
  expect(claim()).toBe(true);
  confirmPayment(server, ann.send(JBowlRequest.fund, FundOp.Buy, 1).last(PaymentPush.created));
  const jade = held(ann, Currency.point);
  // The first claim pays all three days and sets hgd to 3, which leaves nothing for the second.
  expect([claim(), claim()]).toEqual([false, true]);
  const days = [1, 2, 3].flatMap((day) => fundReward(1, day)).filter(({ tid }) => tid === Currency.point);
  expect(held(ann, Currency.point) - jade).toBe(sumOf(days, ({ count }) => count));
  expect(ann.attempt(JBowlRequest.fundStep, FundOp.Claim, 1, 5)).toBeDefined();
});

test("the boss is there once a day, and a fight that outlasts midnight is still yesterday's", async () => {
  const { server, ann } = await withBowl();
  ann.gm("unlock");
  // Enters the map, waits and takes the full hp of the first node in one blow. The pause lies
  // between entry and victory, so it can carry a fight over midnight.
  const beat = (pause: number) => {
    const { id = 0, hp = 0 } = ann.send(MapRequest.enter, BOSS_MAP).last(MapPush.nodes)?.[0] ?? {};
    server.advance(pause);
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v: hp }] }]);
    expect(ann.last(MapPush.result)?.r).toBe(MapOutcome.Win);
    ann.send(MapRequest.exit);
  };
  // Before the boss strikes.
  const moment = SECOND / 10;
  // Stops a tenth of a second before midnight. A pause of two tenths then ends the first fight one
  // tenth into the new day.
  server.advance(ann.onServer(({ now }) => startOfDay(now) + DAY - now) - moment);
  const bob = server.login("bob");
  beat(2 * moment);
  expect(bob.last(JBowlPush.bossRecords), "others read of it at once").toContain("ann");
  // This entry succeeds because the win before it belonged to yesterday. It uses up today's win,
  // so the next entry is refused.
  beat(0);
  expect(ann.attempt(MapRequest.enter, BOSS_MAP)).toContain("beaten today");
});
