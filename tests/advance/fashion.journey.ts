/*
 * Follows a costume from the fashion page to the hero's body, which must survive a reload, and on
 * to the profile.
 */
import { expect, journey } from "../driver";
import { dismissShows } from "./cardSteps";

journey("a costume leads from the main screen to the hero, the role frame and the profile", async ({ game }) => {
  await game.login("veteran");
  const body = () => game.evaluate(({ App }) => App.player.playerBattleVo.b);
  await game.tap("roleBtn");
  await game.tap("fashionBtn");
  await game.tap("rightBtn");
  expect([await game.textOf("stepView"), await game.sees("rightBtn"), await game.sees("leftBtn")]).toEqual([
    "二阶",
    false,
    true,
  ]);
  await game.tap("wearBtn");
  await game.tap("cardList > 鎏金凤冕");
  await game.tap("upStarBtn");
  await game.until("GoodsAwardAvatarFrame");
  await dismissShows(game);
  // The first star brought the presentation of a new card. The second is for a card already owned,
  // so after a fair wait none may appear.
  await game.tap("upStarBtn");
  await game.advance(2000);
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);

  await game.tap("illBtn");
  expect(await body()).toBe("7404");
  await game.reload();
  expect(await body()).toBe("7404");
  await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
  await game.tap("PlayerInfoAlert > 外观");
  await game.until("FashionInfoView > 时装");
});
