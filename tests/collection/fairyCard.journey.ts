import { fairyCardsOf } from "@sandbox/server/collection/fairyCards";
import { FAIRY_CARD, FAIRY_CARD_TAB } from "@/collection/fairyCard/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { expect, journey } from "../driver";

journey("a fairy card is activated and fed, and keeps both", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.COLLECTION, FAIRY_CARD_TAB);
  expect(await game.sees("FairyCardView > gradeBtn")).toBe(false);
  const card = await game.evaluate(({ find }) => Number(find("FairyCardItem[0]").data.sonType));
  await game.tap("FairyCardView > starBtn");
  await game.tap("FairyCardView > gradeBtn");
  await game.advance(1000);
  const state = await game.onServer((player) => {
    const cards = fairyCardsOf(player);
    return [cards.getCardStar(card), cards.getCardGrade(card)];
  });
  expect(state).toEqual([1, 2]);

  await game.reload();
  expect(
    await game.evaluate(({ App }, son) => [App.fairycard.getCardStar(son), App.fairycard.getCardGrade(son)], card),
  ).toEqual(state);
  expect(await game.evaluate(({ App }, type) => App.fairycard.getAllCardCapByType(type), FAIRY_CARD)).toBeGreaterThan(
    0,
  );
});
