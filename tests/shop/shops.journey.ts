/*
 * Visits the shops as a buyer: limits, goods bought too early, closed pages, free packs and shops
 * that open later. Amounts are compared with what the veteran held before, as that player doesn't
 * start from nothing.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { shopRowId } from "@sandbox/content/shop/defineShops";
import { expect, journey } from "@tests/driver";
import { hasDot, held } from "@tests/support/steps";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { ShopSwitch, ShopTab } from "@/shop/frame/protocol";
import { ShopRequest } from "@/shop/goods/protocol";
import { SellType } from "@/shop/goods/rules";

const DAY = 24 * 3_600_000;
const MARKS = Currency.supmark;

journey("three pieces are bought at once, and what is sold out can't be had", async ({ game }) => {
  await game.login("veteran");
  const gold = await held(game, Currency.gold);
  await game.tap("shop");
  await game.tap("BaseShopItem[1] > buyBtn");
  // The veteran can already use these goods, so the hint about their use stays away.
  expect(await game.sees(/用途/)).toBe(false);
  // The count starts at one, so two taps make three.
  for (let times = 0; times < 2; times++) await game.tap("BuyFrame > addBtn");
  await game.advance(600);
  await game.tap("BuyFrame > buyBtn");
  await game.advance(1500);
  // Three pieces at 20,000 gold each come to 60,000.
  expect(await held(game, Currency.gold)).toBe(gold - 60_000);
  // A single request carries the count of three, instead of three requests for one piece.
  expect(await game.requests(ShopRequest.buy)).toEqual([[shopRowId(SellType.Mystical, 2), 3]]);
  // Of the five allowed, two are left after buying three.
  expect(await game.textOf("BaseShopItem[1] > limitLab")).toContain("2/5");

  await game.reload();
  await game.tap("shop");
  await game.advance(600);
  expect(await game.textOf("BaseShopItem[1] > limitLab")).toContain("2/5");
});

journey("whoever buys ahead reads from when on it is of use", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 12");
  await game.openFrame(UIConst.Shop, ShopTab.Mystical);
  await game.tap("BaseShopItem[4] > buyBtn");
  // At chapter 12 the goods can be bought but not yet used, so the buying box names chapter 13.
  await game.until("用途：到达第13关开启");
});

journey("the shop opens at another page, without a word, while its first is closed", async ({ game }) => {
  await game.login("veteran");
  // The page is closed before the shop is opened, so the shop has to choose another page by
  // itself.
  await game.gm(`disable ${ShopSwitch.Mystical}`);
  await game.tap("shop");
  await game.until("ShopFrame");
  expect([await game.sees("mysticalShopBtn"), await game.sees(/暂时关闭/)]).toEqual([false, false]);
});

journey("the free pack of the week is taken once, and its mark is worth something", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.Shop, ShopTab.Week);
  expect(await hasDot(game, "weekShopBtn")).toBe(true);
  const marks = await held(game, MARKS);
  await game.tap("GiftPackItem[0] > buyBtn");
  await game.advance(1500);
  expect(await held(game, MARKS)).toBe(marks + 24);
  expect(await game.textOf("GiftPackItem[2] > titleLab")).toBe("每周好礼");
  expect(await hasDot(game, "weekShopBtn")).toBe(false);
});

journey("a shop of an activity joins the open shops when it begins", async ({ game }) => {
  await game.login("veteran");
  await game.skip(2 * DAY);
  await game.openFrame("ExchangeShopFrame", ExchangeTab.SoulStone);
  expect(await game.sees("zhiZunBtn")).toBe(false);
  // The shop is still missing after two days and appears on the third, while the frame stays open
  // and without a reload.
  await game.skip(DAY);
  await game.until("zhiZunBtn");
  // The new button joins the others without taking the player away from the page being read.
  expect(await game.sees("SoulStoneShopView")).toBe(true);
});

journey("a flying sword names the very shop that sells it, and leads there", async ({ game }) => {
  await game.login("veteran");
  // The goods are named by their id for the first card. The entry in the list of sources then has
  // to lead to the matching shop.
  await game.evaluate(({ OutputAlert }, tid) => OutputAlert.show(tid), itemOf(bladeSystem.types.card, 1));
  await game.tap("飞剑兑换");
  await game.until("BladeShopView");
});
