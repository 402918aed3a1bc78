import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, TileLayout } from "@/engine";
import { clamp } from "@/engine/math";
import { spacing } from "../theme";
import { basePreivewPopSkin, PREVIEW_COLUMNS, type PreviewParts, previewSkin } from "./PreviewFrame.skin";

/** The goods that something can give, in a window that fits them. More than four rows scroll. */
export class PreviewFrame extends BasePopFrame<PartsOf<ReturnType<typeof previewSkin>>> {
  constructor(id = "PreviewFrame", titleKey = "22", noteKey?: string) {
    super(id, previewSkin(id, titleKey, noteKey));
  }

  override preData(goods: readonly GoodsAmount[]): void {
    showGoods(this.parts, goods);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.sureBtn, this.__closeBtnHandler);
  }
}

/** The same for a key of the preview table, without the button. */
export class BasePreivewPop extends BasePopFrame<PreviewParts> {
  constructor() {
    super("BasePreivewPop", basePreivewPopSkin);
  }

  override preData(previewKey: string | number, title?: string): void {
    if (title) this.title = title;
    showGoods(this.parts, previewGoods(previewKey));
  }
}

export function showGoods({ itemGroup }: PreviewParts, goods: readonly GoodsAmount[]): void {
  const columns = clamp(goods.length, 1, PREVIEW_COLUMNS);
  itemGroup.layout = new TileLayout({ columns, gap: spacing.sm, justify: "center" });
  itemGroup.items = goods.map(GoodsInfo.of);
}
