import { anyDot, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import type { CardManager } from "./CardManager";
import { linkDots } from "./pageLinks";

/** The dots of a system's pages, with the buttons that other features have put there. */
export const gradePageDot = (cards: CardManager): RedDot =>
  anyDot({ check: () => cards.dots.track(), events: cards.events }, () => linkDots("grade", cards));

export const cardPageDot = (cards: CardManager): RedDot =>
  anyDot({ check: () => cards.dots.cards(), events: cards.events }, () => linkDots("cards", cards));

/** The dot of every way to a system's screen, where other features may also have tabs. */
export function systemDot(cards: CardManager): RedDot {
  const { dots, events, system } = cards;
  const fetters = { check: () => dots.fetters(), events };
  return dotWhile(() => dots.isOpen, hubRedDot(system.screen, gradePageDot(cards), cardPageDot(cards), fetters));
}
