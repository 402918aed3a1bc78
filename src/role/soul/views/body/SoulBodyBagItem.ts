/*
 * Draws a spare piece in the bag grid and opens its tip on a tap. The test behind its mark is
 * exported, so that the bag window can sort by the same rule.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { PartsOf } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowUp } from "@/widgets/theme";
import { SoulType } from "../../protocol";
import { pieceCellSkin } from "./pieceCell.skin";

const bagCellSkin = pieceCellSkin("SoulBodyBagItem", () => arrowUp({ right: 2, bottom: 2 }));

/**
 * The piece must have strictly more power than the one worn in its own slot; equal power does not
 * count. A piece whose son type has no body row beats nothing.
 */
export function beatsWorn(piece: GoodsInfo): boolean {
  const body = rowOf(SoulType.body, piece.templateInfo?.sontype ?? 0);
  return body !== undefined && App.goods.calCap(piece) > App.goods.calCap(App.soul.wornPiece(body, piece.sonType));
}

/** A spare piece, marked while it beats the one that is worn. */
export class SoulBodyBagItem extends BaseItemRenderer<GoodsInfo | null, PartsOf<typeof bagCellSkin>> {
  constructor() {
    super(bagCellSkin);
  }

  protected override initEvent(): void {
    // Padding cells carry null, and a tap on them does nothing.
    this.onTap(this, () => this.data && TipsManager.instance.show(this.data, true));
  }

  protected override dataChanged(piece: GoodsInfo | null): void {
    const { item, markImg, nameTxt } = this.parts;
    markImg.visible = piece !== null && beatsWorn(piece);
    // Takes the dot from the arrow just set, so the two agree and the power is compared once.
    item.set({ data: piece ?? undefined, showRedPoint: markImg.visible });
    nameTxt.set({ text: piece?.name ?? "", quality: piece?.quality ?? 0 });
  }
}
