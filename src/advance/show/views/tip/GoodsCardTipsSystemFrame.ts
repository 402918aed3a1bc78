import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { CornerArt } from "@/items/tips/blocks/TipHead";
import { MarkCorner } from "@/widgets/items/typeMarks";
import { BaseNameGroup } from "@/widgets/names/nameGroups";
import { GoodsCardTipsFrame } from "./GoodsCardTipsFrame";

const CORNERS: Record<number, CornerArt> = {
  9: ["equip_icon9_png"],
  10: ["equip_icon10_png", "equip_icon10_r_png"],
  11: ["equip_icon11_png", "equip_icon11_r_png"],
};

/** The card tip behind a link in the chat or a bulletin. The card is somebody else's, so it names no count. */
export class GoodsCardTipsSystemFrame extends GoodsCardTipsFrame {
  /** On the corner of the icon. */
  private readonly badge = this.parts.head.addChild(new BaseNameGroup().set({ includeInLayout: false }));

  constructor() {
    super("GoodsCardTipsSystemFrame");
  }

  /** It names the look and not the card, so the icon does without the card's mark, and no lights run round it. */
  protected override decorateHead({ name = "", qua = 0 }: GoodsTemp): void {
    const { head } = this.parts;
    head.title = name.replace(Language.getString("chat139"), "");
    head.parts.item.clearTypeIconByDir(MarkCorner.BottomLeft);
    head.showCorners(CORNERS[qua]);
    this.badge.parts.titleImg.visible = false;
    this.badge.setQuality(qua);
  }

  protected override updateGoodsCount(): void {
    this.parts.head.count = "";
  }
}
