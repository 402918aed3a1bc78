import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { attrText } from "@/advance/shared/views/attrText";
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { EnlivenerType } from "../protocol";

/** The tip of a piece's item, with what the piece gives and how far its set has come. */
export class EnlivenerEquipTips extends GoodsDetailsTipFrame {
  constructor() {
    super("EnlivenerEquipTips");
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const { equip } = App.el;
    const rows = super.describe(template);
    const piece = rowOf(EnlivenerType.piece, template.sontype ?? 0);
    const set = rowOf(EnlivenerType.set, Number(piece?.p2));
    if (!piece || !set) return rows;
    const grade = equip.gradeOf(set.sonType);
    const state =
      grade >= set.maxgrade
        ? Language.getString("el_8", grade)
        : Language.getString("el_3", equip.nextGrade(set), ...equip.conforming(set));
    return [
      ...rows,
      {
        title: Language.getString("role3"),
        content: attrText(equip.pieceAttrs(piece, equip.starOf(piece.sonType) || 1)),
      },
      { title: set.name ?? "", content: `${state}\n${attrText(equip.setAttrs(set, Math.max(1, grade)))}` },
    ];
  }
}
