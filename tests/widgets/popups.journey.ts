/*
 * Drives queued reward boxes, the buy-count frame, the knock-out view, and the gallery's carousel
 * and drop-down. The checks depend on how much game time has passed, so taps and advances must
 * keep their order. Callbacks that run in the page leave their results in sessionStorage, where
 * later evaluate calls read them.
 */
import { expect, journey } from "@tests/driver";
import { Currency } from "@/core/goods/currencies";
import { loginWithSamples } from "./loginWithSamples";

const BESIDE = { x: 270, y: 900 };

journey("queued reward boxes show one after the other, and a tap skips the entrance", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App, RewardBoxAction }, { gold, point, diamond, fcul, lingqi }) => {
    const one = (tid: number) => ({ tid, count: 1 });
    // Currency.point goes in last, yet its 仙玉 is expected in the middle below, so the box shows
    // goods in an order of its own.
    App.aqueue.addAction(RewardBoxAction, [gold, diamond, point].map(one));
    App.aqueue.addAction(RewardBoxAction, [fcul, lingqi].map(one));
  }, Currency);
  await game.until("RewardBoxFrame > 仙晶");
  expect(await game.count("RewardBoxFrame")).toBe(1);
  // The entrance is still running, so just the first of the three items is out.
  expect(await game.texts("itemGroup")).toEqual(["仙晶"]);

  await game.tap(BESIDE);
  expect(await game.texts("itemGroup")).toEqual(["仙晶", "仙玉", "铜钱"]);
  // This tap leaves the box open: a second later its countdown is still near the start.
  await game.tap(BESIDE);
  await game.advance(1000);
  expect(await game.textOf("RewardBoxFrame > tipTxt")).toMatch(/（(10|9)秒）/);

  await game.tap(BESIDE);
  await game.until("RewardBoxFrame > 修为");
  expect([await game.count("RewardBoxFrame"), await game.sees("仙晶")]).toEqual([1, false]);
  // Left alone, the second box is still there after 8 seconds and gone after 12, so it closes by
  // itself.
  await game.advance(8000);
  expect(await game.sees("RewardBoxFrame")).toBe(true);
  await game.advance(4000);
  expect(await game.sees("RewardBoxFrame")).toBe(false);
});

journey("the buy-count frame follows its total, and stays open while the player is short", async ({ game }) => {
  await game.login("ann");
  const price = await game.evaluate(({ App, buyTypes }, goodsId) => {
    // One purchase costs 20 more than the player holds, which guarantees the refusal below
    // whatever the starting amount.
    const each = App.goods.getCountByTId(goodsId) + 20;
    // The order goes where the journey can read it, in place of the mode's own request.
    const seller = { send: (count: number) => sessionStorage.setItem("bought", String(count)) };
    if (!buyTypes.has(8)) buyTypes.register(8, seller);
    // Also redirects an entry that was registered before, for which the line above does nothing.
    Object.assign(buyTypes.get(8) ?? {}, seller);
    void App.ui.showPopup("BuyNumberFrame", { type: 8, price: each, goodsId, canBuy: 12, maximum: 20 });
    return each;
  }, Currency.point);
  const bought = () => game.evaluate(() => sessionStorage.getItem("bought"));

  // Each step starts from the count the last one left: 11, still 11, 11 - 1 = 10, down to 1, up to
  // 2. At a price of 20 the last total is 40.
  for (const [button, count] of [
    ["maxBtn", 11],
    ["maxBtn", 11],
    ["removeBtn", 10],
    ["minBtn", 1],
    ["addBtn", 2],
  ] as const) {
    await game.tap(button);
    expect(await game.textOf("buyTxt")).toBe(`是否花费${price * count}仙玉购买${count}次抓捕次数?`);
    expect([await game.textOf("buyNumTxt"), await game.textOf("priceTxt")]).toEqual([`${count}`, `${price * count}`]);
  }
  await game.until("已达可购买次数上限");

  await game.tap("buyBtn");
  await game.until("仙玉不足");
  expect([await game.sees("BuyNumberFrame"), await bought()]).toEqual([true, null]);

  // Two purchases are chosen, so the gift alone covers the total.
  await game.gm(`give ${Currency.point} ${2 * price}`);
  await game.tap("buyBtn");
  expect([await game.sees("BuyNumberFrame"), await bought()]).toEqual([false, "2"]);
});

journey("a knock-out calls back once, whether it plays out or is skipped", async ({ game }) => {
  await loginWithSamples(game);
  const sweep = () =>
    game.evaluate(({ App, BaseSweepView }) => {
      // Adds one x per call, so a callback that ran twice in one sweep would show as an extra x.
      const count = () => sessionStorage.setItem("swept", `${sessionStorage.getItem("swept") ?? ""}x`);
      App.ui.popup(null, BaseSweepView, null, { type: 1, name: "虎王", cap: 10, head: 201 }, count);
    });
  const swept = () => game.evaluate(() => sessionStorage.getItem("swept"));

  await sweep();
  await game.advance(1000);
  expect(await swept()).toBe(null);
  await game.advance(2000);
  expect([await swept(), await game.sees("BaseSweepView")]).toEqual(["x", false]);

  await sweep();
  await game.tap(BESIDE);
  // Waits as long as the unskipped run took, so that a late second call would be caught.
  await game.advance(3000);
  expect(await swept()).toBe("xx");
});

journey("the carousel rests with an item in front, and the drop-down takes a choice", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ GalleryView, stage }) => void GalleryView.open(stage, { page: "motion", overGame: true }));
  const middleOf = async (target: string) => (await game.pagePoint(target)).x;
  const front = await middleOf("青霜剑");

  await game.tap("玄铁甲");
  await game.advance(300);
  // The tapped item must stop where the front item stood, give or take 2 pixels.
  expect(Math.abs((await middleOf("玄铁甲")) - front)).toBeLessThan(2);
  await game.drag("玄铁甲", { x: -260 });
  await game.advance(2000);
  const middles = await game.evaluate(({ findAll }) =>
    findAll("BaseSunRotateItem").map(({ x, scaleX }) => ({ x, scaleX })),
  );
  // A precision of -0.5 allows a difference below 10^0.5 / 2, about 1.58, so x may lie between
  // roughly 188.4 and 191.6.
  expect(middles).toContainEqual({ x: expect.closeTo(190, -0.5), scaleX: expect.closeTo(1) });
  expect(await game.sees("青霜剑")).toBe(false);

  await game.tap("togBtn");
  await game.tap("紫色以上");
  expect(await game.texts("PullListView")).toEqual(["紫色以上"]);
});
