import type { Game } from "@tests/driver";

export const ADULT_CARD = "11010519491231002X";

export const pointsOf = (game: Game) => game.evaluate(({ App }) => App.playerVo.point);

export const openSettings = (game: Game) => game.tap("ResourcesBar > headView");

export async function openBoard(game: Game): Promise<void> {
  await openSettings(game);
  await game.tap("checkBulletinBtn");
}

/** Taps one of the top bar's grouped gift buttons. */
export async function tapGift(game: Game, type: string): Promise<void> {
  if (!(await game.sees(type))) await game.tap("group_gifts");
  await game.tap(type);
}

export async function waitOutRewardBox(game: Game): Promise<void> {
  await game.until("RewardBoxFrame");
  await game.until(async () => !(await game.sees("RewardBoxFrame")));
}
