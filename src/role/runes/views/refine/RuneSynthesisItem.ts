/*
 * Draws one refined rune as an icon with its name beneath. The skin fixes the measures, and
 * dataChanged sets both parts from the rune, so nothing of an earlier one stays behind.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, spacing } from "@/widgets/theme";

/**
 * Shared by the column and the name, so a long name does not widen its cell.
 */
const WIDTH = 80;

const synthesisItemSkin = skin("RuneSynthesisItem", () => {
  const item = plainItem({ size: 72 });
  const nameTxt = qualityLabel({ ...ONE_LINE, size: 14, width: WIDTH });
  return { root: column({ width: WIDTH, gap: spacing.xs, align: "center" }, item, nameTxt), parts: { item, nameTxt } };
});

export class RuneSynthesisItem extends BaseItemRenderer<GoodsInfo, PartsOf<typeof synthesisItemSkin>> {
  constructor() {
    super(synthesisItemSkin);
  }

  protected override dataChanged(rune: GoodsInfo): void {
    this.parts.item.data = rune;
    this.parts.nameTxt.set({ text: rune.name, quality: rune.quality });
  }
}
