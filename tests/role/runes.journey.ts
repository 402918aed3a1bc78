/*
 * Plays through setting, raising, refining, resolving and composing runes, and checks what the
 * frame shows against the stacks, power and currency on the server. Most journeys note the state
 * before acting and compare it afterwards, often across a reload, so that a result living only in
 * the client fails. openRunes leads from the main screen to a tab, and fillSeats prepares a
 * composition. Animated steps are followed by an advance of game time before the page is read.
 */
import { runeId } from "@sandbox/content/role/runes/goods";
import { stacksIn, updateStack } from "@sandbox/server/core/goods/stacks";
import { powerOf } from "@sandbox/server/core/player/power";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { hasDot, held, tapGrouped } from "@tests/support/steps";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { sum } from "@/core/utils/lists";
import { RuneGoods, RuneRequest } from "@/role/runes/protocol";

/**
 * The clone detaches the list from the live stacks, so a list taken before an action can be
 * compared with one taken after it.
 */
const runes = (game: Game) => game.onServer((player) => structuredClone(stacksIn(player, BagType.Runes)));

/**
 * Starts from the main screen, which is why the journeys call it right after a login or a reload.
 */
async function openRunes(game: Game, tab: string): Promise<void> {
  await tapGrouped(game, "group_arms", "rune");
  await game.tap(`RuneFrame > ${tab}`);
}

/**
 * Each seat opens the picker, and the pause after a choice lets it finish before the next seat is
 * tapped. The composing tab must already be open.
 */
async function fillSeats(game: Game): Promise<void> {
  for (const seat of ["first", "second"]) {
    await game.tap(`RuneComView > ${seat}`);
    await game.tap("selectBtn");
    await game.advance(600);
  }
}

journey("a rune is set and raised, and keeps its slot over a reload", async ({ game }) => {
  await game.login("veteran");
  const before = await game.onServer(powerOf);
  await openRunes(game, "runeBtn");
  await game.tap("slot1");
  await game.tap("RuneInlayItem[0]");
  await game.advance(600);
  const name = await game.textOf("slot1 > nameTxt");
  // The rune with the highest p2 is taken to be the inlaid one, with a missing p2 counting as 0.
  // Power must then have risen by exactly that p2.
  const [inlaid] = (await runes(game)).sort((a, b) => (b.p2 ?? 0) - (a.p2 ?? 0));
  expect(await game.onServer(powerOf)).toBe(before + (inlaid?.p2 ?? 0));

  await game.tap("RuneFrame > bagBtn");
  await game.tap("RunesBagFrame > upgradeBtn");
  // The text reads as essence held against the cost of the next raise. The veteran starts with
  // 3000, so the first raise took 90 and left 2910.
  expect(await game.textOf("RunesBagFrame > costTxt")).toBe("2910/120");

  await game.reload();
  await openRunes(game, "runeBtn");
  expect(await game.texts("slot1")).toEqual(expect.arrayContaining([name, "Lv.2"]));
});

journey("a rune at the top level shows its own attributes, and no cost", async ({ game }) => {
  await game.login("veteran");
  // The values are written before the frame opens, so the bag shows the rune at its top level from
  // the start.
  await game.onServer((player) => {
    const rune = stacksIn(player, BagType.Runes).find(({ tid }) => tid === runeId(7006, 7));
    if (rune) updateStack(player, rune, { p1: 100, p2: 1 });
  });
  await openRunes(game, "bagBtn");
  expect(await game.textOf("currentTxt")).toBe("攻击 +120");

  // The rune selected on opening is a different one, so the text has to change with this tap
  // instead of keeping the first rune's attributes.
  await game.tap("RunesBagItem[2]");
  expect(await game.textOf("currentTxt")).toBe("暴击 +1858");
  expect(await game.sees("RunesBagFrame > costTxt")).toBe(false);
});

journey("refined runes resolve into the essence that was shown", async ({ game }) => {
  await game.login("veteran");
  const before = await runes(game);
  await openRunes(game, "refineBtn");
  // The quick second tap must not refine again: the bag has to grow by 10 and not by 20.
  await game.doubleTap("refine1x10");
  await game.advance(600);
  expect(await game.count("RuneSynthesisItem")).toBe(10);
  expect([await held(game, RuneGoods.stone), (await runes(game)).length]).toEqual([50, before.length + 10]);
  await game.tap("RuneSynthesisFrame > confirmBtn");

  await game.tap("resolveBtn");
  await game.tap("plainBtn");
  const ofPlain = await game.textOf("yieldTxt");
  // One tap on a tile changes the choice and so the yield, and a second tap must bring back
  // exactly the first figure.
  await game.tap("RuneResolveItem[0]");
  expect(await game.textOf("yieldTxt")).not.toBe(ofPlain);
  await game.tap("RuneResolveItem[0]");
  expect(await game.textOf("yieldTxt")).toBe(ofPlain);
  await game.tap("RuneResolveView > confirmBtn");
  // Stripping everything but digits works as long as the label holds a single number.
  const gain = Number(ofPlain.replace(/\D/g, ""));
  await game.until(new RegExp(`获得${gain}精华`));

  await game.reload();
  await openRunes(game, "resolveBtn");
  const essence = 3000 + gain;
  // Rules out a gain of 0, with which the text checks would pass although nothing had been won.
  expect(essence).toBeGreaterThan(3000);
  expect(await game.textOf("heldTxt")).toBe(`拥有精华：${essence}`);
  // Resolving the plain runes must have left alone the stacks that were there before the refining.
  expect(await runes(game)).toEqual(expect.arrayContaining(before));
});

