import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { ShikigamiRecords } from "./protocol";

/** What a fight asks of the records. All that the shikigami grow is read by classes above this one. */
export class Companions extends ShikigamiRecords {
  /** Those who fight, by slot. */
  fightShikigami: Record<number, CompanionEntry> = {};

  get warShikigamis(): CompanionEntry[] {
    return Object.values(this.fightShikigami);
  }

  getFightingByType(slot: number): boolean {
    return slot in this.fightShikigami;
  }

  /** The card in use; 0 for none. */
  getUseSubType(slot: number): number {
    return this.upgradeInfo[slot]?.s ?? 0;
  }

  /** Counted from 0. */
  getShikigmiStep(slot: number): number {
    return this.stepInfo[slot] ?? 0;
  }

  getTalentGrade(slot: number): number {
    return this.skgmSkillInfo[slot] ?? 0;
  }

  /** The treasures that fight. */
  getSkgTAllFightSub(): number[] {
    return this.useSkgTrea.map(({ treasure }) => treasure);
  }
}
