/*
 * Plays the opening story of a new role and checks when it counts as done. The server's newbie
 * value is the measure: it stays unset while the scenes run and is 1 once they are over, whether
 * played out or cut off by a lost link. expectPlainHero then checks that the hero is himself
 * again.
 */
import { profileOf } from "@sandbox/server/core/player/profile";
import { expect, type Game, journey } from "@tests/driver";
import { isInOpening, isOnTheRoad, skipOpening } from "./steps";

const loginAsNewcomer = (game: Game) => game.login("ann", { stories: true, handover: { newbie: 0 } });
const storedProgress = (game: Game) => game.onServer((player) => profileOf(player).newbie);

/** Nothing of the scene's borrowed glory is left, and the bars are there. */
async function expectPlainHero(game: Game): Promise<void> {
  const hero = await game.evaluate(({ App }) => {
    const { playerBattleVo: unit, playerBattleData } = App.player;
    const glory = Boolean(unit.wing || unit.apid);
    // Compares identity, not values: the unit must hold the player's own data object again, not a
    // copy or the scene's.
    return { hasOwnAttributes: unit.attr === playerBattleData, glory, told: App.story.playing };
  });
  expect(hero).toEqual({ hasOwnAttributes: true, glory: false, told: false });
  expect(await game.sees("skipOpeningBtn")).toBe(false);
  expect(await game.sees("bagBtn")).toBe(true);
}

journey("the opening plays to its end for a player who touches nothing, and only once", async ({ game }) => {
  journey.slow();
  await loginAsNewcomer(game);
  expect(await game.sees("bagBtn")).toBe(false);
  // Awaited in this order without a tap, so each beat has to follow from the one before.
  for (const beat of [
    "今夜，歌停了。",
    "FuncDialogView > 噬音魔君",
    "NpcHpView",
    "NewbieCallFrame",
    "赤翎",
    "云岫剑",
  ]) {
    await game.until(beat);
  }
  // Nothing is stored until the end, which is why a reload halfway begins the opening again.
  expect(await storedProgress(game)).toBeUndefined();
  await game.until("FuncDialogView > 小岫");
  await game.until(() => isOnTheRoad(game));
  await expectPlainHero(game);
  expect(await storedProgress(game)).toBe(1);

  await game.reload();
  // A second is too short for the scenes, so the opening was not repeated.
  await game.until(() => isOnTheRoad(game), 1000);
});

journey("a role made on the login screens skips the opening, and is past it for good", async ({ game }) => {
  await game.visit("/?openId=ann", { stories: true });
  await game.tap("enterGameBtn");
  await game.until("云岫山有一曲长歌，");
  await skipOpening(game);
  await game.advance(10_000);
  await expectPlainHero(game);

  await game.reload();
  await game.tap("startGameBtn");
  await game.until("bagBtn");
  expect(await isInOpening(game)).toBe(false);
});

journey("a reload begins the opening again, and a lost link ends it", async ({ game }) => {
  await loginAsNewcomer(game);
  await game.until("NpcHpView");
  await game.reload();
  await game.until("FuncDialogView");

  await game.dropLink();
  await game.restoreLink();
  await game.until(() => isOnTheRoad(game));
  await expectPlainHero(game);
  expect(await storedProgress(game)).toBe(1);
});
