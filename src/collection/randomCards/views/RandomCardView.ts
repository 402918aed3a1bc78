/*
 * Splits the cards into two sub-tabs, one for the slots and one for combining, each with its own
 * red dot check that runs on the card events and needs nothing from the page.
 */
import { SubTabView } from "@/widgets/kit/SubTabView";
import { RANDOM_CARD_EVENTS } from "../RandomCardManager";
import { randomCardChecks } from "../redPoints";
import { RandomCardCombineView } from "./RandomCardCombineView";
import { RandomCardSlotsView } from "./RandomCardSlotsView";

/** The random cards: placed in the slots of their types, or combined. */
export class RandomCardView extends SubTabView {
  constructor() {
    super("RandomCardView", [
      {
        key: 0,
        label: "rc_1",
        page: () => new RandomCardSlotsView(),
        redDot: { check: randomCardChecks.checkRandComFightTogRed, events: RANDOM_CARD_EVENTS },
      },
      {
        key: 1,
        label: "store012",
        page: () => new RandomCardCombineView(),
        redDot: { check: randomCardChecks.checkRandComTogRed, events: RANDOM_CARD_EVENTS },
      },
    ]);
  }
}
