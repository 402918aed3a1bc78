import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { page, spacing } from "@/widgets/theme";
import { CollegePage, disciplinesAt } from "../rules";
import { FamilyCollegeCard } from "./FamilyCollegeCard";
import { FamilyCollegeFiveElement } from "./FamilyCollegeFiveElement";
import { FamilyCollegeStar } from "./FamilyCollegeStar";
import { FamilyCollegeUpgrade } from "./FamilyCollegeUpgrade";

const collegeSkin = skin("FamilyCollegeView", () => {
  const cards = list({ renderer: FamilyCollegeCard, horizontal: true, requireSelection: true, gap: spacing.md });
  const pages = new SubTabView("FamilyCollegePages", [
    { key: CollegePage.Upgrade, label: "family_college_upgrade", page: () => new FamilyCollegeUpgrade(cards) },
    { key: CollegePage.Elements, label: "family_college_elements", page: () => new FamilyCollegeFiveElement(cards) },
    { key: CollegePage.Stars, label: "family_college_stars", page: () => new FamilyCollegeStar(cards) },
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
    this.parts.cards.set({ items: disciplinesAt(App.family.collegeInfo, tab), selectedIndex: 0 });
  }
}
