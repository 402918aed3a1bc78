/*
 * Plays what surrounds a single item: the side tips that offer better gear or boxes to open, the
 * item's own tip with its count and buttons, and the sources that lead out of it. Goods are mostly
 * handed over by the server, a tip then slides in or is opened directly, and after the taps the
 * journey reads the stock or the requests sent. Offers come only once the opening is over, so
 * journeys about them start from a role that is past it, or play through it first. Exact amounts
 * are compared, so goods spent twice show up as a different number.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { PEERLESS_WINGS } from "@sandbox/content/advance/wings";
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { OutputPills } from "@sandbox/content/items/pills";
import { DIVINE_IRON } from "@sandbox/content/items/recipeIds";
import { SampleBoxes } from "@sandbox/content/items/sampleBoxes";
import { freeSlots, stacksIn } from "@sandbox/server/core/goods/stacks";
import { powerOf } from "@sandbox/server/core/player/power";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { held, receive } from "@tests/support/steps";
import { wingSystem } from "@/advance/wings/wingSystem";
import { StaticData } from "@/core/config/StaticData";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsRequest } from "@/core/goods/protocol";
import { COUPLE_COIN } from "@/couple/model/rules";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { SmeltGoods } from "@/items/bag/rules";
import { SuitSwitch } from "@/role/suits/protocol";
import { skipOpening } from "../guide/steps";
import { openTip, tapSideTip } from "./tipSteps";

const EXPERIENCE_CAMP = 31001;
const { lockedBox, bronzeKey, jadeBox, supplyChoice, goldIngot } = SampleBoxes;
const sword = (quality: number) => equipmentId(2001, quality, 1);
const worn = (game: Game) => game.onServer((player) => stacksIn(player, BagType.WornEquipment).map(({ tid }) => tid));
/**
 * The power as the page has it, kept apart from the server's `powerOf` so that the two can be
 * compared.
 */
const shownPower = (game: Game) => game.evaluate(({ App }) => App.player.totalCap);

/**
 * Logs Ann in and then marks the opening as finished on the server, which spares a journey from
 * playing it. The options are those of `Game.login`, passed on unchanged.
 */
async function loginPastOpening(game: Game, options?: Parameters<Game["login"]>[1]): Promise<void> {
  await game.login("ann", options);
  await game.onServer((player) => updateProfile(player, { newbie: 1, chapter: 6, sections: 6 }));
}

journey("a piece that drops on the road is offered, and confirming wears it", async ({ game }) => {
  await loginPastOpening(game, { hangup: true });
  // Plays in steps of five seconds, for at most 60 steps or five minutes, and stops as soon as a
  // piece is offered.
  for (let played = 0; played < 60 && !(await game.sees("BetterEquippedTip")); played++) await game.advance(5000);
  const before = await game.onServer(powerOf);

  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  expect(await worn(game)).toHaveLength(1);
  expect(await game.onServer(powerOf)).toBeGreaterThan(before);
  expect(await shownPower(game)).toBe(await game.onServer(powerOf));
});

journey("only a stronger piece is offered, and what is worn survives a reload", async ({ game }) => {
  await loginPastOpening(game);
  await receive(game, sword(4));
  // The weaker sword arrives last, yet the one of quality 4 must be worn: strength decides, not
  // the order of arrival.
  await receive(game, sword(3));
  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  expect(await worn(game)).toEqual([sword(4)]);

  await receive(game, sword(4));
  // The same sword again is not stronger. The piece with 3 as its last argument is not offered
  // either, although quality 6 is enough for an offer below, where that argument is 1.
  await receive(game, equipmentId(2001, 6, 3));
  expect(await game.sees("BetterEquippedTip")).toBe(false);

  await receive(game, sword(6));
  // Tapping the item instead of the confirm button opens the comparison and wears nothing yet.
  await tapSideTip(game, "BetterEquippedTip > item");
  expect(await game.textOf("EquipComparison > valueTxt[1]")).toBe("↑ 18");
  await game.tap("EquipTips > closeBtn");
  await openTip(game, sword(6));
  await game.tap("wearBtn");
  // Wearing the sword from its own tip must also withdraw the offer at the side.
  expect(await game.sees("BetterEquippedTip")).toBe(false);

  const power = await shownPower(game);
  await game.reload();
  expect([await worn(game), await shownPower(game)]).toEqual([[sword(6)], power]);
});

