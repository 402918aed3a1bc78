import type { Game } from "@tests/driver";

/** Two taps within one frame, of which only one may count. */
export async function doubleTap(game: Game, target: string): Promise<void> {
  await game.evaluate(({ find }, name) => {
    const button = find(name);
    button.dispatchTap();
    button.dispatchTap();
  }, target);
}
