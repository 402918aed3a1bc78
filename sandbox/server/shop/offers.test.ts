/*
 * Tests the shop's packs: a refund, the rewards of the week, the pack of all packs, a timed gift
 * and the prices in the pack table. The first four play through a test server, where attempt
 * returns the refusal or undefined if the request went through. Paid packs are received only once
 * confirmPayment has confirmed the order that the server pushed. The last test needs no player and
 * compares table rows.
 */
import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { PackPush, PackRequest, PushPackOp } from "@/shop/packs/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { WeekPackPush, WeekPackRequest, WeekTrack } from "@/shop/week/protocol";
import { ZeroPackPush } from "@/shop/zero/protocol";
import { MailPush } from "@/social/mail/protocol";
import { BAND_PACKS } from "@/warband/model/rules";
import { countOf } from "../core/goods/inventory";

const FIRST_ZERO_PACK = 13_001;
const ZERO_PRICE = 200_000;
const STEP_GIFT = 105_206;
const [FREE, CHEAP, DEAR, ALL] = [11_001, 11_002, 11_003, 11_004];

test("the price of a refunded pack comes back once, also to a player who is away", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const id = ann.onServer((player) => player.id);
  // Looks the player up in the world by id, so the balance can be read after logout too.
  const goldOf = () => server.inWorld((world) => countOf(world.player(id), Currency.gold));
  ann.gm(`give ${Currency.gold} ${ZERO_PRICE}`);
  ann.gm("chapter 30");
  const held = goldOf();
  expect(ann.attempt(PackRequest.buy, null, FIRST_ZERO_PACK + 1)).toMatch("pack_locked");
  ann.send(PackRequest.buy, null, FIRST_ZERO_PACK);
  expect(ann.last(ZeroPackPush.state)?.mast_13?.p_13).toEqual([FIRST_ZERO_PACK]);
  expect(goldOf()).toBe(held - ZERO_PRICE);

  ann.logout();
  // One second short of three days, the price must not have come back yet.
  server.advance(3 * DAY - 1000);
  expect(goldOf()).toBe(held - ZERO_PRICE);
  // The days pass one at a time. A refund paid more than once would lift the balance above held.
  for (let day = 0; day < 4; day++) server.advance(DAY);
  expect(goldOf()).toBe(held);
  const letters = server.login("ann").pushes(MailPush.all).flat();
  expect(letters.filter(({ key }) => key === "zero_refund")).toHaveLength(1);
});

test("each login day unlocks one reward of the week on both tracks", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const claim = (track: number, day: number) => ann.attempt(WeekPackRequest.claim, track, day);
  // Even the first day is refused before the chapter is raised.
  expect(claim(WeekTrack.Normal, 1)).toBeDefined();
  ann.gm("chapter 5");
  // The first claim passes; its repetition is refused, and so is day 2, which has not been
  // reached.
  expect([claim(WeekTrack.Normal, 1), claim(WeekTrack.Normal, 1), claim(WeekTrack.Normal, 2)].map(Boolean)).toEqual([
    false,
    true,
    true,
  ]);
  expect(claim(WeekTrack.Svip, 1)).toMatch("pack_locked");
  server.advance(DAY);
  // The second login day raises ld to 2. The other two values fit the one claim that passed on the
  // normal track and the none on the other.
  expect(ann.last(WeekPackPush.state)).toEqual({ ld: 2, os: 1, vs: 0 });
  expect(claim(WeekTrack.Normal, 8)).toBeDefined();
});

test("the pack of all packs takes the place of the single ones, and is refused to who has bought one", async () => {
  const server = await startTestServer();
  // Logs the player in anew for each purchase, so the order has to be read from the session that
  // is returned.
  const buy = (name: string, tid: number) => {
    const player = server.login(name);
    player.gm("chapter 30");
    return player.send(PackRequest.buy, null, tid);
  };
  buy("ann", FREE);
  // Having the free pack does not stand in the way of buying the pack of all packs.
  confirmPayment(server, buy("ann", ALL).last(PaymentPush.created));
  const ann = server.login("ann");
  // Receiving the large pack marks the single ones as bought, which is why CHEAP is sold out
  // although ann never ordered it.
  expect(ann.last(PackPush.states)?.mast_11?.p_11).toEqual([FREE, CHEAP, DEAR, ALL]);
  expect(ann.attempt(PackRequest.buy, null, CHEAP)).toMatch("pack_sold_out");

  // One paid single pack is enough to make the large one come too late.
  confirmPayment(server, buy("bob", CHEAP).last(PaymentPush.created));
  expect(server.login("bob").attempt(PackRequest.buy, null, ALL)).toMatch("oneKill_late");
});

test("a gift for a growth step is sold once for some hours, and comes back with a later step", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  const step = () => ann.send(PackRequest.pushPack, PushPackOp.StartTimer, STEP_GIFT);
  const buy = () => ann.attempt(PackRequest.buy, null, STEP_GIFT);
  step();
  expect(buy()).toBeUndefined();
  confirmPayment(server, ann.last(PaymentPush.created));
  // Starting the timer again right after the purchase does not bring the gift back. Five hours
  // later the same request does.
  step();
  expect(buy()).toMatch("pack_sold_out");
  server.advance(5 * HOUR);
  step();
  expect(buy()).toBeUndefined();
});

test("no pack costs more than another of its kind that gives as much", async () => {
  await startTestServer();
  /** Their price depends on something else: the first purchase, what a pet brings in, the band's level. */
  const isApart = ({ after, rate, mastype }: GiftPackTemp) => after || rate || mastype === BAND_PACKS;
  const packs = TemplateManager.getRows("indulgencegifttemp").filter((pack) => pack.price && !isApart(pack));
  // Merging adds up goods that a preview lists several times, so that counts can be compared one
  // to one.
  const goodsOf = new Map(packs.map((pack) => [pack, mergeGoods(previewGoods(pack.preview))]));
  // True if the pack holds at least as much of each good as the dearer one. It is also true when
  // the dearer one holds nothing, so the search below skips packs without goods.
  const givesAll = (pack: GiftPackTemp, dearer: GiftPackTemp) =>
    goodsOf
      .get(dearer)
      ?.every(({ tid, count }) => goodsOf.get(pack)?.some((goods) => goods.tid === tid && goods.count >= count));
  // Number makes the comparison numeric; as text, 9 would come after 10.
  const isBetter = (pack: GiftPackTemp, other: GiftPackTemp) =>
    pack.mastype === other.mastype && pack.buytype === other.buytype && Number(pack.price) < Number(other.price);
  // A pack at 100 with 5 of a good is poor if another of its kind gives 6 of it for 80.
  const poor = packs.filter(
    (pack) => goodsOf.get(pack)?.length && packs.some((other) => isBetter(other, pack) && givesAll(other, pack)),
  );
  // Comparing ids makes a failure name the packs concerned.
  expect(poor.map(({ tid }) => tid)).toEqual([]);
});
