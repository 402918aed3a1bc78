import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { TabPage } from "@/widgets/kit/Tab";
import type { BaseSkgmFightView } from "./BaseSkgmFightView";

/**
 * A page of the companions' frame, with a slot bar as its part `outFightView`. The selected slot goes along from page
 * to page. A page draws its slot in `updateView`.
 */
export abstract class BaseShikigamiPageView<P extends { outFightView: BaseSkgmFightView }>
  extends BaseUI<P>
  implements TabPage
{
  get selectedIndex(): number {
    return this.parts.outFightView.selectedIndex;
  }

  set selectedIndex(index: number) {
    this.parts.outFightView.selectedIndex = Math.max(0, index);
  }

  /** The selected slot; 0 while there is none. */
  get selectSubType(): number {
    return this.parts.outFightView.selectedTemp?.sonType ?? 0;
  }

  /** Turns to the slot that a link names. */
  preData(slot?: unknown): void {
    if (typeof slot === "number" && slot > 0) App.shikigami.pageSlot = slot;
  }

  pageShown(): void {
    const { outFightView } = this.parts;
    const carried = outFightView.indexOf(App.shikigami.pageSlot);
    this.selectedIndex = carried < 0 ? this.getDefaultIndex() : carried;
  }

  /** Hook: the slot to open with. */
  getDefaultIndex(): number {
    return 0;
  }

  /** Hook: draws the selected slot. */
  protected abstract updateView(): void;

  /** Hook: another slot has been selected. */
  protected slotChanged(): void {
    this.updateView();
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.outFightView, "change", this.__itemChangeHandler);
  }

  protected override initData(): void {
    if (this.selectSubType) this.__itemChangeHandler();
  }

  private __itemChangeHandler(): void {
    App.shikigami.pageSlot = this.selectSubType;
    if (this.initFinish) this.slotChanged();
  }
}
