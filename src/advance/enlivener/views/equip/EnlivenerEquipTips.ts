/*
 * Adds two rows to the goods tip of an equipment piece: what the piece gives, and the state and
 * gain of its set. The piece is found by the item's `sontype`, and its `p2` leads to the set.
 * Stars and grades are read from `App.el.equip` when the tip is described.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { attrText } from "@/advance/shared/views/attrText";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { EnlivenerType } from "../../protocol";

/** The tip of a piece's item, with what the piece gives and how far its set has come. */
export class EnlivenerEquipTips extends GoodsDetailsTipFrame {
  constructor() {
    super("EnlivenerEquipTips");
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const { equip } = App.el;
    const piece = rowOf(EnlivenerType.piece, template.sontype ?? 0);
    const set = rowOf(EnlivenerType.set, Number(piece?.p2));
    const rows = super.describe(template);
    // The base rows come back unchanged for an item that has no piece or whose piece has no set.
    if (!piece || !set) return rows;
    // A piece without a star is described with its first: 0 becomes 1, while 3 stays 3.
    const star = Math.max(1, equip.getEquipStarGrade(piece.sonType));
    const grade = equip.getEquipSkillGrade(set.sonType);
    const progress = equip.getConformEquipLvVec(set.sonType, grade + 1);
    const state =
      grade >= set.maxgrade ? Language.getString("el_8", grade) : Language.getString("el_3", grade + 1, ...progress);
    // A set at grade 0 shows the gain of grade 1, so the row is never that of a grade that gives
    // nothing yet.
    const gain = attrText(sumAttrs(equip.setAttrs(set, Math.max(1, grade))));
    return [
      ...rows,
      { title: Language.getString("role3"), content: attrText(equip.pieceAttrs(piece, star)) },
      { title: set.name ?? "", content: `${state}\n${gain}` },
    ];
  }
}
