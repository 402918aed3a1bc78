/*
 * Shows the disciplines of one school as a row of cards above three pages that teach the selected
 * one. The card list is the shared state: it is handed to each page, and the tabs' red dots read
 * its selected item. A change of card is sent out as FAMILY_COLLEGE_SEL, one of the events that
 * those red dots are tied to.
 */
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { page, spacing } from "@/widgets/theme";
import { COLLEGE_EVENTS, canGrowOn, collegeChecks } from "../redPoints";
import { CollegePage, disciplinesAt } from "../rules";
import { FamilyCollegeCard } from "./FamilyCollegeCard";
import { FamilyCollegeFiveElement } from "./FamilyCollegeFiveElement";
import { FamilyCollegeStar } from "./FamilyCollegeStar";
import { FamilyCollegeUpgrade } from "./FamilyCollegeUpgrade";

const collegeSkin = skin("FamilyCollegeView", () => {
  const cards = list({ renderer: FamilyCollegeCard, horizontal: true, requireSelection: true, gap: spacing.md });
  // Declared inside the skin because the red-dot check needs the list built just above.
  const tabOf = (key: CollegePage, label: string, page: Tab["page"]): Tab => ({
    key,
    label,
    page,
    redDot: {
      // The selection is read at each check, and there is none until the constructor below has
      // filled the list; until then the dot stays off.
      check: () => cards.selectedItem !== undefined && canGrowOn(key, cards.selectedItem),
      events: [GEvent.FAMILY_COLLEGE_SEL, ...COLLEGE_EVENTS],
    },
  });
  // The pages are given as functions, so each is built only when its function is called, and all
  // three then work on the same list.
  const pages = new SubTabView("FamilyCollegePages", [
    tabOf(CollegePage.Upgrade, "family_college_upgrade", () => new FamilyCollegeUpgrade(cards)),
    tabOf(CollegePage.Elements, "family_college_elements", () => new FamilyCollegeFiveElement(cards)),
    tabOf(CollegePage.Stars, "family_college_stars", () => new FamilyCollegeStar(cards)),
  ]).set({ flex: 1, alignSelf: "stretch" });
  return {
    root: page({ gap: spacing.sm }, scroller({ height: CARD_CELL.height }, cards), pages),
    parts: { cards, pages },
  };
});

/** The disciplines of a school, and what the selected one teaches. */
export class FamilyCollegeView extends BaseUI<PartsOf<typeof collegeSkin>> {
  constructor(tab: number) {
    super("FamilyCollegeView", collegeSkin);
    // Taken once at construction, for this tab's school only.
    const disciplines = disciplinesAt(App.family.collegeInfo, tab);
    // Opens on the first discipline that can be upgraded or advanced. If the third is the first
    // such, this is 2; if none is, findIndex gives -1, which is raised to 0 for the first card.
    const ready = Math.max(0, disciplines.findIndex(collegeChecks.checkFamilyCollegeVoUpgradeOrAdvance));
    // The items and the index are set before scrolling, which needs both the cards and the place
    // to go to.
    this.parts.cards.set({ items: disciplines, selectedIndex: ready }).scrollToIndex(ready);
    this.parts.cards.on("change", () => DispatcherManager.dispatch(GEvent.FAMILY_COLLEGE_SEL));
  }
}
