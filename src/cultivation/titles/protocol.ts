import { push, request } from "@/core/net/messages";

/** Where the player stands with a title. */
export interface TitleState {
  /** The progress towards its target. */
  value?: number;
  isact?: boolean;
  /** The server second at which it ends, for one that does not last. */
  date?: number;
  grade?: number;
  // What the server may change of the row itself.
  p4?: number;
  p5?: string;
  ishide?: number;
}

/** The titles that have changed, by their ids, and the power of all. */
export interface TitlesPayload {
  cap?: number;
  [titleId: number]: TitleState;
}

export const AppellPush = { titles: push<TitlesPayload>(79) };

export const TitleOp = { Wear: 1, Activate: 2 } as const;

export const AppellRequest = {
  act: request<[op: number, titleId: number]>(78),
  activate: request<[_: null, op: typeof TitleOp.Activate, titleId: number]>(1161),
};

/** The kind of chat line in which a player shows a title. */
export const TITLE_SHOW_KIND = 25;

/** The pages of the titles, in their order. */
export const TitleType = { Deeds: 1, Patrons: 2, Treasures: 3 } as const;

export const TITLE_JUMP = 3218;
/** The condition on the grade of a title, which is named by its id. */
export const TITLE_GRADE_CONDITION = 31231;
/** The master type of the rows that say what a title asks for. */
export const TITLE_CONDITIONS = 31230;
