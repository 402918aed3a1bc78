import { held } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { dismissShows } from "../advance/cardSteps";
import { expect, journey } from "../driver";

journey("a grey card is starred up from the album, and its series pays for each stage once", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.COLLECTION);
  expect(await game.textOf("CollectionItem[1] > countLab")).toMatch(/^0\//);
  await game.tap("CollectionItem[1] > seriesImg");
  await game.tap("CollectionCardItem[0]");
  await game.tap("CollectionUpgradePop > upstarBtn");
  await dismissShows(game);
  expect(await game.evaluate(({ App }) => App.collection.getActiveNum(2))).toBe(1);
  await game.tap("CollectionUpgradePop > closeBtn");
  expect(await game.textOf("CollectionSeriesView > countLab")).toMatch(/^1\//);

  await game.tap("backBtn");
  await game.tap("CollectionItem[0] > seriesImg");
  await game.tap("stageBtn");
  const before = await held(game, Currency.point);
  await game.tap("领取[0]");
  await game.advance(1000);
  expect(await held(game, Currency.point)).toBe(before + 100);

  await game.reload();
  expect(
    await game.evaluate(({ App }) => [App.collection.isClaimed(1, 2000), App.collection.isClaimed(1, 8000)]),
  ).toEqual([true, false]);
});
