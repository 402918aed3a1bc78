/*
 * Extends the common goods tip by what the item does for the royal soul. The item's sontype leads
 * to the row of its part, and p2 of that row to the skill which the part serves. The attributes of
 * the part feed both the power in the head and a row of the description. Each override lets the
 * base do its work first and then adds to it.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { SkgmType } from "../../model/protocol";
import { royalSkillText } from "../royalSkillText";

/** The tip of the item that feeds a part of the royal soul. */
export class SkgmRoyalGoodsTips extends GoodsDetailsTipFrame {
  constructor() {
    super("SkgmRoyalGoodsTips");
  }

  protected override initTipbg(template: GoodsTemp): void {
    super.initTipbg(template);
    // An unfed part is reckoned at grade 1, so the head shows the power that the first feeding
    // brings.
    this.parts.head.showPower(powerOf(attrsOfPart(template)));
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const rows = super.describe(template);
    const part = rowOf(SkgmType.RoyalPart, template.sontype ?? 0);
    // Goods whose sontype has no part row keep the common description unchanged.
    if (!part) return rows;
    const skill = rowOf(SkgmType.RoyalSkill, Number(part.p2));
    const { current, next } = skill ? royalSkillText(skill) : {};
    // Either text can be missing, `current` at grade 0 and `next` at the top grade; the empty
    // array drops it, so that no stray line break remains.
    const effects = [current, next].flatMap((text) => text ?? []).join("\n");
    return [
      ...rows,
      { title: Language.getString("role3"), content: attrText(attrsOfPart(template)) },
      ...(skill ? [{ title: skill.name ?? "", content: effects }] : []),
    ];
  }
}

/** What its part gives, or will once it is fed. */
const attrsOfPart = ({ sontype = 0 }: GoodsTemp): MaybeAttrs =>
  App.shikigami.royalPartAttrs(sontype, Math.max(1, App.shikigami.getRSPGBySontype(sontype)));
