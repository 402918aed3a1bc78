/*
 * Follows equipment through the bag: worn, smelted, composed, decomposed and made. Each journey
 * logs in with a chosen set of goods, taps its way through the pages, and compares counts on the
 * server with what the page shows. Double taps and reloads are mixed in, to see that an action is
 * carried out once and is kept. One rule returns throughout: the best piece for a part on which
 * nothing is worn is spared.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { DIVINE_IRON } from "@sandbox/content/items/recipeIds";
import { give } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { powerOf } from "@sandbox/server/core/player/power";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { hasDot, held } from "@tests/support/steps";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { SmeltGoods } from "@/items/bag/rules";
import { MakeRequest } from "@/items/make/protocol";

/**
 * Pieces of different quality have different ids, so they can be counted separately.
 */
const sword = (quality: number) => equipmentId(2001, quality, 1);
const helmet = (quality: number) => equipmentId(2002, quality, 1);

/** Decomposed rather than smelted. */
const GOD_SWORD = pieceId(2011, 1);
const GOD_HELMET = pieceId(2012, 1);

/**
 * The goods are given by commands while the player is seeded, so they are there from the start.
 * The chapter is set before them.
 */
const loginWith = (game: Game, goods: Record<number, number>, chapter = 1) =>
  game.login("ann", {
    seed(player) {
      player.runGmCommand(`chapter ${chapter}`);
      for (const [tid, count] of Object.entries(goods)) player.runGmCommand(`give ${tid} ${count}`);
    },
  });
const inBag = (game: Game, bag: number) => game.onServer((player) => stacksIn(player, bag).map(({ tid }) => tid));

/**
 * The place is looked up once and tapped twice, so the second tap lands there even if the button
 * has gone or changed after the first. It stands for an impatient player, whose action must still
 * happen once.
 */
async function tapTwice(game: Game, target: string): Promise<void> {
  const spot = await game.locate(target);
  await game.tap(spot);
  await game.tap(spot);
}

journey("one key wears the best piece of each part", async ({ game }) => {
  await loginWith(game, { [sword(3)]: 1, [sword(4)]: 1, [helmet(3)]: 1 });
  const power = await game.onServer(powerOf);
  await game.tap("roleBtn");
  await game.advance(1000);
  await tapTwice(game, "wearBtn");
  // Two taps, yet a single request that moves both pieces.
  expect(await game.requests(GoodsRequest.moveBatch)).toHaveLength(1);
  expect(await inBag(game, BagType.WornEquipment)).toEqual([sword(4), helmet(3)]);
  expect(await game.onServer(powerOf)).toBeGreaterThan(power);

  await game.reload();
  await game.tap("roleBtn");
  await game.tap("wearBtn");
  // The sword of quality 3 is still in the bag, but it is worse than the one worn, so there is
  // nothing to do.
  await game.until("没有更好的装备可以穿戴");
  expect(await game.count("RoleEquipView > 1级")).toBe(2);
});

journey("smelting keeps the best of an empty part, and one key clears a full bag", async ({ game }) => {
  await loginWith(game, { [sword(3)]: 30, [sword(4)]: 1 });
  expect(await game.sees("oneKeySmltingBtn")).toBe(false);
  await game.tap("bagBtn");
  await game.tap("smeltingBtn");
  await game.advance(1000);
  await tapTwice(game, "smeltBtn");
  // One batch takes 25 of the 30, and the second tap doesn't start another.
  expect(await held(game, sword(3))).toBe(5);
  await game.advance(1100);
  // The 25 swords have paid 50, which is 2 for each.
  expect(await game.textOf("coinTxt")).toBe("50");
  await game.tap("BagFrame > closeBtn");

  // Now 5 + 184 swords of quality 3 and one of quality 4 make 190 pieces, enough for the button to
  // appear.
  await game.gm(`give ${sword(3)} 184`);
  await game.tap("oneKeySmltingBtn");
  await game.advance(1000);
  // All 189 lesser swords go at once. The better one stays, because no sword is worn.
  expect(await inBag(game, BagType.Equipment)).toEqual([sword(4)]);
  expect(await game.sees("oneKeySmltingBtn")).toBe(false);

  await game.reload();
  await game.tap("bagBtn");
  expect(await game.textOf("capacityTxt")).toBe("装备容量 1/200");
});

