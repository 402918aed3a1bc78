/*
 * Adapts the goods tip to refining materials by overriding three steps of its base: the head, the
 * description rows and the attribute group.
 */
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";

/** The tip of a refining material: what it yields, and where it is found. */
export class RefiningGoodsTips extends GoodsDetailsTipFrame {
  constructor() {
    super("RefiningGoodsTips");
  }

  protected override initTipbg({ needgrade }: GoodsTemp): void {
    // A needgrade of 0 or none is shown as 1.
    this.parts.head.set({ goodsInfo: this.goodsData, kind: Language.getString("413", needgrade || 1) });
  }

  protected override describe({ desc, p9, outsrc }: GoodsTemp): DescriptionRow[] {
    const rows: DescriptionRow[] = [{ title: Language.getString("416"), content: desc, reward: p9 }];
    // Without outsrc the tip has its first row only.
    if (outsrc) rows.push({ title: Language.getString("417"), content: Language.getString("output03", outsrc) });
    return rows;
  }

  protected override updateAttrGroup(template: GoodsTemp): void {
    super.updateAttrGroup(template);
    // Set after the base has run, so that nothing it does to this group's visibility can win.
    this.parts.jumpGroup.visible = false;
  }
}
