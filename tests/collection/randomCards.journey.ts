/*
 * Takes random cards through their whole life: placed automatically, bought in a pack, exchanged,
 * combined, and dropped from a choice. Each part builds on the cards left by the one before, so
 * the order counts. Power and affixes are read on the server and held against what the views
 * promise.
 */
import { randomCardsOf } from "@sandbox/server/collection/randomCards";
import { affixesOf } from "@/collection/randomCards/affixes";
import { UIConst } from "@/core/ui/UIConst";
import { expect, journey } from "../driver";

journey("random cards are placed, replaced, bought and combined", async ({ game }) => {
  await game.login("veteran");
  // A function and not a value, as the power is asked for again after the exchange.
  const powerOfType = () => game.onServer((player) => randomCardsOf(player).getCapByType(1));
  await game.openFrame(UIConst.PHANTOM_XIAN, 4);
  await game.tap("RandomCardSlotsView > autoBtn");
  await game.tap("RandomCardAutoPop > okBtn");
  await game.advance(1000);
  const placed = await powerOfType();
  expect(placed).toBeGreaterThan(0);

  // Whoever lacks a card for the last slot is led to the packs.
  await game.tap("cells4");
  await game.tap("RandomCardPickPop > okBtn");
  await game.tap("GoodsSourcePop > 灵符礼包");
  await game.tap("300");
  // The pack is still sliding out.
  await game.tap("朱雀符");
  await game.advance(1500);
  expect(await game.onServer((player) => randomCardsOf(player).spareCards(1).length)).toBe(2);
  await game.reload();

  // The preview of the whole type is what the change brings.
  await game.openFrame(UIConst.PHANTOM_XIAN, 4);
  await game.tap("cells0");
  await game.tap("wholeBox");
  await game.tap("RandomCardFightItem[0] > selBox");
  // Read before confirming, while the popup that shows it is still open.
  const preview = await game.textOf("placedView > capLab");
  await game.tap("RandomCardChangePop > okBtn");
  await game.advance(1000);
  expect(preview).toBe(`战力 ${await powerOfType()}`);

  await game.tap("TabRow > 合成");
  await game.tap("RandomCardCombineView > autoBtn");
  const [left = 0, right = 0] = await game.evaluate(({ App }) => App.rc.combCards);
  // A card that no longer exists is read as an empty object, which is how the used-up right card
  // comes to have no affixes.
  const affixesNow = (card: number) =>
    game.onServer((player) => affixesOf(randomCardsOf(player).getCardByTid(card) ?? {}).map(({ tempId }) => tempId));
  // Both lists are gathered before the combining, because afterwards the right card is gone and
  // the left one has changed.
  const offered = [...(await affixesNow(left)), ...(await affixesNow(right))];
  // Located once, so two quick taps hit the same spot; the second must not carry the view past the
  // finished result.
  const combineBtn = await game.locate("RandomCardCombineView > combineBtn");
  await game.tap(combineBtn);
  await game.tap(combineBtn);
  await game.advance(1000);
  expect(await game.textOf("combineBtn")).toBe("继续合成");
  expect(offered).toEqual(expect.arrayContaining(await affixesNow(left)));
  expect(await affixesNow(right)).toEqual([]);

  // A chosen card that is placed meanwhile leaves the choice.
  await game.tap("combineBtn");
  await game.tap("RandomCardCombineView > autoBtn");
  const type = await game.evaluate(({ App }) => App.rc.getCardByTid(App.rc.combCards[0])?.p2 ?? 0);
  await game.tap("TabRow > 符位");
  // Types count from 1 and list items from 0, so a card of type 3 is found under item 2.
  await game.tap(`RandomCardTypeItem[${type - 1}]`);
  await game.tap("RandomCardSlotsView > autoBtn");
  await game.tap("RandomCardAutoPop > okBtn");
  await game.tap("TabRow > 合成");
  expect(await game.textOf("leftView > nameLab")).toBe("未选择");
});
