/*
 * Walks through the album: starring up cards, claiming stage rewards and reading the hints on
 * cards that can't be activated yet. Items come from the console or the server, and each journey
 * then acts by tapping. Counts are read before and after a step, as the account's own holdings are
 * the starting point.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { hasDot, held, receive } from "@tests/support/steps";
import { AlbumType } from "@/collection/album/albumRows";
import { ALBUM_TAB } from "@/collection/album/protocol";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import type { Scroller } from "@/engine";
import { dismissShows } from "../advance/cardSteps";
import { expect, journey } from "../driver";
import { openTip } from "../items/tipSteps";

/**
 * Numbers of card systems; itemOf turns one of these and a row into the item to give.
 */
const WINGS = 153;
const ARTIFACTS = 159;
const SOUL_GUIDES = 253;
const PHOENIX = 4;

journey("a grey card is starred up from the album, and its series pays for each stage once", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.COLLECTION);
  // Nothing of this series is active at first. The same count must begin with 1 once the card is
  // starred up.
  expect(await game.textOf("CollectionItem[1] > countLab")).toMatch(/^0\//);
  await game.tap("CollectionItem[0] > seriesImg");
  expect(await hasDot(game, "CollectionSeriesView > upBtn")).toBe(true);
  await game.tap("backBtn");
  await game.tap("CollectionItem[0] > upBtn");
  await game.tap("CollectionSecFrame > closeBtn");
  await game.tap("CollectionItem[1] > seriesImg");
  // Series 0 showed its dot a moment ago. A dot here would mean that the view kept the state of
  // the series before.
  expect(await hasDot(game, "CollectionSeriesView > upBtn"), "the world of another series").toBe(false);
  await game.tap("CollectionCardItem[0]");
  await game.tap("CollectionUpgradePop > upstarBtn");
  await dismissShows(game);
  // Series ids count from 1, so the list's item 1 is series 2 here, and item 0 is series 1 in the
  // claims below.
  expect(await game.evaluate(({ App }) => App.collection.getActiveNum(2))).toBe(1);
  await game.tap("CollectionUpgradePop > closeBtn");
  expect(await game.textOf("CollectionSeriesView > countLab")).toMatch(/^1\//);

  const scrolledBy = () => game.evaluate(({ find }) => (find("CollectionSeriesView > Scroller") as Scroller).scrollV);
  // Dragging up by 250 moves the list down, so that there is an offset which the next series must
  // not inherit.
  await game.drag("CollectionCardItem[4]", { y: -250 });
  expect(await scrolledBy()).toBeGreaterThan(0);
  await game.tap("backBtn");
  await game.tap("CollectionItem[0] > seriesImg");
  expect(await scrolledBy(), "another series begins at its top").toBe(0);
  await game.tap("stageBtn");
  const before = await held(game, Currency.point);
  await game.tap("领取[0]");
  await game.advance(1000);
  expect(await held(game, Currency.point)).toBe(before + 100);

  await game.reload();
  // The first stage must still be claimed after the reload, and the later one, never claimed, must
  // stay open.
  expect(
    await game.evaluate(({ App }) => [App.collection.isClaimed(1, 2000), App.collection.isClaimed(1, 8000)]),
  ).toEqual([true, false]);
});

journey("wings whose gift counts all pairs count themselves once they are activated", async ({ game }) => {
  await game.login("veteran");
  await game.gm(`give ${itemOf(WINGS, PHOENIX)} 1`);
  await game.openFrame(UIConst.COLLECTION, ALBUM_TAB, AlbumType.Attire);
  await game.tap("涅槃凰羽");
  // Takes the digit before the slash, so a text with 2/4 in it gives 2.
  const counted = async () => Number(/(\d)\/4/.exec(await game.textOf("specialAttr > attrTxt"))?.[1]);
  const before = await counted();
  // The one item given above pays for the activation, and the new pair must already be part of its
  // own count.
  await game.tap("CollectionUpgradePop > upstarBtn");
  await dismissShows(game);
  expect(await counted()).toBe(before + 1);
});

journey("a card whose system is still closed has no dot, and says what it waits for", async ({ game }) => {
  await game.login("ann");
  // Chapter 25 lies short of the 27 that the message names, so the system is closed although the
  // item is in the bag.
  await game.gm("chapter 25");
  await game.gm(`give ${itemOf(ARTIFACTS, 1)} 1`);
  await game.openFrame(UIConst.COLLECTION, ALBUM_TAB, AlbumType.Arms);
  await game.tap("CollectionCardItem[0]");
  expect(await hasDot(game, "CollectionUpgradePop > upstarBtn")).toBe(false);
  // The button can still be tapped without its dot, and answers with the condition and not with a
  // star.
  await game.tap("CollectionUpgradePop > upstarBtn");
  expect(await game.sees(/27关/)).toBe(true);

  // Nor does the tip offer what can't be done yet.
  await receive(game, itemOf(SOUL_GUIDES, 1));
  await openTip(game, itemOf(SOUL_GUIDES, 1));
  // The tip must show its goBtn for this card too.
  await game.until("GoodsCardTipsFrame > goBtn");
});
