import { Slot } from "@/core/features/Slot";
import type { BattleAvo } from "../records/BattleAvo";
import type { DamageVO } from "../records/DamageVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";

export interface HitLog {
  log(hit: DamageVO, attacker: BattleAvo, defender: BattleAvo, skill?: SkillAttackVO): void;
}

/** They hear of every hit and of every tick of damage over time. */
export const hitLogs = new Set<HitLog>();

/** Whether the current scene is a fight between players that the client decides. */
export const clientPvPSlot = new Slot<() => boolean>("client-side PvP scene");

/** Whether companion spirits of an element are summoned ones. */
export const summonTypeSlot = new Slot<(element: number) => boolean>("summoned kinds of companion spirit");
