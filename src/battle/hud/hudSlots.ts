import { Slot } from "@/core/features/Slot";
import type { DisplayObject } from "@/engine";
import type { MonsterVO } from "../records/MonsterVO";

export interface DamageRankPanel extends DisplayObject {
  bossId: number;
}

export interface PveDamagePanel extends DisplayObject {
  readonly firstDamage: number;
  totalDamage: number;
}

export interface BossRewards {
  /** Whether the current scene shows what its bosses drop. */
  offered(): boolean;
  preview(boss: MonsterVO): void;
}

/** The boxes that the guild wins in the present fight against a boss that cannot die. */
interface FightBoxes {
  offered(): boolean;
  count(): number;
  open(): void;
}

/** Makes the ranking that hangs under the boss's bar, where the current scene has one. */
export const damageRankPanelSlot = new Slot<() => DamageRankPanel | undefined>("damage ranking of a boss");
export const pveDamagePanelSlot = new Slot<() => PveDamagePanel>("PvE damage panel");
export const bossRewardsSlot = new Slot<BossRewards>("reward preview of a boss");
export const fightBoxesSlot = new Slot<FightBoxes>("boxes of a boss that cannot die");

/** Tells the campaign model which boss is being fought. */
export const currentBossSlot = new Slot<(bossId: number) => void>("current boss of the campaign");

/** How far the player's war band has come on its expedition. */
export const expeditionProgressSlot = new Slot<() => number>("expedition progress");
