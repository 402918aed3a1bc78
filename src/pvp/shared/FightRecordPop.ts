/*
 * Provides the pop-up for lists of past fights. A subclass names the event that announces new data
 * and implements records(); this class draws the rows on opening and again on that event.
 */
import type { SignalName } from "@/core/events/DispatcherManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { type FightRecord, FightRecordItem } from "./FightRecordItem";

const HEIGHT = 560;

/**
 * A function, since the title differs between subclasses and has to be known when the skin is
 * built.
 */
const recordSkin = (titleKey: string) =>
  skin("FightRecordPop", () => {
    const recordList = list({ renderer: FightRecordItem, gap: spacing.xs });
    const tipView = emptyListTip();
    const frameGroup = popGroup(
      titleKey,
      group({ height: HEIGHT }, scroller(recordList).set({ left: 0, right: 0, top: 0, bottom: 0 }), tipView),
    );
    return { root: frameGroup, parts: { frameGroup, recordList, tipView } };
  });

/** The fights of the past, as a subclass tells them. */
export abstract class FightRecordPop extends BasePopFrame<PartsOf<ReturnType<typeof recordSkin>>> {
  /**
   * event is assigned only after super() returns, so initData() must not run within the base
   * constructor.
   */
  constructor(
    id: string,
    private readonly event: SignalName,
    titleKey = "crossarena15",
  ) {
    super(id, recordSkin(titleKey));
  }

  protected abstract records(): FightRecord[];

  protected override initData(): void {
    this.refreshOn([this.event], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { recordList, tipView } = this.parts;
    recordList.items = this.records();
    // Judged by the items just set, so the tip for an empty list goes as soon as a record arrives.
    tipView.visible = recordList.items.length === 0;
  }
}
