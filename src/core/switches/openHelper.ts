import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import type { ScreenId } from "../ui/screens/screenTypes";
import { isopen } from "./switchTests";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Asks the open screen to turn to a page; so do the next three, for the screens that listen for those instead. */
    TOG_CHANGE: [page: number | string, ...params: unknown[]];
    CHANGE_PAGE: [page: number | string, ...params: unknown[]];
    PAGECHANGE: [page: number | string, ...params: unknown[]];
    SELECT_TASK_VIEW: [page: number | string, ...params: unknown[]];
  }
}

/** A feature's door: what must hold, and what then opens. */
export interface ScreenEntry {
  screen: ScreenId;
  /** Tested in order; the first closed one gives its tip. */
  switches?: readonly number[];
  /** The further switch of a page, or those of its sub pages. */
  pages?: Readonly<Record<number, number | Readonly<Record<number, number>>>>;
  /** Any other precondition. It tells the player itself when it fails. */
  allows?(page: number, sub: number): boolean;
  /** What the screen hears when it is open already, `TOG_CHANGE` unless named; null if it is not asked. */
  pageEvent?: "TOG_CHANGE" | "CHANGE_PAGE" | "PAGECHANGE" | "SELECT_TASK_VIEW" | null;
  /** The open parameters, where they are not the page and the sub page. */
  params?(page: number, sub: number): readonly unknown[];
  sound?: string;
}

/** Makes an open helper, which answers whether the player was let in. */
export function openHelper(entry: ScreenEntry): (page?: number, sub?: number) => boolean {
  return (page = 0, subPage) => {
    const sub = subPage ?? 0;
    if (!switchesOf(entry, page, sub).every((switchId) => isopen(switchId))) return false;
    if (entry.allows && !entry.allows(page, sub)) return false;

    const { screen, pageEvent = GEvent.TOG_CHANGE } = entry;
    if (pageEvent && App.ui.hasUI(screen)) {
      DispatcherManager.dispatch(pageEvent, page, ...(subPage === undefined ? [] : [subPage]));
      return true;
    }
    if (entry.sound) App.sound.playEff(entry.sound);
    return App.ui.$open(screen, entry.params?.(page, sub) ?? [page, sub]);
  };
}

function switchesOf({ switches = [], pages }: ScreenEntry, page: number, sub: number): readonly number[] {
  const ofPage = pages?.[page];
  const further = typeof ofPage === "object" ? ofPage[sub] : ofPage;
  return further ? [...switches, further] : switches;
}
