import type { SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";

/** The template of a skill at a grade. One that is not learnt yet is told by its first. */
export const skillAt = ({ skillid = 0 }: UpgradeTemp, grade: number) =>
  TemplateManager.getSkillTempById(skillid + Math.max(1, grade));

export const skillIconOf = (row: UpgradeTemp, grade: number): string =>
  IconManager.getSkillIconByIcon(skillAt(row, grade)?.icon ?? 0);

/** What a skill does now, and at its next grade. `owner` names what it grows with. */
export function describeGradedSkill(row: UpgradeTemp, grade: number, owner = ""): SkillTip {
  const atTop = grade >= row.maxgrade;
  const told = (at: number, progress: string) =>
    `${Language.getString("ff03", owner, at)}${progress}\n${skillAt(row, at)?.desc ?? ""}`;
  const now: [string, string] = ["imm37", told(grade, Language.getString("familycollege10"))];
  const next: [string, string] = ["knight28", told(grade + 1, Language.getString("familycollege11", grade, grade + 1))];
  return {
    titleKey: "ff_skill",
    icon: skillIconOf(row, atTop ? grade : grade + 1),
    name: row.name ?? "",
    quality: row.qua,
    note: Language.getString(grade > 0 ? "public105" : "public010", grade),
    atTop,
    blocks: grade === 0 ? [next] : atTop ? [now] : [now, next],
  };
}
