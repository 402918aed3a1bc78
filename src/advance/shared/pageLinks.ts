import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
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
