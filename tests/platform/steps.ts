/*
 * Shared steps for the platform journeys, which reach the board by way of the settings.
 */
import type { Game } from "@tests/driver";
import { tapGrouped } from "@tests/support/steps";

export const ADULT_CARD = "11010519491231002X";

export const pointsOf = (game: Game) => game.evaluate(({ App }) => App.playerVo.point);

export const openSettings = (game: Game) => game.tap("ResourcesBar > headView");

export async function openBoard(game: Game): Promise<void> {
  await openSettings(game);
  await game.tap("checkBulletinBtn");
}

/** Taps one of the top bar's grouped gift buttons. */
export const tapGift = (game: Game, type: string) => tapGrouped(game, "group_gifts", type);

export async function waitOutRewardBox(game: Game): Promise<void> {
  // The box must be seen first. Waiting only for its absence would succeed at once, before it had
  // appeared.
  await game.until("RewardBoxFrame");
  await game.until(async () => !(await game.sees("RewardBoxFrame")));
}
