/*
 * Checks letters, red bags, the auction and notices, including what becomes of them when time runs
 * on while their window is open. Balances are read before and after through held, so a reward or a
 * bid must change them by the exact amount. The skips place each journey at a moment when a bag or
 * an auction is there.
 */
import { HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import { Currency } from "@/core/goods/currencies";
import { MailRequest } from "@/social/mail/protocol";
import { RedBagRequest } from "@/social/redBags/protocol";
import { held } from "../support/steps";

const GRABBED = 95 * MINUTE;

journey("a letter is read, emptied and thrown away", async ({ game }) => {
  await game.login("veteran");
  const before = await held(game, Currency.lingyu);
  await game.tap("emailBtn");
  // Cuts the link just as the client asks to open the letter. After it is restored the letter must
  // open all the same, without a second tap.
  await game.planCut({ at: "request", only: [MailRequest.open] });
  await game.tap("EmailGoodsItemRenderer");
  await game.restoreLink();
  expect(await game.textOf("EmailSmallFrame > contentTxt")).toContain("云游剑仙");
  await game.tap("EmailSmallFrame > takeBtn");
  await game.advance(600);
  expect(await held(game, Currency.lingyu)).toBe(before + 500);
  await game.evaluate(({ App }) => App.ui.closeAll());

  await game.reload();
  await game.tap("emailBtn");
  expect(await game.sees("receivedImg")).toBe(true);
  await game.tap("removeBtn");
  expect(await game.sees("EmailGoodsItemRenderer")).toBe(false);
  // With the last letter gone, the button itself must be missing after a fresh start.
  await game.reload();
  expect(await game.sees("emailBtn")).toBe(false);
});

journey("a red bag's share buys a lot of the auction", async ({ game }) => {
  await game.login("veteran");
  await game.skip(GRABBED);
  await game.tap("redBagBtn");
  await game.tap("grabBtn");
  // Two quick taps may send only one request, or the thanks would be given twice.
  await game.doubleTap("thankBtn");
  expect(await game.requests(RedBagRequest.thank)).toHaveLength(1);
  expect(await game.sees("thankBtn")).toBe(false);
  await game.tap("RedBagFrame > closeBtn");
  expect(await game.sees("redBagBtn")).toBe(false);

  await game.skip(HOUR / 2);
  const before = await held(game, Currency.lingyu);
  await game.evaluate(({ App }) => App.ui.open("AuctionFrame"));
  const price = Number(await game.textOf("AuctionOpenItem[0] > priceTxt"));
  await game.tap("AuctionOpenItem[0] > bidBtn");
  await game.tap("yesBtn");
  expect(await game.textOf("AuctionOpenItem[0] > bidderTxt")).toBe("云游剑仙");
  // The price is taken at the bid, not when the auction ends.
  expect(await held(game, Currency.lingyu)).toBe(before - price);

  // The next auction has other goods, so the question must not wait for it.
  await game.tap("AuctionOpenItem[1] > bidBtn");
  await game.skip(HOUR);
  expect(await game.sees("AuctionCloseView")).toBe(true);
  expect(await game.sees("yesBtn")).toBe(false);
});

journey("a red bag leaves the open screen when it is taken back", async ({ game }) => {
  await game.login("veteran");
  await game.skip(GRABBED);
  const left = await game.evaluate(({ App }) => (App.rb.current[0]?.end ?? 0) - App.clock.serverSecond);
  // Stops five seconds before the bag's end: with 600 seconds left it skips 595. The eight seconds
  // further on then run three past the end, while the frame stays open.
  await game.skip((left - 5) * SECOND);
  await game.openFrame("RedBagFrame");
  const bags = await game.count("RedBagItemView");
  await game.advance(8 * SECOND);
  expect([bags, await game.sees("RedBagItemView"), await game.sees("grabBtn")]).toEqual([1, false, false]);
});

journey("a notice stays over the game for a minute after the latest one", async ({ game }) => {
  await game.login("veteran");
  await game.gm("notice 今晚有雨");
  await game.advance(30_000);
  await game.gm("notice <b>雨停了</b>");
  // This is 80 seconds after the first notice but only 50 after the second, so the minute must
  // have begun anew. Twelve more make 62, and the notice is gone.
  await game.advance(50_000);
  expect(await game.textOf("ChatNoticeView > noticeTxt")).toBe("<b>雨停了</b>");
  await game.advance(12_000);
  expect(await game.sees("ChatNoticeView")).toBe(false);
});
