/*
 * Words the effect of a step from the first source the kind has: growth attributes, a skill, or
 * plain attributes.
 */
import { attrText } from "@/advance/shared/attrText";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { stepAttrs } from "../rules";

/** What a kind gives at a step, as rich text. */
export function stepText(kind: UpgradeTemp, step: number): string {
  const { attrext, skillid, masType, sonType } = kind;
  if (attrext) {
    // The step is added to the base id: 500 at step 3 reads 503.
    return App.player.getGrowthRecordByTemp(TemplateManager.getAttriTempsById(attrext + step), masType, sonType);
  }
  if (skillid) return TemplateManager.getSkillTempById(skillid + step)?.desc ?? "";
  return attrText(stepAttrs(kind, step));
}
