import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { SkillTemp } from "@/core/config/rows";
import { SkgmType } from "../model/protocol";
import { isSummonType } from "../model/rules";
import { skillTempOf } from "../skills/CompanionSkillAI";
import { cardOfSlot } from "./cardOfSlot";

/** The slot's own skill; for a summoned kind, the summons. */
export function skillOfSlot(slot: number): SkillTemp | undefined {
  const row = rowOf(SkgmType.Slot, slot);
  return skillTempOf(isSummonType(slot) ? row?.p4 : row?.skillid);
}

/** What each step of a slot strengthens. A summons stays as it is, but the magic of its companion grows. */
export const growingSkillOf = (slot: number): SkillTemp | undefined =>
  isSummonType(slot) ? skillTempOf(cardOfSlot(slot)?.p5) : skillOfSlot(slot);
