import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";

/** What a level of a tree's skill gives: in the skill's own words, or else as a list of attributes, from +0 on. */
export function treeSkillText(row: UpgradeTemp, level: number): string {
  const { skillid, attrid = 0 } = row;
  if (skillid) {
    return level > 0
      ? (TemplateManager.getSkillTempById(skillid + level)?.desc ?? "")
      : Language.getString("public010");
  }
  return level > 0 ? attrText(levelAttrs(row, level)) : AttributeUtil.getZeroTempTextArr(attrid + 1).join("\n");
}
