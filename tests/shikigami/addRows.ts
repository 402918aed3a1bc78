import { upgradeId } from "@sandbox/content/core/upgradeTrack";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";

/** Adds a row to the upgrade table for the rest of the test file, for a kind that the sample content lacks. */
export function addUpgradeRow(masType: number, sonType: number, columns: Partial<UpgradeTemp>, grade = 1): UpgradeTemp {
  const row = { tid: upgradeId(masType, sonType, grade), masType, sonType, maxgrade: 3, ...columns };
  UpgradeTempCate.instance.setup(Object.assign(TemplateManager.getTable("upgradetemp"), { [row.tid]: row }));
  return row;
}

export function addSkillRow(row: SkillTemp): number {
  Object.assign(TemplateManager.getTable("skilltemp"), { [row.id]: row });
  return row.id;
}
