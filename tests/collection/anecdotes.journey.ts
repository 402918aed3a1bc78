/*
 * Plays the anecdotes through the real interface and checks the outcome against the server's
 * grades, the shown texts and the client after a reload. The first journey raises one card by
 * hand, then its suit and a relic by the automatic button. The second gives a card of a hidden
 * suit while another suit is on show, and expects the view to stay where it was.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { suitsOf } from "@sandbox/server/collection/anecdotes";
import { AnecdoteMaster } from "@/collection/anecdote/protocol";
import type { Game } from "../driver";
import { expect, journey } from "../driver";

const FIRST_RELIC = 111;
const SECRET_TALE = 101;

/**
 * Grades come back in the order of the ids asked for, so [1, 0, 0] for 11, 12 and 13 means that 11
 * alone has a star.
 */
const stars = (game: Game, collection: "cards" | "relics", cards: readonly number[]) =>
  game.onServer((player) => cards.map((card) => suitsOf(player, collection).getShanhaiStarGrade(card)));

journey("an anecdote is read, its suit raised at once, and a relic found", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }) => void App.ui.open("AnecdoteFrame"));
  await game.advance(1000);
  await game.tap("AnecdoteCardItem[0]");
  await game.tap("AnecdoteUpPop > upgradeBtn");
  await game.advance(1500);
  expect(await stars(game, "cards", [11, 12, 13])).toEqual([1, 0, 0]);
  await game.tap("AnecdoteUpPop > closeBtn");
  expect(await game.textOf("AnecdoteView > progressTxt")).toBe("1/3");

  // One tap takes the suit from 1, 0, 0 to 3, 3, 3.
  await game.tap("AnecdoteView > autoBtn");
  await game.advance(1000);
  expect(await stars(game, "cards", [11, 12, 13])).toEqual([3, 3, 3]);
  expect(await game.textOf("AnecdoteView > progressTxt")).toBe("3/3");

  // A relic's tip leads to the tab of the relics.
  await game.evaluate(
    ({ App }, relic) => void App.goods.showGoodsTips(relic),
    itemOf(AnecdoteMaster.RelicCard, FIRST_RELIC),
  );
  await game.tap("GoodsDetailsTipFrame > 前往");
  await game.tap("AnecdoteQiwuView > autoBtn");
  await game.advance(1000);
  // The reload drops what the client held, so the grade read next must come from the server.
  await game.reload();
  expect(await game.evaluate(({ App }, relic) => App.timeHoly.getShanhaiStarGrade(relic), FIRST_RELIC)).toBe(3);
});

journey("a secret suit that comes to light leaves the player at his own", async ({ game }) => {
  await game.login("ann");
  await game.gm("unlock");
  await game.openFrame("AnecdoteFrame");
  await game.tap("TabRow > 异兽");
  // Read before the gift, because the suit shown at this moment is the one that must still be
  // shown afterwards.
  const shown = await game.textOf("AnecdoteView > suitNameLab");
  await game.gm(`give ${itemOf(AnecdoteMaster.Card, SECRET_TALE)} 1`);
  expect(await game.count("AnecdoteSuitItem")).toBe(3);
  expect(await game.textOf("AnecdoteView > suitNameLab")).toBe(shown);
});
