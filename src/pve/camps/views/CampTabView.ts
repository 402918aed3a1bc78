import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";

/** A page of the campaign frame whose sub tabs give the frame its title. */
export abstract class CampTabView extends SubTabView {
  /** @param titles A `CampConstType` for each sub tab, by its key. */
  constructor(
    id: string,
    tabs: readonly Tab[],
    private readonly titles: readonly number[],
  ) {
    super(id, tabs);
    this.on("change", this.tellTitle, this);
  }

  get titleType(): number | undefined {
    return this.titles[Number(this.pager.current?.key ?? 0)];
  }

  pageShown(): void {
    this.tellTitle();
  }

  private tellTitle(): void {
    if (this.titleType) DispatcherManager.dispatch(GEvent.TITLE_CHANGE, this.titleType);
  }
}
