import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";

/** What a level of a tree's skill gives: in the skill's own words, or else as a list of attributes. */
export function treeSkillText(row: UpgradeTemp, level: number): string {
  const skill = row.skillid ? TemplateManager.getSkillTempById(row.skillid + level) : undefined;
  return skill?.desc ?? attrText(levelAttrs(row, level));
}
