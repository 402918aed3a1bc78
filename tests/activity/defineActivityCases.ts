import type { Game } from "@tests/driver";

export interface ActivityCase {
  /** By default the tab in the frame of the activity's entry group. */
  open?(game: Game): Promise<unknown>;
  /** Makes a tier claimable, where neither payments nor time online do. */
  earn?(game: Game): Promise<unknown>;
  /** Takes a reward of the open page; by default its first claim button. Null where there is none to take. */
  claim?: ((game: Game) => Promise<unknown>) | null;
}

/** The default export of a `tests/**\/*.activities.ts`, by activity type: how the fortnight's journey meets them. */
export const defineActivityCases = (cases: Readonly<Record<number, ActivityCase>>) => cases;

/** Claims where that asks for a number first. */
export async function countThen(game: Game): Promise<void> {
  await game.tap("claimBtn[0]");
  await game.tap("frameGroup > buyBtn");
}
