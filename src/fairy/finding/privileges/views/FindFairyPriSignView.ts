/*
 * Shows the sign-in track as a grid of days under a row of the VIP days. Both lists are filled
 * once, in initData, and each FIND_FAIRY event then runs updateView for the day count. The grid
 * scrolls only when that count is lower than the one last shown; since the stored count starts at
 * infinity, the first update scrolls as well.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { bodyText, glassPanel, hint, page, spacing } from "@/widgets/theme";
import { dayReward, trackLength, vipDays, vipRankNeeded } from "../../rules/signIn";
import { FindFairyPriItem } from "./FindFairyPriItem";
import { FindFairyPriSignItem } from "./FindFairyPriSignItem";

const COLUMNS = 4;

const signSkin = skin("FindFairyPriSignView", () => {
  const daysLab = bodyText({ textAlign: "center" });
  const vipLab = hint({ textAlign: "center" });
  const vipList = list({ renderer: FindFairyPriItem, horizontal: true, gap: spacing.md, justify: "center" });
  const dayList = tileList({
    renderer: FindFairyPriSignItem,
    columns: COLUMNS,
    gap: spacing.md,
    padding: [spacing.sm, 0],
    justify: "center",
  });
  return {
    root: page(
      { gap: spacing.md },
      glassPanel({ gap: spacing.sm }, vipLab, vipList),
      daysLab,
      column({ flex: 1 }, scroller({ flex: 1 }, dayList)),
    ),
    parts: { daysLab, vipLab, vipList, dayList },
  };
});

/** The days of signing in, and the rewards among them that are for nobles. */
export class FindFairyPriSignView extends BaseUI<PartsOf<typeof signSkin>> {
  /** As last shown. */
  private signed = Number.POSITIVE_INFINITY;

  constructor() {
    super("FindFairyPriSignView", signSkin);
  }

  protected override initData(): void {
    const { vipLab, vipList, dayList } = this.parts;
    vipLab.text = Language.getString("ff_sign_noble", vipRankNeeded());
    // The spread makes a new array, so the list does not hold the very object that vipDays
    // returns.
    vipList.items = [...vipDays()];
    // Days count from 1 and indexes from 0, so index 0 becomes day 1 and index 6 becomes day 7.
    dayList.items = Array.from({ length: trackLength() }, (_, index) => ({
      day: index + 1,
      reward: dayReward(index + 1),
    }));
    this.refreshOn([GEvent.FIND_FAIRY], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { daysLab, dayList } = this.parts;
    // The count of signed days is also the index of the next day: after 5 days, index 5 holds day
    // 6. On a track of 30 with all 30 signed, the scroll target is held at 29, the last index.
    const signed = App.ff.getSignDay();
    // The next day must not wait beyond the edge, be it the first of a new track.
    if (signed < this.signed) dayList.scrollToIndex(Math.min(signed, trackLength() - 1));
    // Stored after the comparison above. A rise from 5 to 6 leaves the player's scroll position
    // alone, while a fall from 30 to 0 goes back to the top.
    this.signed = signed;
    daysLab.richText = Language.getString("ff_sign_days", signed);
  }
}
