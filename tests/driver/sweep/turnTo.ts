import type { Game } from "../Game";

/** Turns to a page whose tab may lie beyond the edge of its row. */
export const turnTo = (key: number) => (game: Game) =>
  game.evaluate(({ DispatcherManager }, key) => DispatcherManager.dispatch("TOG_CHANGE", key), key);
