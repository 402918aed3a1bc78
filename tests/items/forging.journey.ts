/*
 * Plays the forging frame through strengthening, gems and stones, tapping as a player would and
 * checking the outcome against the server's records. `stored` and `inlaid` read those records
 * between the taps. The steps of a journey build on each other: the merge works on gems that were
 * inlaid just before, and the stones' master is raised after ten parts have evolved. Reloads in
 * between show what lasts beyond the page.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { gemId } from "@sandbox/content/items/forging/goods";
import { addStack, stacksIn, updateStack } from "@sandbox/server/core/goods/stacks";
import { forging } from "@sandbox/server/items/forging";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { receive, tapForPower } from "@tests/support/steps";
import { BagType } from "@/core/goods/BagType";
import { totalGemGrade } from "@/items/forging/gemRules";
import { ForgingRequest } from "@/items/forging/protocol";
import { RefiningGoods } from "@/items/refining/protocol";

/**
 * The clone freezes the state at the moment of the call, so a later tap cannot change what a
 * journey already holds.
 */
const stored = (game: Game) => game.onServer((player) => structuredClone(forging.of(player)));
const inlaid = (game: Game) => game.onServer((player) => structuredClone(stacksIn(player, BagType.InlaidGems)));

journey("strengthening and its master raise the power, and last", async ({ game }) => {
  await game.login("veteran");
  await game.tap("storeBtn");
  // The second tap follows with no time advanced in between, and the single request below shows
  // that it is dropped.
  await game.tap("btn_1");
  await game.tap("btn_1");
  await game.advance(600);
  expect(await game.requests(ForgingRequest.strengthen)).toHaveLength(1);

  await tapForPower(game, "btn_1");
  // One strengthening came from the double tap and one from the tap after it. They went to the
  // first two parts in turn, not both to the first, which would give [2, 0, 0].
  expect((await stored(game)).strength.slice(0, 3)).toEqual([1, 1, 0]);
  await tapForPower(game, "btn_2");
  await game.tap("ForgingView > btn");
  await tapForPower(game, "upBtn");

  await game.reload();
  await game.tap("storeBtn");
  await game.until("大师1级");
  expect(await game.texts("part10")).toContain(`+${(await stored(game)).strength[9]}`);
});

journey("inlaid gems do not count towards the cost of a merge", async ({ game }) => {
  await game.login("veteran");
  await game.tap("storeBtn");
  await game.tap("gemTab");
  await tapForPower(game, "GemView > btn_2");
  // With the loose gems emptied only the inlaid ones are left, so a cost of 0/2 can hold only if
  // those are not counted.
  await game.onServer((player) => {
    for (const gem of stacksIn(player, BagType.Gems)) updateStack(player, gem, { count: 0 });
  });

  await game.tap("holes0");
  expect(await game.textOf("GemMergePop > costTxt")).toBe("0/2");
  await game.tap("mergeBtn");
  await game.until("OutputAlert");
});

journey("gems are set, merged and taken off, and parts evolve", async ({ game }) => {
  await game.login("veteran");
  await game.tap("storeBtn");
  await game.tap("gemTab");
  await tapForPower(game, "GemView > btn_2");
  // The last part's fifth hole wants a higher VIP grade than the veteran's.
  expect(await inlaid(game)).toHaveLength(49);

  await game.tap("holes0");
  await tapForPower(game, "mergeBtn");
  expect((await inlaid(game)).find(({ p1 }) => p1 === 11)?.tid).toBe(gemId(1, 2));
  await tapForPower(game, "GemView > btn_1");
  // With 49 gems inlaid, a total above 98 means more than 2 for each on average.
  expect(totalGemGrade(await inlaid(game))).toBeGreaterThan(98);
  await game.tap("holes1");
  await game.tap("removeBtn");
  await game.advance(600);
  expect(await inlaid(game)).toHaveLength(48);

  await game.tap("stoneTab");
  await game.tap("StoreEvoView > part5");
  await receive(game, RefiningGoods.speedUp);
  await tapForPower(game, "evoBtn");
  // The index counts from zero, so 4 is the fifth part, the one tapped above, and no part before
  // it has reached level 1.
  expect((await stored(game)).stones.indexOf(1)).toBe(4);
  // One part has evolved already, so nine more rounds bring all ten to level 1. No part is picked
  // in between: the choice moves on by itself.
  for (let part = 1; part < 10; part++) await tapForPower(game, "evoBtn");
  await game.tap("masterGarade");
  await tapForPower(game, "upBtn");
  expect(await stored(game)).toMatchObject({ stones: Array(10).fill(1), stoneMaster: 1 });

  // The piece goes straight into the worn bag on the server, without a request from the page, and
  // the reload then loads it from there.
  await game.onServer((player) => {
    addStack(player, { tid: equipmentId(2001, 5, 2), count: 1, btype: BagType.WornEquipment });
  });
  await game.reload();
  await game.tap("storeBtn");
  await game.tap("stoneTab");
  await game.until("1阶·精铁");
  await game.advance(900);
  await game.tap("StoreEvoView > curItem");
  await game.until("1级进化大师");
  expect(await game.count("ForgingEquipTipsItem")).toBe(5);
});

journey("another player's piece counts that player's evolved parts", async ({ game }) => {
  await game.login("ann");
  // Three of the seven levels are above zero, the first, second and seventh, so the tip must say
  // 3/10. The three parts that have no entry count as not evolved.
  await game.evaluate(
    ({ showOthersPiece, GoodsInfo }, tid) => showOthersPiece(new GoodsInfo(tid, 1), [1, 1, 0, 0, 0, 0, 1]),
    equipmentId(2001, 5, 2),
  );
  await game.until("StoreEvoEquipTips");
  expect(await game.textOf("StoreEvoEquipTips > titleTxt")).toContain("3/10");
});
