import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { subTabSkin } from "../theme";
import { subTabViewSkin } from "./SubTabView.skin";
import type { Tab, TabKey } from "./Tab";
import { TabPager } from "./TabPager";

/** A page, or the body of a pop-up, with a table of small tabs along its top. It emits `change` for each selection. */
export class SubTabView extends BaseUI<PartsOf<typeof subTabViewSkin>> {
  readonly pager: TabPager;

  private openParams: [key: TabKey | undefined, ...params: unknown[]] = [undefined];

  /** @param tabs A function for tabs that come and go; call `pager.refresh()` when they may have. */
  constructor(id: string, tabs: readonly Tab[] | (() => readonly Tab[])) {
    super(id, subTabViewSkin);
    const { subTabRow: row, pages } = this.parts;
    const tabChanged = () => this.emit("change");
    this.pager = new TabPager({
      row,
      pages,
      buttonSkin: subTabSkin,
      tabs: typeof tabs === "function" ? tabs : () => tabs,
      tabChanged,
    });
  }

  preData(key?: TabKey, ...params: unknown[]): void {
    this.openParams = [key, ...params];
    if (this.initFinish) this.pager.select(...this.openParams);
  }

  protected override init(): void {
    super.init();
    if (!this.disposed) this.pager.select(...this.openParams);
  }
}
