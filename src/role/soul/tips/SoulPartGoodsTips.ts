import { attrText } from "@/advance/shared/attrText";
import { ownerOf } from "@/advance/shared/growthOwners";
import { starAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { linesOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { cssColor } from "@/widgets/theme";
import { greenIf } from "../views/metColor";
import { partElementSlot } from "./partElementSlot";
import { SoulGoodsTip, section } from "./SoulGoodsTip";

/** The `showtips` of a part that has an element skill. */
const WITH_ELEMENT = 3;
const NAMES_PER_LINE = 3;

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
    return [section("role3", attrs.join("\n")), ...(suit ? [section("saft3", suitText(suit, part))] : []), description];
  }
}

function elementSkill(part: UpgradeTemp, star: number): string {
  return Language.getString(`shikigami101_${part.p1}`, partElementSlot.get()?.(part, star) || 1);
}

function suitText(suit: UpgradeTemp, { masType }: UpgradeTemp): string {
  const members = numbersOf(suit.p5).flatMap((sonType) => rowOf(masType, sonType) ?? []);
  const isActive = (ownerOf(masType).fetters?.getFetterGrade(suit.sonType) ?? 0) > 0;
  const color = cssColor(isActive ? Color.xf9f3d7 : Color.x989898);
  const bonus = bonusText(suit, color);
  return [
    Language.getString("saft4", members.filter((member) => starOf(member) > 0).length, members.length),
    ...memberLines(members),
    isActive ? bonus : StringUtil.changeAllColorStr(bonus, color),
  ].join("\n");
}

/** Broken by hand, so that no name is split over two lines. */
function memberLines(members: readonly UpgradeTemp[]): string[] {
  const names = members.map((member) => greenIf(starOf(member) > 0, member.name ?? ""));
  return linesOf(names, NAMES_PER_LINE).map((line) => line.join("  "));
}

function bonusText({ skillid, attrext, masType, sonType }: UpgradeTemp, color: string): string {
  const filled = (desc = "") => App.player.getGrowthRecordByContent(desc, masType, sonType);
  const skill = skillid ? TemplateManager.getSkillTempById(skillid + 1) : undefined;
  if (skill) return Language.getString("shikigami55", color, skill.name, filled(skill.desc));
  return attrext
    ? Language.getString("shikigami121", color, filled(TemplateManager.getAttriTempsById(attrext + 1)?.desc))
    : "";
}
