/*
 * Draws one cell of the resolve grid and lets a tap choose its rune. The choice is held twice, and
 * toggle changes both together: the state in the cell's own data, which the redraw shows, and the
 * ids in App.rune.resolveArr, which the rest of the page reads.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { runeCellSkin } from "../runeCells";

export interface ResolveCell {
  info: GoodsInfo | null;
  /** Inlaid, and so not to be resolved. */
  has: boolean;
  /** Chosen. */
  state: boolean;
}

/** A tap puts its rune among those to resolve, or takes it out again. */
export class RuneResolveItem extends BaseItemRenderer<ResolveCell, PartsOf<typeof runeCellSkin>> {
  constructor() {
    super(runeCellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.toggle);
  }

  protected override dataChanged({ info, has, state }: ResolveCell): void {
    const { item, inlaidMark, chosenMark } = this.parts;
    item.set({ rune: info, gray: state });
    inlaidMark.visible = has;
    chosenMark.visible = state;
  }

  private toggle(): void {
    const cell = this.data;
    // Cells that merely fill up the grid have no rune and ignore taps.
    if (!cell?.info) return;
    if (cell.has) {
      showTip("rune078");
      return;
    }
    const { id } = cell.info;
    // The id is taken out in either case, so it cannot be listed twice: with [4, 7], a tap on 7
    // leaves [4], and another gives [4, 7].
    const others = App.rune.resolveArr.filter((chosen) => chosen !== id);
    cell.state = !cell.state;
    App.rune.resolveArr = cell.state ? [...others, id] : others;
    this.redraw();
  }
}
