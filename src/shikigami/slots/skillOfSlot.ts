import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SkgmType } from "../model/protocol";
import { isSummonType } from "../model/rules";

/** The slot's own skill; for a summoned kind, the summons. */
export function skillOfSlot(slot: number): SkillTemp | undefined {
  const row = rowOf(SkgmType.Slot, slot);
  const id = isSummonType(slot) ? Number(row?.p4 ?? 0) : row?.skillid;
  return id ? TemplateManager.getSkillTempById(id) : undefined;
}
