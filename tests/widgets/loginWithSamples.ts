import type { Game } from "@tests/driver/Game";

/** Enters the game and adds the gallery's sample screens to it. */
export async function loginWithSamples(game: Game, openId = "veteran"): Promise<void> {
  await game.login(openId);
  await game.evaluate(({ installSamples }) => installSamples());
}
