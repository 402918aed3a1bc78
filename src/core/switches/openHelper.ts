import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import type { ScreenId } from "../ui/screens/screenTypes";
import { isopen } from "./switchTests";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Asks the open screen to turn to a page; so do the next two, for the screens that listen for those instead. */
    TOG_CHANGE: [page: number | string, ...params: unknown[]];
    CHANGE_PAGE: [page: number | string, ...params: unknown[]];
    PAGECHANGE: [page: number | string, ...params: unknown[]];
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
  pageEvent?: "TOG_CHANGE" | "CHANGE_PAGE" | "PAGECHANGE" | null;
  /** The open parameters, where they are not the page and the sub page. */
  params?(page: number, sub: number): readonly unknown[];
  sound?: string;
}

interface OpenRequest {
  page?: number;
  sub?: number;
  /** The caller is on the main screen, which is where closing leads. */
  main?: boolean;
  /** The calling screen, which closing leads back to. */
  from?: ScreenId | "";
}

/** Answers whether the player was let in. */
export function openScreen(entry: ScreenEntry, { page = 0, sub = 0, main, from }: OpenRequest = {}): boolean {
  if (!switchesOf(entry, page, sub).every((switchId) => isopen(switchId))) return false;
  if (entry.allows && !entry.allows(page, sub)) return false;

  const { screen, pageEvent = GEvent.TOG_CHANGE } = entry;
  if (pageEvent && !from && App.ui.hasUI(screen)) {
    DispatcherManager.dispatch(pageEvent, page);
    return true;
  }
  if (entry.sound) App.sound.playEff(entry.sound);
  if (main) App.ui.clearObiter(screen);
  const opened = App.ui.$open(screen, entry.params?.(page, sub) ?? [page, sub]);
  if (opened && from) App.ui.returnTo(screen, from);
  return opened;
}

type HelperArgument = OpenRequest[keyof OpenRequest];

/**
 * Makes an open helper. Its numbers are the page and the sub page, a text is `from` and a flag is `main`, so it can be
 * declared as `(page, sub, main)`, `(page, main)`, `(from)` or `(main)`. For other shapes, call `openScreen`.
 */
export function openHelper(entry: ScreenEntry): (...args: HelperArgument[]) => boolean {
  return (...args) => {
    const [page, sub] = args.filter((arg) => typeof arg === "number" || arg === undefined);
    const from = args.find((arg) => typeof arg === "string");
    return openScreen(entry, { page, sub, from, main: args.includes(true) });
  };
}

function switchesOf({ switches = [], pages }: ScreenEntry, page: number, sub: number): readonly number[] {
  const ofPage = pages?.[page];
  const further = typeof ofPage === "object" ? ofPage[sub] : ofPage;
  return further ? [...switches, further] : switches;
}
