/*
 * Runs the furnace from filling its slots to collecting, and compares the page with the slots and
 * stock on the server. Time moves in two ways: `advance` covers the short waits after a tap, and
 * `skip` the minutes that refining takes. Collecting opens a reward box, which `dismissReward`
 * waits out before the stock is read.
 */
import { ForgingGoods } from "@sandbox/content/items/forging/goods";
import { RefiningMaterial } from "@sandbox/content/items/refining/content";
import { furnace } from "@sandbox/server/items/refining";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { hasDot, held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { RefiningGoods, RefiningRequest } from "@/items/refining/protocol";

const states = (game: Game) => game.onServer((player) => furnace.of(player).slots.map(({ s }) => s));

/**
 * The box has to appear before the 14 seconds start; it then goes without a tap.
 */
async function dismissReward(game: Game, box: string): Promise<void> {
  await game.until(box);
  await game.advance(14_000);
}

journey("the furnace counts down over a reload, and pays out", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.REFINING);
  for (const slot of ["slot1", "slot2"]) {
    await game.tap(slot);
    await game.tap("RefiningInputItem[3]");
    await game.advance(600);
  }
  // Tapping the filled slot again takes its material back out, so only the first slot goes on
  // refining. That is why no slot is left at the end after a single payout.
  await game.tap("slot2");
  expect(await held(game, RefiningMaterial.small)).toBe(9);

  await game.skip(60_000);
  await game.reload();
  await game.openFrame(UIConst.REFINING);
  // A minute has been skipped and 50 to 59 seconds are left. The last digit stays open because the
  // taps and the reload take time as well.
  expect(await game.textOf("lab3")).toMatch(/00分5\d秒/);
  await game.tap("slot1");
  await game.until("RefiningGoodsTips");
  await game.advance(600);
  await game.tap("RefiningGoodsTips > closeBtn");
  // Another 60 seconds are more than what was left, so the slot is done.
  await game.skip(60_000);
  await game.until("可领取");

  const stones = await held(game, ForgingGoods.whetstone);
  await game.tap("slot1");
  await dismissReward(game, "RewardBoxFrame");
  expect([await held(game, ForgingGoods.whetstone), await states(game)]).toEqual([stones + 3, []]);
});

journey(
  "the furnace calls once it is done, though materials that were left on purpose still wait",
  async ({ game }) => {
    await game.login("veteran");
    await game.openFrame(UIConst.REFINING);
    await game.tap("slot1");
    await game.tap("RefiningInputItem[3]");
    await game.advance(600);
    await game.closeFrame(UIConst.REFINING);
    // This second visit also ends with free slots and materials unused, and the button must not
    // show a dot for those afterwards.
    await game.tap("refining");
    await game.advance(600);
    await game.closeFrame(UIConst.REFINING);
    await game.advance(1000);
    expect(await game.sees("refining > redPointImg")).toBe(false);
    // The same choice of material took about two minutes in the journey above, so 150 seconds are
    // enough to finish it.
    await game.skip(150_000);
    await game.until("refining > redPointImg");
  },
);

journey("speeding up spends its time once, and refining fills the lottery", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.REFINING);
  await game.tap("slot1");
  await game.tap("addBtn");
  await game.advance(1500);
  // The material is a part of its plate, and no tip of its own covers the choice.
  await game.tap("infoGroup > goodsCell");
  await game.advance(600);
  expect(await game.sees("RefiningGoodsTips")).toBe(false);
  const time = await held(game, RefiningGoods.speedUp);
  // Both taps are sent within one synchronous call in the page, so no answer can arrive between
  // them. The single request below shows that the second is dropped.
  await game.evaluate(({ find }) => {
    const button = find("oneBtn");
    button.dispatchTap();
    button.dispatchTap();
  });
  await game.advance(1500);
  expect(await game.requests(RefiningRequest.speedCurrent)).toHaveLength(1);
  // With -2 digits a difference of less than 50 is accepted, so 7,170 would pass and 14,400, the
  // time spent twice, would not.
  expect(time - (await held(game, RefiningGoods.speedUp))).toBeCloseTo(7200, -2);

  await game.tap("speedBtn");
  await game.tap("allBtn");
  await game.advance(1500);
  expect([await held(game, RefiningGoods.speedUp), await states(game)]).toEqual([0, [1, 1, 1, 1, 1, 0]]);
  await game.tap("slot3");
  await dismissReward(game, "RewardBoxFrame");
  await game.tap("proBtn");
  await dismissReward(game, "RewardMotBoxFrame");
  // The payout leaves 60 on a gauge that needs 40, which is enough for another, so the dot has to
  // stay.
  expect(await game.texts("proBtn")).toContain("60/40");
  expect(await hasDot(game, "proBtn"), "a gauge that is full again").toBe(true);
});