journey("refining with jade asks first", async ({ game }) => {
  await game.login("veteran");
  const jade = await held(game, Currency.point);
  await openRunes(game, "refineBtn");
  await game.tap("refine2x10");
  expect(await game.sees("是否花费270仙玉炼符10次？")).toBe(true);
  // The jade is read while the question is still open, which shows that nothing is charged before
  // the answer. Afterwards exactly the 270 named in the question is gone.
  expect(await held(game, Currency.point)).toBe(jade);
  await game.tap("yesBtn");
  await game.until("RuneSynthesisFrame");
  expect(await held(game, Currency.point)).toBe(jade - 270);
});

journey("where there is no room to refine runes, the way leads to resolving the plain ones", async ({ game }) => {
  // Ninety extra runes fill the bag, so refining shows no dot even though the materials are there.
  await game.login("veteran", { seed: (player) => player.runGmCommand(`give ${runeId(7001, 3)} 90`) });
  await openRunes(game, "refineBtn");
  expect([await hasDot(game, "refineBtn"), await hasDot(game, "refine1x10")]).toEqual([false, false]);
  await game.tap("resolveBtn");
  expect(await hasDot(game, "plainBtn")).toBe(true);
  await game.tap("plainBtn");
  expect(await hasDot(game, "plainBtn")).toBe(false);
  await game.tap("RuneResolveView > confirmBtn");
  await game.advance(600);
  // With room made again, the dots have changed places: resolving no longer calls for attention
  // and refining does.
  expect([await hasDot(game, "resolveBtn"), await hasDot(game, "refineBtn")]).toEqual([false, true]);
});

journey("two high runes compose into what the preview offered", async ({ game }) => {
  await game.login("veteran");
  const before = await runes(game);
  await openRunes(game, "comBtn");
  expect(await hasDot(game, "composeBtn")).toBe(false);
  await fillSeats(game);
  expect(await hasDot(game, "composeBtn")).toBe(true);
  const offered = await game.texts("attrList");
  // The preview must contain a chance with two decimals, such as 12.50%.
  expect(offered).toContainEqual(expect.stringMatching(/^\d+\.\d\d%$/));

  await game.tap("composeBtn");
  await game.advance(600);
  const outcome = await game.texts("attrList");
  // The preview lists possibilities, so it is enough that at least one line of the outcome was
  // among them.
  expect(outcome.filter((line) => offered.includes(line))).not.toEqual([]);
  // Takes the number before 阶 from each line and 0 where there is none. Lines with 3阶 and 4阶 would
  // thus ask for a product name ending in +7.
  const grades = outcome.map((line) => Number(/(\d+)阶/.exec(line)?.[1] ?? 0));
  expect(await game.textOf("product > nameTxt"), "counts as its materials did").toMatch(
    new RegExp(`\\+${sum(grades)}$`),
  );
  await game.tap("RuneComView > confirmBtn");

  await game.reload();
  await openRunes(game, "bagBtn");
  // Two runes went in and one came out, so the bag holds one fewer than before.
  expect([await held(game, RuneGoods.seal), (await runes(game)).length]).toEqual([4, before.length - 1]);
  expect((await game.textOf("randomTxt")).split("\n")).toEqual(outcome);
});

journey("refined runes show once a broken link is back, and a spent one leaves its seat", async ({ game }) => {
  await game.login("veteran");
  await openRunes(game, "refineBtn");
  // The link is cut at the refine request alone and no push gets through after it, so the result
  // can be shown only once the link is back.
  await game.planCut({ at: "request", only: [RuneRequest.refine], pushesAfter: 0 });
  await game.tap("refine1x10");
  await game.restoreLink();
  await game.until("RuneSynthesisFrame");
  await game.advance(600);
  expect(await game.count("RuneSynthesisItem")).toBe(10);
  await game.tap("RuneSynthesisFrame > confirmBtn");

  await game.tap("comBtn");
  await fillSeats(game);
  const rune = await game.textOf("second > nameTxt");
  await game.planCut({ at: "request", only: [RuneRequest.operate], pushesAfter: 0 });
  await game.tap("composeBtn");
  // While the link is down the rune still sits in its seat. The seat is cleared only after the
  // server's answer, when the seal has been spent too.
  expect(await game.texts("RuneComView")).toContain(rune);
  await game.restoreLink();
  expect(await held(game, RuneGoods.seal)).toBe(4);
  expect(await game.texts("RuneComView")).not.toContain(rune);
});
