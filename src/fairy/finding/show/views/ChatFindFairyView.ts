/*
 * Builds the profile page that lists the fairies another player owns. The page receives the shown
 * profile through `preData`, which matches that player's stars against the local fairy table and
 * gives the result to a tile list. The list draws each item with a card that borrows the look of
 * the fairy search card but shows no dot and ignores touches.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, type PartsOf, scroller, skin, tileList } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { spacing } from "@/widgets/theme";
import { fairyRows } from "../../rules/fairies";
import { cardSkin, FindFairyCardItem } from "../../search/views/FindFairyCardItem";

const COLUMNS = 3;
/** So many fit side by side into the profile. */
const CARD = { width: 138, height: 184 } as const;

const cardItemSkin = cardSkin("ChatFindFairyCardItem", CARD);

/** The card of another player's fairy, which leads nowhere. */
class ChatFindFairyCardItem extends FindFairyCardItem {
  constructor() {
    super(cardItemSkin);
  }

  protected override hasDot(): boolean {
    return false;
  }

  /**
   * Empty on purpose: it replaces the inherited handler, so a touch on the card does nothing.
   */
  protected override __touchHandler(): void {}
}

const viewSkin = skin("ChatFindFairyView", () => {
  const cardList = tileList({ renderer: ChatFindFairyCardItem, columns: COLUMNS, gap: spacing.sm, justify: "center" });
  return { root: column(FILL, scroller({ flex: 1 }, cardList)), parts: { cardList } };
});

/** The fairies that another player has gained. */
export class ChatFindFairyView extends BaseUI<PartsOf<typeof viewSkin>> implements ProfilePage {
  constructor() {
    super("ChatFindFairyView", viewSkin);
  }

  /**
   * A profile without `respect_fairy` counts as having no stars and leaves the list empty. The
   * table's rows set the order and the record only supplies stars: with stars { 3: 2, 5: 0 },
   * fairy 3 becomes one card with 2 stars, while fairy 5 and those missing from the record are
   * dropped.
   */
  preData({ info: { basicInfo } }: ShownProfile): void {
    const stars = basicInfo.respect_fairy ?? {};
    this.parts.cardList.items = fairyRows().flatMap(({ sonType: fairy }) => {
      const star = stars[fairy] ?? 0;
      return star > 0 ? { fairy, star } : [];
    });
  }
}
