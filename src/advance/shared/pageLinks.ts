import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { CardManager } from "./CardManager";

export type PageName = "grade" | "cards";

/** A round button that another feature puts on the pages of the card systems: a rank list, a suit, an offer. */
export interface PageLink {
  page: PageName | ((cards: CardManager) => PageName);
  /** A text key, and the name of a picture. */
  label: string;
  picture: string;
  /** A sheet effect that loops round the button. */
  effect?(cards: CardManager): string | undefined;
  shown(cards: CardManager): boolean;
  open(cards: CardManager): void;
  redDot?(cards: CardManager): boolean;
  /** When to ask `shown` and `redDot` again. */
  events?: readonly EventName[];
}

/** By the part name that the button gets. */
export const pageLinks = new Registry<string, PageLink>("links on card pages");

/** The buttons on a page of a system, with their names. */
export function linksOn(page: PageName, cards: CardManager): [name: string, link: PageLink][] {
  return pageLinks.entries().filter(([, { page: home }]) => (typeof home === "function" ? home(cards) : home) === page);
}

export function linkDots(page: PageName, cards: CardManager): RedDot[] {
  return linksOn(page, cards).flatMap(([, { shown, redDot, events = [] }]) =>
    redDot ? { check: () => shown(cards) && redDot(cards), events } : [],
  );
}
