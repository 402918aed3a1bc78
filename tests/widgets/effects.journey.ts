/*
 * Watches short-lived effects by moving the clock in fixed steps and looking at what is on screen
 * in between. It covers the label of dropped goods, the queue of rare drops, the chapter's banner
 * with its callback, and the gallery's feedback page. The drops object they use is the one that
 * the effects scope lends to the page.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { give } from "@sandbox/server/core/goods/inventory";
import { expect, journey } from "@tests/driver";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";

/**
 * The length of one banner's turn, in milliseconds.
 */
const BANNER_MS = 2300;

journey("dropped goods rise as a label and go again", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => give(player, [{ tid: SampleGoods.goldPouch, count: 3 }], GoodsReason.Drop));
  await game.until(/ x3$/);
  await game.advance(2000);
  expect(await game.sees(/ x3$/)).toBe(false);
});

journey("three rare drops show in turn, and unknown goods do not borrow the name before them", async ({ game }) => {
  await game.login("veteran");
  // Four ids are announced, the second unknown. Three turns show a banner and the fourth shows
  // none.
  await game.evaluate(({ drops }, ids) => drops.announce(...ids), [Currency.gold, 1, Currency.gold, Currency.gold]);
  const seen = [];
  for (let turn = 0; turn < 4; turn++) {
    // Looks 900 ms into the turn and then waits out the other 1400, so that each look falls at the
    // same point of its own turn.
    await game.advance(900);
    seen.push([await game.sees("YouKaiDropEff"), await game.sees("YouKaiDropEff > 铜钱")]);
    await game.advance(BANNER_MS - 900);
  }
  expect(seen).toEqual([
    [true, true],
    [true, false],
    [true, true],
    [false, false],
  ]);
});

journey("the chapter's banner calls back once, even when its art is slow to come", async ({ game }) => {
  await game.login("veteran");
  const ends = () => game.evaluate(({ drops }) => drops.ends);
  // Keeps the art back until release is called, so the first callback has to come without it.
  const release = await game.holdDownloads(/drop_eff/);
  await game.evaluate(({ drops }, gid) => drops.showChapterDrop(gid), Currency.gold);
  await game.advance(3200);
  expect(await ends()).toBe(1);

  await release();
  await game.evaluate(({ drops }, gid) => drops.showChapterDrop(gid), Currency.gold);
  await game.advance(100);
  await game.advance(BANNER_MS);
  expect(await ends()).toBe(2);
  await game.advance(2000);
  // Two more seconds bring no third call, so the late art doesn't set off the callback again.
  expect(await ends()).toBe(2);
});

journey("every show of the gallery plays with its art and takes itself off the screen", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ GalleryView, stage }) => void GalleryView.open(stage, { page: "feedback", overGame: true }));
  // Counts the children of three layers, so an effect that leaves anything behind shows up as a
  // higher number than at rest.
  const overlays = () =>
    game.evaluate(
      ({ App: { layer } }) => layer.uiLayer.numChildren + layer.popLayer.numChildren + layer.topLayer.numChildren,
    );
  const atRest = await overlays();
  // The time in milliseconds within which each button's effect must be gone.
  const lengths = {
    成功: 1400,
    升级: 1800,
    激活: 2500,
    暴击: 1200,
    连击: 1700,
    飘字: 1200,
    飞入: 1900,
    曲线: 1500,
    拾取: 1500,
    序列: 1000,
    图集: 1000,
    开场: 7700,
  };
  for (const [button, ms] of Object.entries(lengths)) {
    await game.tap(button);
    await game.advance(100);
    expect(await overlays(), button).toBeGreaterThan(atRest);
    // Together with the first 100 ms this allows the stated length plus 200, which is 1600 for an
    // effect of 1400.
    await game.advance(ms + 100);
    expect(await overlays(), button).toBe(atRest);
  }
});