journey("a noble's full bag smelts itself, and is offered for tidying where that makes no room", async ({ game }) => {
  await loginWith(game, {});
  await game.gm("vip 4");
  await game.gm(`give ${sword(3)} 195`);
  await game.advance(3000);
  // Of 195 swords 194 have been smelted without a tap. The last is kept for the empty part, and
  // with that much room the button isn't offered.
  expect([await held(game, sword(3)), await game.sees("oneKeySmltingBtn")]).toEqual([1, false]);

  // These pieces are not smelted, so they fill the bag for good: 150 + 45, and the two swords on
  // top.
  await game.gm(`give ${GOD_SWORD} 150`);
  await game.gm(`give ${GOD_HELMET} 45`);
  await game.gm(`give ${sword(3)} 1`);
  await game.advance(3000);
  // Smelting can take only one of the two swords, which leaves 196 pieces. That makes too little
  // room, so the player is asked to tidy up himself.
  expect([await held(game, sword(3)), await game.sees("oneKeySmltingBtn")]).toEqual([1, true]);

  await game.tap("oneKeySmltingBtn");
  await game.tap("确定");
  expect(await hasDot(game, "SmeltingAnalysisView > batchBtn")).toBe(true);
  await game.tap("SmeltingAnalysisView > analyBtn");
  await game.tap("确定");
  await game.advance(1000);
  expect([await held(game, GOD_SWORD), await hasDot(game, "decomposeTabBtn")]).toEqual([1, false]);
  // Of the 45 helmets one is spared for the empty part, which leaves 44. In the same way one of
  // the 150 swords was left above.
  expect(await game.textOf("CountSelector > numTxt"), "the spare helmets are next").toBe("44");
});

journey("composing spends its materials once, and decomposing pays", async ({ game }) => {
  await loginWith(game, { [sword(5)]: 6, [Currency.gold]: 10_000 });
  const gold = await held(game, Currency.gold);
  await game.tap("bagBtn");
  await game.tap("composeTabBtn");
  await game.tap("removeBtn");
  await tapTwice(game, "composeBtn");
  // Three swords of quality 5 make one of quality 6. If the second tap counted too, there would be
  // none left and two made.
  expect([await held(game, sword(5)), await held(game, sword(6))]).toEqual([3, 1]);
  expect(await held(game, Currency.gold)).toBe(gold - 5000);

  await game.advance(3000);
  await game.tap("recipeList > 头冠");
  await game.tap("composeBtn");
  await game.until("材料不足，无法合成");
  // The lack of materials is noticed in the client, so the number of requests stays at the one
  // from before.
  expect(await game.requests(GoodsRequest.compose)).toHaveLength(1);

  await game.reload();
  await game.gm(`give ${helmet(6)} 2`);
  await game.tap("bagBtn");
  await game.tap("decomposeTabBtn");
  // One of the two helmets is better than none on the head.
  expect(await game.textOf("CountSelector > numTxt")).toBe("1");
  await game.tap("batchBtn");
  await game.tap("SmeltingAnalysisItem[0]");
  // A better helmet arrives while the pop-up is open. Both plain ones may go now, since the new
  // one is the best for the empty part.
  await game.onServer((player) => give(player, [{ tid: helmet(6), count: 1, p1: 20 }], GoodsReason.Quiet));
  await game.tap("SmeltingAnalysisPop > analyBtn");
  const left = await game.onServer((player) =>
    stacksIn(player, BagType.Equipment).filter(({ tid }) => tid === helmet(6)),
  );
  expect(left, "the better one that dropped in since").toMatchObject([{ p1: 20 }]);
  // The two plain helmets have paid 2 in all, and the composed sword is untouched.
  expect([await held(game, sword(6)), await held(game, DIVINE_IRON)]).toEqual([1, 2]);
});

journey("the compose page has the category in sight with which it opens", async ({ game }) => {
  await loginWith(game, { [SmeltGoods.essence]: 1, [Currency.gold]: 1000 });
  await game.tap("bagBtn");
  await game.tap("composeTabBtn");
  // The tap is the check: it needs the category to be in sight without scrolling.
  await game.tap("LeftItemBtnItem > 鲜花");
});

journey("a made piece can be worn from its result", async ({ game }) => {
  await loginWith(game, { [SmeltGoods.coin]: 70 }, 7);
  await game.tap("bagBtn");
  await game.tap("makeEquipBtn");
  await game.tap("makeBtn");
  await game.tap("MakeEquipResultPop > wearBtn");
  expect(await game.requests(MakeRequest.make)).toHaveLength(1);
  // Making the piece has cost 30 of the 70. The 40 that are left pay for another, which is why
  // both buttons have a dot below.
  expect(await held(game, SmeltGoods.coin)).toBe(40);
  expect(await inBag(game, BagType.WornEquipment)).toHaveLength(1);

  const dots = () => Promise.all(["makeBtn", "makeEquipBtn"].map((button) => hasDot(game, button)));
  expect(await dots()).toEqual([true, true]);
  // The coins would still be enough, but 200 swords fill the bag, and the dots go out.
  await game.gm(`give ${sword(3)} 200`);
  await game.advance(1000);
  expect(await dots(), "with no room for another").toEqual([false, false]);
});
