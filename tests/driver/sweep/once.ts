import type { Game } from "../Game";

/** A screen's `prepare` that need not be done again for a further visit, or for another screen of the list. */
export function once(prepare: (game: Game) => Promise<unknown>): (game: Game) => Promise<unknown> {
  const prepared = new WeakSet<Game>();
  return async (game) => {
    if (prepared.has(game)) return;
    prepared.add(game);
    await prepare(game);
  };
}
