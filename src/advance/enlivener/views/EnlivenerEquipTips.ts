/*
 * Adds a power figure and two description rows to the goods tip of an equipment piece. The item's
 * `sontype` finds the piece's row, and the piece's `p2` finds the row of its set. The figure and
 * the first row share the same attributes, while the second row joins the set's present grade with
 * its next one.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { cssColor } from "@/widgets/theme";
import { EnlivenerType } from "../protocol";

/** The tip of a piece's item, with what the piece gives and how far its set has come. */
export class EnlivenerEquipTips extends GoodsDetailsTipFrame {
  constructor() {
    super("EnlivenerEquipTips");
  }

  protected override initTipbg(template: GoodsTemp): void {
    super.initTipbg(template);
    // Uses the same attributes as the row in `describe`, so the power and the list agree. An item
    // with no piece row passes undefined on.
    this.parts.head.showPower(powerOf(attrsOfPiece(template)));
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const rows = super.describe(template);
    const piece = rowOf(EnlivenerType.piece, template.sontype ?? 0);
    const set = rowOf(EnlivenerType.set, Number(piece?.p2));
    // Without a piece, `p2` turns into NaN as the set's key. An item that lacks either row keeps
    // the plain goods description.
    if (!piece || !set) return rows;
    return [
      ...rows,
      { title: Language.getString("role3"), content: attrText(attrsOfPiece(template)) },
      { title: set.name ?? "", content: [...presentGrade(set), ...nextGrade(set)].join("\n") },
    ];
  }
}

/** What the piece gives, or will with its first star. */
function attrsOfPiece({ sontype = 0 }: GoodsTemp): MaybeAttrs {
  const { equip } = App.el;
  const piece = rowOf(EnlivenerType.piece, sontype);
  // A piece with 0 stars is shown as if it had 1, and one with 3 stars as it is.
  return piece && equip.pieceAttrs(piece, equip.starOf(sontype) || 1);
}

function presentGrade(set: UpgradeTemp): string[] {
  const { equip } = App.el;
  const grade = equip.gradeOf(set.sonType);
  // At grade 0 there is nothing to show, so the empty list adds no line to the joined text.
  return grade > 0 ? [Language.getString("el_8", grade), attrText(equip.setAttrs(set))] : [];
}

/** Grey until all the set's pieces have the stars for it. */
function nextGrade(set: UpgradeTemp): string[] {
  const { equip } = App.el;
  const grade = equip.nextGrade(set);
  // With a `maxgrade` of 5, a next grade of 6 adds no lines.
  if (grade > set.maxgrade) return [];
  const [met, needed] = equip.conforming(set);
  // With 3 of 4 pieces met, the count takes `Color.D` and the attributes are dimmed; with 4 of 4
  // it takes `Color.C` and they are shown plainly.
  const isReady = met >= needed;
  const attrs = attrText(equip.setAttrs(set, grade));
  return [
    Language.getString("el_3", grade, cssColor(isReady ? Color.C : Color.D), met, needed),
    isReady ? attrs : Language.getString("advance_dimmed", GlobalUtils.changeTxtColor(attrs, "#989898")),
  ];
}
