import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { linesOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { cssColor } from "@/widgets/theme";
import { numbersOf, rowOf } from "./rules/upgradeRows";

const NAMES_PER_LINE = 3;

export interface SuitShown {
  /** The master type of its members. */
  partType: number;
  starOf(part: number): number;
  isActive: boolean;
}

/** The members of a suit with their stars, and its bonus, for the tip of a part. What the player lacks is grey. */
export function suitText(suit: UpgradeTemp, { partType, starOf, isActive }: SuitShown): string {
  const members = numbersOf(suit.p5).flatMap((sonType) => rowOf(partType, sonType) ?? []);
  const names = members.map(({ sonType, name = "" }) => {
    const star = starOf(sonType);
    return star > 0
      ? StringUtil.addColor(Language.getString("advance_suit_member", name, star), Color.C)
      : StringUtil.addColor(name, Color.x989898);
  });
  return [
    Language.getString("saft4", members.filter(({ sonType }) => starOf(sonType) > 0).length, members.length),
    // Broken by hand, so that no name is split over two lines.
    ...linesOf(names, NAMES_PER_LINE).map((line) => line.join("  ")),
    bonusText(suit, isActive),
  ].join("\n");
}

function bonusText({ skillid, attrext, masType, sonType }: UpgradeTemp, isActive: boolean): string {
  const color = isActive ? Color.xf9f3d7 : Color.x989898;
  const filled = (desc = "") => App.player.getGrowthRecordByContent(desc, masType, sonType);
  const skill = skillid ? TemplateManager.getSkillTempById(skillid + 1) : undefined;
  if (skill)
    return tinted(Language.getString("shikigami55", cssColor(color), skill.name, filled(skill.desc)), isActive);
  return attrext ? litText(filled(TemplateManager.getAttriTempsById(attrext + 1)?.desc), isActive) : "";
}

const tinted = (richText: string, isLit: boolean): string =>
  isLit ? richText : StringUtil.changeAllColorStr(richText, cssColor(Color.x989898));

/** Rich text in the colour of what works, or all in grey. */
export function litText(richText: string, isLit: boolean): string {
  const color = cssColor(isLit ? Color.xf9f3d7 : Color.x989898);
  return Language.getString("shikigami121", color, tinted(richText, isLit));
}
