/*
 * Draws one cell of the break-down grid and keeps its tick in step with the shared choice in
 * App.soul, which maps a piece's instance id to its recipe id. A tap changes that map and sends an
 * event, so that the window can count the yields again.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { tick } from "@/widgets/theme";
import { pieceCellSkin } from "./pieceCell.skin";

const checkCellSkin = pieceCellSkin("SoulBodyAnalyItem", () => tick({ right: -4, top: -4, width: 36, height: 36 }));

export interface AnalyTile {
  /** The recipe that breaks it down. */
  temp: ForgeTemp;
  /** The piece's instance id. */
  id: number;
}

/** A piece in the break-down grid. A tap chooses it, or lets it go. */
export class SoulBodyAnalyItem extends BaseItemRenderer<AnalyTile | null, PartsOf<typeof checkCellSkin>> {
  constructor() {
    super(checkCellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.toggle);
  }

  protected override dataChanged(tile: AnalyTile | null): void {
    const { item, markImg, nameTxt } = this.parts;
    // The picture is built from the recipe's material with a count of 1, not from the piece in the
    // bag; a null tile is padding and stays blank.
    const piece = tile && new GoodsInfo(tile.temp.nmat, 1);
    item.data = piece;
    nameTxt.set({ text: piece?.name ?? "", quality: piece?.quality ?? 0 });
    markImg.visible = tile !== null && App.soul.soulBodyAnalyList.has(tile.id);
  }

  private toggle(): void {
    if (!this.data) return;
    const chosen = App.soul.soulBodyAnalyList;
    // The delete both tests and removes. A first tap on piece 7 finds nothing to delete and adds
    // it; a second tap deletes it and adds nothing.
    if (!chosen.delete(this.data.id)) chosen.set(this.data.id, this.data.temp.id);
    // The tile's own data has not changed, so the cell must ask for the redraw that updates its
    // tick.
    this.redraw();
    DispatcherManager.dispatch(GEvent.SOUL_BODY_CHOOSE);
  }
}