journey("five boxes open at once, and the tip goes with the last", async ({ game }) => {
  await game.login("ann");
  const gold = await held(game, Currency.gold);
  await receive(game, SampleGoods.goldPouch, 5);
  await openTip(game, SampleGoods.goldPouch);
  await game.tap("sellBtn");
  await game.advance(500);

  expect(await game.requests(GoodsRequest.use)).toHaveLength(1);
  // Five pouches at 10,000 gold each give 50,000, all from the one request counted above.
  expect([await held(game, SampleGoods.goldPouch), await held(game, Currency.gold)]).toEqual([0, gold + 50_000]);
  expect(await game.sees("GoodsDetailsTipOpenFrame")).toBe(false);
});

journey("a key box needs the keys of all that it opens, and a double tap spends them once", async ({ game }) => {
  await game.login("ann");
  await receive(game, lockedBox, 3);
  await receive(game, bronzeKey, 5);
  await openTip(game, lockedBox);
  // A box takes two keys, so five keys open two of the three boxes, and the count starts there.
  // Raising it to three would need six keys, which the page refuses without sending a request.
  expect(await game.textOf("sizeSelect > numTxt")).toBe("2");
  await game.tap("sizeSelect > addBtn");
  await game.tap("sellBtn");
  expect(await game.sees("青铜钥匙不足，无法开启")).toBe(true);
  expect(await game.requests(GoodsRequest.use)).toEqual([]);

  await game.tap("sizeSelect > minBtn");
  // Something unrelated arrives only to make the tip redraw; its two award rows must be replaced,
  // not added to.
  await receive(game, SampleGoods.curio(3));
  await game.advance(1000);
  // The rows have been redrawn twice by now.
  expect(await game.count("GoodsDetailAwardItem")).toBe(2);
  const button = await game.locate("sellBtn");
  // As on a slow line, where the reward box comes too late to cover the button.
  await game.evaluate(({ App }) => Object.assign(App.common, { isSaveAwardList: true }));
  await game.tap(button);
  await game.tap(button);
  // One box was opened for two keys: 3 - 1 leaves 2 boxes and 5 - 2 leaves 3 keys. A second tap
  // that counted would have left 1 and 1.
  expect([await held(game, lockedBox), await held(game, bronzeKey)]).toEqual([2, 3]);
});

journey("a premium box asks for the price of the whole count, also from the side tip", async ({ game }) => {
  await loginPastOpening(game);
  await game.onServer((player) => updateProfile(player, { point: 170 }));
  await receive(game, jadeBox, 4);
  await tapSideTip(game, "CanUseBoxTip > confirmBtn");
  // Boxes cost 50 each, so 170 pays for three of the four, and the question names 150 for all
  // three. Until it is confirmed nothing is spent.
  expect(await game.sees("是否花费150仙玉开启？")).toBe(true);
  expect(await held(game, Currency.point)).toBe(170);

  await game.tap("yesBtn");
  expect([await held(game, jadeBox), await held(game, Currency.point)]).toEqual([1, 20]);

  // The side tip names no price, so it asks again although the box's own tip no longer does.
  await game.onServer((player) => updateProfile(player, { point: 220 }));
  await openTip(game, jadeBox);
  await game.tap("sellBtn");
  await game.tap("yesBtn");
  expect(await held(game, Currency.point)).toBe(170);
  // The reward box has to be gone before the next side tip is tapped, as it could cover it.
  await game.until(async () => !(await game.sees("RewardBoxFrame")));
  await receive(game, jadeBox, 4);
  await tapSideTip(game, "CanUseBoxTip > confirmBtn");
  expect(await game.sees("是否花费150仙玉开启？")).toBe(true);
});

journey("a box that was passed over is offered again only when more arrive", async ({ game }) => {
  await loginPastOpening(game);
  await receive(game, SampleGoods.goldPouch);
  await tapSideTip(game, "CanUseBoxTip > closeBtn");
  // Other goods also change the bag, but must not bring the closed offer back.
  await receive(game, SampleGoods.curio(3));
  expect(await game.sees("CanUseBoxTip")).toBe(false);

  await receive(game, SampleGoods.goldPouch);
  await tapSideTip(game, "CanUseBoxTip > confirmBtn");
  // The offer covers the pouch that was passed over as well as the new one, so both are opened.
  expect(await held(game, SampleGoods.goldPouch)).toBe(0);
});

