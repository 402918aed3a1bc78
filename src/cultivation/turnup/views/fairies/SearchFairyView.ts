/*
 * Lays a banner with two labels over the fairy map and lets one value, App.turnup.lastCount,
 * decide which label is seen. While searches remain, the count is shown; at zero a countdown to
 * the end of the day takes its place. The first update runs when the data is set up, and each
 * SEARCH_FAIRY event runs it again, so the view keeps no count of its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { FILL, group, type PartsOf, scroller, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { banner, bodyText, ONE_LINE, spacing, textStyles } from "@/widgets/theme";
import { maxSearches } from "../../rules/fairies";
import { SearchFairyMapView } from "./SearchFairyMapView";

const GREEN = 0x41ff28;

const searchFairyViewSkin = skin("SearchFairyView", () => {
  const countLab = bodyText(ONE_LINE);
  const timeLab = countdown("turnup093", { ...textStyles.body, ...ONE_LINE });
  const head = banner({ horizontalCenter: 0, top: spacing.md }, countLab, timeLab);
  return { root: group(FILL, scroller(FILL, new SearchFairyMapView()), head), parts: { countLab, timeLab } };
});

/** The map of the fairies, and how many searches the day has left. */
export class SearchFairyView extends BaseUI<PartsOf<typeof searchFairyViewSkin>> {
  constructor() {
    super("SearchFairyView", searchFairyViewSkin);
  }

  protected override initData(): void {
    this.addGevent(GEvent.SEARCH_FAIRY, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { countLab, timeLab } = this.parts;
    const { lastCount } = App.turnup;
    countLab.set({
      visible: lastCount > 0,
      richText: Language.getString("turnup092", GREEN, lastCount, maxSearches()),
    });
    timeLab.visible = lastCount === 0;
    // The label wants a moment on the server clock, not a duration, so the seconds left today are
    // added to the current server second. With searches left it gets undefined, so no end time
    // stays behind.
    timeLab.endSecond = lastCount === 0 ? App.clock.serverSecond + DateUtil.getEndDaySec() : undefined;
  }
}
