import type { EventName } from "@/core/events/DispatcherManager";
import { Slot } from "@/core/features/Slot";
import type { ChatVO } from "./ChatVO";

/** A red bag as a line of the chat shows it. */
export interface RedBagCard {
  /** The player gave it. */
  isOwn: boolean;
  /** The player has had a share of it. */
  isOpen: boolean;
  /** Markup. */
  text: string;
}

/** What the chat needs of the red bags. While nothing fills it, their lines are left blank. */
export interface RedBagCards {
  /** After these, a card may look different. */
  events: readonly EventName[];
  /** Nothing for a bag that is gone. */
  cardOf(line: ChatVO): RedBagCard | undefined;
  open(line: ChatVO): void;
  /** Whether a share of some bag waits for the player. */
  canGrab(): boolean;
  /** Opens the screen in which red bags are given. */
  openScreen(): void;
}

export const redBagCardsSlot = new Slot<RedBagCards>("red bags among chat lines");
