import type { Game } from "@tests/driver";

export interface DrawCase {
  name: string;
  /** Its luck type, whose row holds its prices and guarantees. */
  type: number;
  /** The server's day on which it is held, if not the first. */
  day?: number;
  open(game: Game): Promise<unknown>;
  /** What it draws by, if not the family's request. */
  request?: number;
  /** What opens the list of its prizes; "helpBtn" by default. */
  preview?: string;
  /** The rows of that list; those that state the odds by default. */
  prizeRow?: string;
  /** The label that counts the draws to the guaranteed prize; "pityTxt" by default, null for a draw without one. */
  pity?: string | null;
  /** The buttons of one draw and of ten, where they are not `oneBtn` and `tenBtn`. */
  one?: string;
  ten?: string;
}

/** The default export of a `tests/**\/*.draws.ts`: the draws that the journey over all of them plays. */
export const defineDrawCases = (...cases: readonly DrawCase[]) => cases;