journey("of more chests than the bag has room for, as many are opened as fit", async ({ game }) => {
  await loginPastOpening(game);
  // Read beforehand, because the expected rest depends on it: with `free` + 5 chests and one slot
  // taken by each, 5 stay closed.
  const free = await game.onServer((player) => freeSlots(player, BagType.Equipment));
  await receive(game, SampleGoods.travelChest, free + 5);
  await tapSideTip(game, "CanUseBoxTip > confirmBtn");
  expect(await held(game, SampleGoods.travelChest)).toBe(5);
});

journey("a choice box gives the row that was picked, one at a time unless more are chosen", async ({ game }) => {
  await game.login("ann");
  await receive(game, supplyChoice, 3);
  await openTip(game, supplyChoice);
  await game.tap("寻宝");
  await game.tap("GoodsManyOpenBoxItem[0] > GoodsItemView[0]");
  await game.tap("GoodsDetailsTipFrame > closeBtn");
  // Three boxes are held, yet the count starts at one, and looking at the goods inside has not
  // changed it.
  expect(await game.textOf("sizeSelect > numTxt")).toBe("1");
  await game.tap("sizeSelect > addBtn");
  await game.tap("sellBtn");
  // The count was raised to two, so two of three boxes are spent and the picked row is given
  // twice. The ingot, which was not picked, stays at 0.
  expect(await Promise.all([supplyChoice, lockedBox, goldIngot].map((tid) => held(game, tid)))).toEqual([1, 2, 0]);
});

journey("selling pays for the count chosen, once it is confirmed", async ({ game }) => {
  await game.login("ann");
  const gold = await held(game, Currency.gold);
  await receive(game, goldIngot, 3);
  await openTip(game, goldIngot);
  // The count starts at all three, so one step down sells two, at 5,000 gold each, and keeps one.
  await game.tap("sizeSelect > removeBtn");
  await game.tap("sellBtn");
  await game.tap("yesBtn");
  expect([await held(game, goldIngot), await held(game, Currency.gold)]).toEqual([1, gold + 10_000]);
  expect(await game.textOf("head > countTxt")).toContain("1");
});

journey("a source leads out of the tip and the bag, to the road, once the goods fall there", async ({ game }) => {
  // Chapter 53 is one short of the 54 that the source of the wings asks for, so the jump is
  // refused with a message that names it.
  await game.login("veteran", { seed: (player) => updateProfile(player, { chapter: 53 }) });
  const wings = itemOf(wingSystem.types.card, PEERLESS_WINGS);
  await openTip(game, wings);
  await game.tap("jumpBtn");
  await game.until("到达第54关开启");
  await game.tap("GoodsCardTipsFrame > closeBtn");

  await game.tap("bagBtn");
  // `void` drops what `showPopup` returns, so the call does not wait for it or hand it back to the
  // test.
  await game.evaluate(({ App }, tid) => void App.ui.showPopup("GoodsSourcePop", tid), wings);
  await game.tap("OutputItem");
  await game.advance(500);
  // A source that is still closed only raises an alert and leaves the bag open. The pouch's source
  // below is open, and closes both the tip and the bag.
  expect([await game.sees("OutputAlert"), await game.sees("BagFrame")]).toEqual([true, true]);
  await game.tap("OutputAlert > closeBtn");

  await openTip(game, SampleGoods.goldPouch);
  await game.tap("jumpBtn");
  await game.advance(500);
  expect([await game.sees("GoodsDetailsTipOpenFrame"), await game.sees("BagFrame")]).toEqual([false, false]);

  // On a mode's map there is no road behind the screens.
  await game.evaluate(({ App }, map) => App.scene.enter(map), EXPERIENCE_CAMP);
  await game.advance(3000);
  await openTip(game, SampleGoods.goldPouch);
  await game.tap("jumpBtn");
  await game.until("请先退出当前场景");
});

journey("what is given away or spent elsewhere leads there from its tip", async ({ game }) => {
  await game.login("veteran");
  // `as const` keeps each pair a tuple, so the loop gets a number and a screen name and not a mix
  // of both.
  const places = [
    [BETROTHAL_TOKEN, "NewCpWallFrame"],
    [StaticData.FRIEND_GIFTS[0]?.[0] ?? 0, "FriendFrame"],
    [COUPLE_COIN, "ExchangeShopFrame"],
    [SampleGoods.renameCard, "GameSetFrame"],
  ] as const;
  // No screen is closed between the rounds, so each tip has to work over whatever the one before
  // has opened.
  for (const [tid, screen] of places) {
    await openTip(game, tid);
    await game.tap("goBtn");
    await game.until(screen);
  }
});

