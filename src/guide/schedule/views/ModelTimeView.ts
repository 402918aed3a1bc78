/*
 * Draws a timetable page: a tile list of big entries on top, then a row of headings over a
 * scrolling list of modes. The big entries are set once, in initData, while updateView works out
 * the rows of the list, first from initData and then on each event that initEvent registers.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { QVEvent } from "@/core/events/QVEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { serverClock } from "@/core/time/ServerClock";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { heading, ONE_LINE, page, spacing } from "@/widgets/theme";
import { scheduleRows } from "../schedule";
import { BIG_COLUMNS, ModelTimeBigItem } from "./ModelTimeBigItem";
import { ModelTimeItem } from "./ModelTimeItem";
import { DAY_WIDTH, TIME_WIDTH } from "./ModelTimeItem.skin";

const modelTimeSkin = skin("ModelTimeView", () => {
  const bigList = tileList({ renderer: ModelTimeBigItem, columns: BIG_COLUMNS, gap: spacing.sm, justify: "center" });
  const timeList = list({ renderer: ModelTimeItem, gap: spacing.sm });
  const head = (key: string, width: number) => heading(key, { ...ONE_LINE, width });
  // The widths are those of the item skin's own columns, so a heading stays over its column only
  // while both use the same constants.
  const heads = row(
    { gap: spacing.md, padding: [0, 14] },
    head("schedule_time", TIME_WIDTH),
    head("schedule_today", DAY_WIDTH),
    head("schedule_tomorrow", DAY_WIDTH),
  );
  return { root: page(bigList, heads, scroller({ flex: 1 }, timeList)), parts: { bigList, timeList } };
});

/** What opens when, today and tomorrow, of the modes that the player has reached. */
export class ModelTimeView extends BaseUI<PartsOf<typeof modelTimeSkin>> {
  constructor() {
    super("ModelTimeView", modelTimeSkin);
  }

  protected override initEvent(): void {
    // Both inputs of updateView can change while the page is open: which modes are reached, and
    // the server's weekday.
    this.refreshOn([QVEvent.UPDATE_HOUR24, ...GATE_EVENTS], this.updateView);
  }

  protected override initData(): void {
    this.parts.bigList.items = TemplateManager.getRows("modeltimebigtemp");
    this.updateView();
  }

  private updateView(): void {
    // The table is filtered anew each time, so a mode whose jumpId has opened joins the list at
    // the next refresh.
    const reached = TemplateManager.getRows("modeltimetemp").filter(({ jumpId }) => TaskHelp.isOpen(jumpId));
    this.parts.timeList.items = scheduleRows(reached, serverClock.date.getDay());
  }
}
