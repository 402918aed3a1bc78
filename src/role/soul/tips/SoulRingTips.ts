import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { GoodsTemp } from "@/core/config/rows";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { WORN_FACTOR } from "../rules/RingRules";
import { SoulGoodsTip, section } from "./SoulGoodsTip";

/** A soul ring: what it is at its level, and what it gives while a soul wears it. */
export class SoulRingTips extends SoulGoodsTip {
  constructor(id = "SoulRingTips") {
    super(id);
  }

  protected override power(): number {
    return WORN_FACTOR * AttributeUtil.getSoulCap(this.goodsData);
  }

  protected override describe({ desc }: GoodsTemp): DescriptionRow[] {
    return [
      section("soul66", AttributeUtil.getAttrAsStringByAttrId1(this.goodsData)),
      section("soul67", AttributeUtil.getAttrAsStringByAttrId2(this.goodsData, WORN_FACTOR)),
      section("416", desc),
    ];
  }

  /** No two of them are alike. */
  protected override updateGoodsCount(): void {
    this.parts.head.count = "";
  }

  protected override updateSellGroup(template: GoodsTemp): void {
    super.updateSellGroup(template);
    this.parts.goGroup.visible &&= this.goodsData.id === 0;
  }
}
