import { TemplateManager } from "@/core/config/TemplateManager";
import { QVEvent } from "@/core/events/QVEvent";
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
  const heads = row(
    { gap: spacing.md, padding: [0, 14] },
    head("schedule_time", TIME_WIDTH),
    head("schedule_today", DAY_WIDTH),
    head("schedule_tomorrow", DAY_WIDTH),
  );
  return { root: page(bigList, heads, scroller({ flex: 1 }, timeList)), parts: { bigList, timeList } };
});

/** What opens when, today and tomorrow. */
export class ModelTimeView extends BaseUI<PartsOf<typeof modelTimeSkin>> {
  constructor() {
    super("ModelTimeView", modelTimeSkin);
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.UPDATE_HOUR24, this.updateView);
  }

  protected override initData(): void {
    this.parts.bigList.items = TemplateManager.getRows("modeltimebigtemp");
    this.updateView();
  }

  private updateView(): void {
    this.parts.timeList.items = scheduleRows(TemplateManager.getRows("modeltimetemp"), serverClock.date.getDay());
  }
}
