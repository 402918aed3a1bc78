import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { Game } from "../Game";
import type { Target } from "../Target";

/** Something to tap, or anything else that a player does. */
export type Step = Target | ((game: Game) => Promise<unknown>);

/** One thing to look at. With neither `frame` nor `open`, it is whatever shows already. */
export interface Screen {
  /** A screen id, opened and closed through the UI manager. One that needs parameters also has an `open`. */
  frame?: ScreenId;
  /** What has to happen first, and is no part of the opening that `npm run bench -- screens` times. */
  prepare?(game: Game): Promise<unknown>;
  open?: Step;
  /** By default a frame is closed by its id and anything else by its "closeBtn". Tabs are not closed. */
  close?: Step;
  /** Opened and closed one after another, before the tabs. */
  popups?: Readonly<Record<string, Step | Screen>>;
  tabs?: Readonly<Record<string, Step | Screen>>;
  /** What else is wrong with it while it shows, if anything. */
  faults?(game: Game): Promise<readonly string[]>;
  /** Why a red dot of its tab and one on its page may rightly disagree. */
  dotsDisagree?: string;
  /** Parts whose labels may overlap or leave the screen, such as a marquee. */
  floating?: readonly Target[];
  /** Parts that have unfolded over the controls behind them. */
  panels?: readonly Target[];
}

export interface ScreenList {
  /**
   * Brings the player to where the screens can be opened. By default the veteran logs in, once for all such lists of a
   * folder.
   */
  start?(game: Game): Promise<unknown>;
  screens: Readonly<Record<string, Step | Screen>>;
}

/** The default export of a `tests/**\/*.screens.ts`: what the sweep checks and `npm run shots` pictures. */
export function defineScreens(list: ScreenList): ScreenList {
  return list;
}
