import { BaseShikigamiPageView } from "./BaseShikigamiPageView";
import type { BaseSkgmFightView } from "./BaseSkgmFightView";

/** A page that opens with a slot for which it has something to do, unless a link has named one. */
export abstract class SeekingPageView<P extends { outFightView: BaseSkgmFightView }> extends BaseShikigamiPageView<P> {
  private isLinked = false;

  override preData(slot?: unknown): void {
    super.preData(slot);
    this.isLinked = typeof slot === "number" && slot > 0;
  }

  override pageShown(): void {
    super.pageShown();
    if (!this.isLinked) this.__autoSelectHandler();
    this.isLinked = false;
  }

  protected abstract hasRedPoint(slot: number): boolean;

  private __autoSelectHandler(): void {
    if (this.hasRedPoint(this.selectSubType)) return;
    const { listData } = this.parts.outFightView;
    const index = listData.findIndex(({ temp }) => this.hasRedPoint(temp.sonType));
    if (index >= 0) this.selectedIndex = index;
  }
}
