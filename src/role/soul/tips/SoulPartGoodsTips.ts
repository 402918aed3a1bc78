import { attrText } from "@/advance/shared/attrText";
import { ownerOf } from "@/advance/shared/growthOwners";
import { starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { suitText } from "@/advance/shared/suitText";
import { App } from "@/core/App";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { elementSkill } from "./partElementSlot";
import { SoulGoodsTip, section } from "./SoulGoodsTip";

/** The `showtips` of a part that has an element skill. */
const WITH_ELEMENT = 3;

const starOf = ({ masType, sonType }: UpgradeTemp): number => App.tool.getUpStarGrade(masType, sonType);

/** The item of a part of a set, such as a soul bone. Its template names the part, its power (`p2`) and the sets' type (`p3`). */
export class SoulPartGoodsTips extends SoulGoodsTip {
  constructor() {
    super("SoulPartGoodsTips");
  }

  protected override power({ p2 = 0 }: GoodsTemp): number {
    return p2;
  }

  protected override describe({ masttype, sontype = 0, p3: suitType, showtips, desc }: GoodsTemp): DescriptionRow[] {
    const part = rowOf(masttype, sontype);
    const description = section("public162", desc);
    if (!part) return [description];
    const star = Math.max(1, starOf(part));
    const suit = rowOf(suitType, Number(part.p2));
    const attrs = [attrText(starAttrs(part, star)), ...(showtips === WITH_ELEMENT ? [elementSkill(part, star)] : [])];
    return [
      section("role3", attrs.join("\n")),
      ...(suit ? [section("saft3", textOfSuit(suit, part))] : []),
      description,
    ];
  }
}

function textOfSuit(suit: UpgradeTemp, { masType }: UpgradeTemp): string {
  const isActive = (ownerOf(masType).fetters?.getFetterGrade(suit.sonType) ?? 0) > 0;
  return suitText(suit, { partType: masType, starOf: (part) => App.tool.getUpStarGrade(masType, part), isActive });
}
