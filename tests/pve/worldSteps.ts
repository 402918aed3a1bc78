import type { Game } from "@tests/driver";

/** Waits for a reward box, and then until it has closed by itself. */
export async function closeRewards(game: Game, box = "RewardBoxFrame"): Promise<void> {
  await game.until(box);
  await game.until(async () => !(await game.sees(box)));
}
