/*
 * Activates and feeds a fairy card in the collection, then compares what the server stored with
 * what the client shows after a reload. The values read on the server serve as the expectation for
 * the client.
 */
import { fairyCardsOf } from "@sandbox/server/collection/fairyCards";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { FAIRY_CARD, FAIRY_CARD_TAB } from "@/collection/fairyCard/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { expect, journey } from "../driver";

journey("a fairy card is activated and fed, and keeps both", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.COLLECTION, FAIRY_CARD_TAB);
  // Feeding is not on offer until the card has a star, hence the order of the two taps.
  expect(await game.sees("FairyCardView > gradeBtn")).toBe(false);
  await game.tap("FairyCardView > starBtn");
  await game.tap("FairyCardView > gradeBtn");
  await game.advance(1000);
  const stored = await game.onServer((player) => {
    const cards = fairyCardsOf(player);
    // Finds which card the taps reached: the first row whose card has a star, or 0 if none has.
    const [card = 0] = rowsOf(FAIRY_CARD).flatMap(({ sonType }) => (cards.getCardStar(sonType) > 0 ? sonType : []));
    return { card, star: cards.getCardStar(card), grade: cards.getCardGrade(card) };
  });
  expect(stored).toMatchObject({ star: 1, grade: 2 });

  await game.reload();
  const shown = await game.evaluate(
    ({ App }, { card }) => ({ card, star: App.fairycard.getCardStar(card), grade: App.fairycard.getCardGrade(card) }),
    stored,
  );
  expect(shown).toEqual(stored);
  expect(await game.evaluate(({ App }, type) => App.fairycard.getAllCardCapByType(type), FAIRY_CARD)).toBeGreaterThan(
    0,
  );
});
