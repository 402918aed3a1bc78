/*
 * Plays the shops whose rows have limits by period: the goods shop, the tailor-made packs and the
 * house of the gods. Each test starts its own server and sets the stage with `gm` commands.
 * Refusals are matched by the text that `attempt` returns, and the stock is compared before and
 * after, so that a refused purchase is seen to cost nothing.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { shopRowId } from "@sandbox/content/shop/defineShops";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, test } from "vitest";
import { FunnyRequest, TierOp } from "@/activity/model/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsPush } from "@/core/goods/protocol";
import { ShopPush, ShopRequest } from "@/shop/goods/protocol";
import { SellType } from "@/shop/goods/rules";
import { TAILOR_SHOP, TailorRequest } from "@/shop/tailor/protocol";
import { tailorChoices } from "@/shop/tailor/rules";
import { ForgingGoods } from "../../content/items/forging/goods";
import { countOf } from "../core/goods/inventory";

const STONES = shopRowId(SellType.Mystical, 2);
const CHESTS = shopRowId(SellType.Mystical, 11);
const GODS_WHETSTONES = tierId(32_750, 1);
const FOR_SECOND_GRADE = shopRowId(SellType.Svip, 3);

test("a shop charges for several purchases at once, and keeps each row to the limit of its period", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const buy = (row: number, times: number) => ann.attempt(ShopRequest.buy, row, times);
  const held = () =>
    ann.onServer((player) => [Currency.gold, ForgingGoods.whetstone].map((tid) => countOf(player, tid)));

  ann.gm(`give ${Currency.gold} 100000`);
  ann.gm(`give ${Currency.point} 1000`);
  expect(buy(STONES, 1)).toMatch("switch_locked");
  ann.gm("chapter 8");
  // Read only after the chapter command, so that whatever it may bring doesn't upset the sums
  // below.
  const [gold = 0, stones = 0] = held();
  // The row allows 5 a day: 6 at once are too many, and so are 3 after the first 3.
  expect(buy(STONES, 6)).toMatch("shop58");
  expect(buy(STONES, 3)).toBeUndefined();
  // Three purchases at 20,000 gold, with 20 stones in each.
  expect(held()).toEqual([gold - 60_000, stones + 60]);
  expect(ann.last(ShopPush.bought)).toEqual({ [STONES]: { db: 3, wb: 3, mb: 3, lb: 3 } });
  expect(buy(STONES, 3)).toMatch("shop58");
  expect(buy(CHESTS, 10)).toBeUndefined();

  server.advance(DAY);
  // Only the day's count starts again. The other three still hold yesterday's purchases.
  expect(ann.last(ShopPush.bought)?.[STONES]).toEqual({ db: 0, wb: 3, mb: 3, lb: 3 });
  // The chests stay sold out overnight, as their limit runs for longer than a day.
  expect(buy(CHESTS, 1)).toMatch("shop58");
  // Five are within the new day's limit, so this gets as far as the charge: 100,000 gold are asked
  // and 60,000 of the stock are spent. The refusal leaves gold and stones as they were.
  expect(buy(STONES, 5)).toMatch("goods_short");
  expect(held()).toEqual([gold - 60_000, stones + 60]);
});

test("a row for a higher grade is refused below it", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.gm(`give ${Currency.point} 1000`);
  ann.gm("vip 1");
  // The points are there, so only the grade can be the reason.
  expect(ann.attempt(ShopRequest.buy, FOR_SECOND_GRADE, 1)).toMatch("pack_locked");
  ann.gm("vip 2");
  expect(ann.attempt(ShopRequest.buy, FOR_SECOND_GRADE, 1)).toBeUndefined();
});

test("a tailor-made pack gives what its buyer chose, once a week", async () => {
  const ann = (await startTestServer()).login("ann");
  const row = shopRowId(TAILOR_SHOP, 1);
  const buy = (rowId: number, main: number) => ann.attempt(TailorRequest.buy, rowId, main, 2);
  ann.gm("unlock");
  ann.gm(`give ${Currency.point} 300`);
  expect(buy(row, 9)).toMatch("no such choice");
  // A row of another shop offers no choices, so it is refused before anything is bought.
  expect(buy(shopRowId(SellType.Mystical, 8), 0)).toMatch("no such choice");

  const { main, extra } = tailorChoices(row);
  // The indexes match those that `buy` sends: main 1 below, extra always 2. `flatMap` drops an
  // absent entry for the type's sake.
  const chosen = [main[1], extra[2]].flatMap((goods) => goods ?? []);
  const held = () => ann.onServer((player) => chosen.map(({ tid }) => countOf(player, tid)));
  const before = held();
  expect(buy(row, 1)).toBeUndefined();
  expect(held()).toEqual(chosen.map(({ count }, index) => count + (before[index] ?? 0)));
  // The row's own item and the chosen goods come in a single push, so the buyer sees one box.
  expect(ann.last(GoodsPush.gained)?.goods).toHaveLength(1 + chosen.length);
  expect(buy(row, 1)).toMatch("shop58");
});

test("the house of the gods sells by the piece, a few a day, and only while it is there", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const buy = (count: number) =>
    ann.attempt(FunnyRequest.reward, null, count, null, GODS_WHETSTONES, { op: TierOp.Buy });
  ann.gm("chapter 14");
  ann.gm(`give ${Currency.gold} 1000000`);
  const gold = () => ann.onServer((player) => countOf(player, Currency.gold));
  const before = gold();
  // The house isn't there on the first day; three days later it is.
  expect(buy(1)).toBeDefined();
  server.advance(3 * DAY);
  // 3 pass, but 8 more would make 11, over the 10 of a day. The gold falls by 3 × 30,000 only.
  expect([buy(3), buy(8)].map(Boolean)).toEqual([false, true]);
  expect(gold()).toBe(before - 90_000);
  server.advance(DAY);
  // All 10 can be had again, so yesterday's 3 no longer count.
  expect(buy(10)).toBeUndefined();
});
