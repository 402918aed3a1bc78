/*
 * Keeps the running tallies in a unit's `BattleData`. `countAttack` books the attack itself by its
 * source, and `countOutcomes` books what the hit turned out to be, once its damage codes are
 * known.
 */
import type { DamageTypes } from "@/core/utils/damageTypes";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { BattleData, CounterKey } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";

/**
 * Looked up by the skill's `st`. A type without an entry still counts as an attack and as a skill.
 */
const CAST_COUNTERS: Readonly<Record<number, CounterKey>> = {
  [SkillType.Big]: "bigskillCount",
  [SkillType.Shikigami]: "shikiCount",
  [SkillType.Blade]: "bladeCount",
  [SkillType.Fire]: "fireCount",
  [SkillType.Talisman]: "tailsmanCount",
  [SkillType.Ride]: "rideCount",
  [SkillType.Artifact]: "artifactCount",
  [SkillType.Pinion]: "pinionCount",
  [SkillType.Couple]: "marryCount",
  [SkillType.Guild]: "familyCount",
  [SkillType.MagicBody]: "magicbodyCount",
  [SkillType.LargeDemon]: "largedemonCount",
  [SkillType.PhantomCard]: "turnupCount",
};

const OUTCOME_COUNTERS: readonly (readonly [code: number, counter: CounterKey])[] = [
  [DamageCode.Crit, "critCount"],
  [DamageCode.Soul, "soulCount"],
  [DamageCode.GodSlay, "godslayCount"],
  [DamageCode.WarGod, "wargodCount"],
  [DamageCode.Cudgel, "cudgelCount"],
];

export function countAttack(attacker: BattleData, skill: SkillAttackVO | undefined): void {
  attacker.atkCount++;
  // An attack without a skill is a common one, so the two counters together add up to the
  // increments of `atkCount` made here.
  attacker[skill ? "skillCount" : "commCount"]++;
  const bySource = skill && CAST_COUNTERS[skill.st];
  if (bySource) attacker[bySource]++;
}

export function countOutcomes(codes: DamageTypes, attacker: BattleData, defender: BattleData): void {
  // One hit can carry several codes, so each is tested and may raise its own counter.
  for (const [code, counter] of OUTCOME_COUNTERS) {
    if (GlobalUtils.checkIncludeDamage(codes, code)) attacker[counter]++;
  }
  // A block is the defender's doing and goes to its tally.
  if (GlobalUtils.checkIncludeDamage(codes, DamageCode.Block)) defender.blockCount++;
}