journey("a source leads out of a pop-up, which would lie over the screen that opens", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }) => void App.ui.showPopup("SignPop"));
  await game.until("SignPop");
  await openTip(game, SampleGoods.goldPouch);
  await game.tap("jumpBtn");
  await game.advance(500);
  expect(await game.sees("SignPop")).toBe(false);
});

journey("a material is composed from its tip, which stays and refuses what it cannot make", async ({ game }) => {
  await game.login("ann");
  await receive(game, Currency.gold, 10_000);
  await receive(game, SmeltGoods.essence, 25);
  await openTip(game, SmeltGoods.essence);
  // 25 essences at ten apiece make two irons, for 2,000 gold each. That costs 4,000 of the 10,000
  // and leaves 6,000 gold and 5 essences.
  expect(await game.textOf("composeCost > costTxt")).toBe("1万/4000");
  await game.tap("sellBtn");
  await game.advance(1000);
  expect([await held(game, SmeltGoods.essence), await held(game, DIVINE_IRON)]).toEqual([5, 2]);
  expect(await held(game, Currency.gold)).toBe(6000);
  expect(await game.textOf("head > countTxt")).toBe("拥有：5/10");

  // Five essences are fewer than the ten needed. The page refuses by itself, so the number of
  // requests stays at one.
  await game.tap("sellBtn");
  await game.until("材料不足，无法合成");
  expect(await game.requests(GoodsRequest.compose)).toHaveLength(1);
});

journey("a new role is offered equipment once the opening is over", async ({ game }) => {
  // Here the opening is really played and skipped through, where `loginPastOpening` would only set
  // the profile.
  await game.login("ann", { stories: true, handover: { newbie: 0 } });
  await skipOpening(game);
  await game.gm("chapter 3");
  await receive(game, sword(4));
  await game.until("BetterEquippedTip");
});

journey("a side tip leaves the skills and the buttons of the lower right free", async ({ game }) => {
  await game.login("veteran");
  await receive(game, equipmentId(2002, 6, 3));
  await game.advance(400);
  // Measures from the lower edge of the tip to the upper edge of the skills, both in stage
  // coordinates, where y grows downwards. A tip that ends at 700 above skills that start at 720
  // gives 20; a negative gap would be an overlap.
  const gap = await game.evaluate(({ find }) => {
    const [tip, skills] = [find("BetterEquippedTip"), find("SkillToolView > itemGroup")];
    return skills.localToGlobal(0, 0).y - tip.localToGlobal(0, tip.height).y;
  });
  expect(gap).toBeGreaterThanOrEqual(0);
  for (const button of ["RightToolsBar > dailyBtn", "BottomToolsBar > ChatToolsBaseBtn"]) await game.locate(button);
});

journey("a god-suit part is compared with the one in its own bag, and worn there", async ({ game }) => {
  const part = 2012;
  await game.login("veteran");
  // With the suit switched off the part must bring no offer, although the veteran lacks it.
  await game.gm(`disable ${SuitSwitch.God}`);
  await receive(game, pieceId(part, 1));
  await game.advance(1000);
  expect(await game.sees("BetterEquippedTip"), "an offer while the suit is closed").toBe(false);
  await game.gm(`enable ${SuitSwitch.God}`);

  // Only the part that the veteran lacks is on offer, from the bag.
  await receive(game, pieceId(part, 1));
  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  expect(await game.sees("BetterEquippedTip")).toBe(false);

  await receive(game, pieceId(part, 2));
  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  const suit = await game.onServer((player) => stacksIn(player, BagType.WornGodSuit).map(({ tid }) => tid));
  // The second piece takes the place of the first in the suit, so there are still ten pieces and
  // not eleven.
  expect(suit).toHaveLength(10);
  expect(suit).toContain(pieceId(part, 2));
});

journey("a pill starts at one, and pays what its tip promises for the count chosen", async ({ game }) => {
  await game.login("veteran");
  const before = await held(game, Currency.gold);
  await openTip(game, OutputPills.gold);
  // The count starts at one, so this makes it two, and the promise has to be read after the
  // change.
  await game.tap("sizeSelect > addBtn");
  const promise = await game.textOf("attrList > contentTxt");
  await game.tap("sellBtn");

  const gain = (await held(game, Currency.gold)) - before;
  // The tip counts in units of 10,000 with one decimal, rounded down: a gain of 123,456 reads
  // 12.3万. The spaces around it keep 112.3万 from passing as 12.3万.
  expect(promise).toContain(` ${Math.floor(gain / 1000) / 10}万 `);
  expect(await held(game, OutputPills.gold)).toBe(3);
});
