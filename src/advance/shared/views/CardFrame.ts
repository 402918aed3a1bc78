import type { RedDot } from "@/core/redpoint/RedDot";
import type { Tab, TabPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import type { CardManager } from "../CardManager";
import { CardPage } from "../CardPage";
import { cardPageDot, gradePageDot } from "../systemDots";
import { BaseTrumpView } from "./cards/BaseTrumpView";
import { BaseFetterView } from "./fetters/BaseFetterView";
import { BaseAdvancedView } from "./grade/BaseAdvancedView";

/** A system's own pages, in place of the shared ones; null leaves a tab out. */
export type CardPages = Partial<Record<"grade" | "cards" | "fetters", (() => TabPage) | null>>;

function tabsOf(cards: CardManager, pages: CardPages): Tab[] {
  const { system, dots, events } = cards;
  const {
    grade = system.types.grade ? () => new BaseAdvancedView(cards) : null,
    cards: cardPage = () => new BaseTrumpView(cards),
    fetters = system.types.fetter ? () => new BaseFetterView(cards) : null,
  } = pages;
  const tab = (key: number, label: string, page: (() => TabPage) | null, redDot: RedDot): Tab[] =>
    page ? [{ key, label, title: system.texts.name, page, redDot }] : [];

  return [
    ...tab(CardPage.Grade, "advance_tab_grade", grade, gradePageDot(cards)),
    ...tab(CardPage.Cards, system.texts.cards ?? "advance_tab_cards", cardPage, cardPageDot(cards)),
    ...tab(CardPage.Fetters, "advance_tab_fetters", fetters, { check: () => dots.fetters(), events }),
  ];
}

/** The full screen of a card system, with a tab for each of grade track, cards and fetters that it has. */
export class CardFrame extends TabFrame {
  constructor(id: string, cards: CardManager, pages: CardPages = {}) {
    super(id, tabsOf(cards, pages));
  }
}
