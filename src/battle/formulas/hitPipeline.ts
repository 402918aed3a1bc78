/*
 * Decides a hit from start to end. damageCreate refreshes the rolls and tests for invincibility
 * and dodge; what gets past both goes to land, which rolls the kinds, works out the amount and
 * fires the buff triggers between these steps. The attack type of the attacker, set by the caller
 * beforehand, picks the formula and critical check from SOURCES. The attacker's damParam carries
 * the state from step to step and is overwritten by its next hit.
 */
import { mergerDamageType } from "@/core/utils/damageTypes";
import { BuffUtils } from "../buffs/BuffUtils";
import { TriggerNode } from "../buffs/buffKinds";
import type { BattleAvo } from "../records/BattleAvo";
import type { BattleData } from "../records/BattleData";
import { DamageCode } from "../records/DamageCode";
import type { DamageVO } from "../records/DamageVO";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { allyAmounts } from "./allyAmounts";
import type { AmountFormula } from "./Blow";
import { checks } from "./checks";
import { clientPvPSlot, hitLogs } from "./fightSlots";
import { PlayerRandom } from "./PlayerRandom";
import type { RandomVo } from "./RandomVo";
import { roleAmounts } from "./roleAmounts";

/** Makes the fights between players, who have far more life than attack, end in time. */
const PVP_EXPONENT = 1.1;

interface Source {
  /** Without a formula a hit lands for 1. */
  amount?: AmountFormula;
  /** Without a check of its own a source rolls as the role does. */
  crit?(attacker: BattleData, defender: BattleData, roll: number): number;
}

const shikigami = (type: number): Source => ({
  amount: allyAmounts.shikigamiDamage,
  crit: (attacker, defender, roll) => checks.shikigamiCrit(type, attacker, defender, roll),
});

/**
 * A treasure goes without the companions' own check on purpose of its code: rolled as the role's
 * it yields Crit, which is what shikigamiCritDmgRate looks for in a treasure's hit. MagicBody has
 * a check but no amount, so it lands for 1 and dealsDamage is false for it.
 */
const SOURCES: Readonly<Record<number, Source>> = {
  [SkillType.Plain]: { amount: roleAmounts.attackDamage },
  [SkillType.PlainSkill]: { amount: roleAmounts.attackDamage },
  [SkillType.Inlaid]: { amount: roleAmounts.skillDamage },
  [SkillType.MapSkill]: { amount: roleAmounts.skillDamage },
  [SkillType.PhantomCard]: { amount: roleAmounts.skillDamage },
  [SkillType.LegendWeapon]: { amount: roleAmounts.skillDamage },
  [SkillType.Athena]: { amount: roleAmounts.skillDamage },
  [SkillType.Couple]: { amount: roleAmounts.marryDamage },
  [SkillType.Guild]: { amount: roleAmounts.familyDamage },
  [SkillType.LargeDemon]: { amount: roleAmounts.largedemonDamage },
  [SkillType.SkyPalaceWar]: { amount: roleAmounts.lxWarDamage },
  [SkillType.MagicBody]: { crit: checks.magicbodyCrit },
  [SkillType.Shikigami]: shikigami(SkillType.Shikigami),
  [SkillType.ShikigamiPlain]: shikigami(SkillType.ShikigamiPlain),
  [SkillType.ShikigamiSecret]: shikigami(SkillType.ShikigamiSecret),
  [SkillType.ShikigamiTreasure]: { amount: allyAmounts.shikigamiDamage },
  [SkillType.Blade]: { amount: allyAmounts.bladeDamage, crit: checks.bladeCrit },
  [SkillType.NewBlade]: { amount: allyAmounts.bladeDamage },
  [SkillType.Fire]: { amount: allyAmounts.fireDamage, crit: checks.fireCrit },
  [SkillType.Talisman]: { amount: allyAmounts.talismanDamage, crit: checks.talismanCrit },
  [SkillType.Ride]: { amount: allyAmounts.rideDamage, crit: checks.rideCrit },
  [SkillType.Artifact]: { amount: allyAmounts.artifactDamage },
  [SkillType.Pinion]: { amount: allyAmounts.pinionDamage },
  [SkillType.Child]: { amount: allyAmounts.childDamage, crit: checks.childCrit },
  [SkillType.Enlivener]: { amount: allyAmounts.enlivenerDamage, crit: checks.enlivenerCrit },
};

/** Blows of the other kinds only carry their skill's buffs. */
export const dealsDamage = (attackType: number): boolean => SOURCES[attackType]?.amount !== undefined;

/** The first code of a hit's list: critical, one of its rarer kin, or 0. */
function isCrit(attacker: BattleAvo, defender: BattleAvo, rolls: RandomVo): number {
  const ownCheck = SOURCES[attacker.attackType]?.crit;
  // A source with its own check can't slay as a god, call the war god or swing a cudgel: those
  // rolls are skipped.
  if (ownCheck) return ownCheck(attacker.attr, defender.attr, rolls.ran_crit);
  let code = checks.roleCrit(attacker.attr, defender.attr, rolls.ran_crit);
  // Order is priority. Each check returns None once a code is set, so the OR never mixes two
  // codes: with both the critical and the cudgel roll at 0, the hit is critical only.
  code |= checks.isGodSlay(attacker, defender, rolls.ran_godslay, code);
  code |= checks.isWarGod(attacker, defender, rolls.ran_wargod, code);
  code |= checks.isCudgel(attacker, defender, rolls.ran_cudgel, code);
  return code;
}

function rollKinds(attacker: BattleAvo, defender: BattleAvo): number[] {
  const rolls = attacker.ranVo;
  const codes = [
    isCrit(attacker, defender, rolls),
    checks.isZhit(attacker, defender, rolls.ran_ex),
    checks.isHhit(attacker, defender, rolls.ran_lck),
    checks.isBlock(attacker, defender, rolls.ran_blo),
    checks.isHenshin(attacker, defender),
  ];
  // Comes last because isSoul searches the codes gathered so far for a block.
  codes.push(checks.isSoul(attacker, defender, rolls.ran_soul, codes));
  return mergerDamageType(codes, DamageCode.Hit);
}

function land(hit: DamageVO, attacker: BattleAvo, defender: BattleAvo, skill: SkillAttackVO | undefined): void {
  const { damParam: param, ranVo: rolls } = attacker;
  defender.attr.bruCount++;
  attacker.attr.hitCount++;
  // Buffs at this node see the raised counters, but no kinds or amount yet: dmType and dmValue are
  // still 0.
  BuffUtils.checkTrigger(TriggerNode.Landed, attacker, defender, param);

  const codes = rollKinds(attacker, defender);
  // Must be stored before the next trigger and the formula, both of which are handed the kinds
  // through param.
  param.dmType = codes;
  BuffUtils.checkTrigger(TriggerNode.Rolled, attacker, defender, param);

  const amount = SOURCES[attacker.attackType]?.amount?.(attacker, defender, param, skill) ?? 0;
  // A landed hit takes at least 1. Stolen life and thorns below use the bare amount, so a hit
  // without a formula yields 0 for both.
  hit.v = amount || 1;
  hit.sb = checks.suckBloodDamage(amount, attacker, defender, rolls.ran_vampire);
  hit.an = checks.antiDamage(amount, attacker, defender, rolls.ran_thorns);
  // These two stand beside the main amount and are not added to it: a cudgel hit can have v 256
  // and cg 260.
  hit.wg = roleAmounts.wargodDamage(codes, attacker, defender);
  hit.cg = roleAmounts.cudgelDamage(codes, attacker, defender);
  // Filled in before the last two triggers so that buffs can read them. A buff that changes
  // dmValue there no longer alters hit.v.
  param.dmValue = hit.v;
  param.defDmg = hit.an;
  BuffUtils.checkTrigger(TriggerNode.Dealt, attacker, defender, param);
  BuffUtils.checkTrigger(TriggerNode.Taken, attacker, defender, param);
}

/** Decides one hit and writes it into its record. Taking the life off the defender is left to the caller. */
function damageCreate<Hit extends DamageVO | undefined>(
  isSyn: boolean,
  hit: Hit,
  attacker: BattleAvo,
  defender: BattleAvo,
  skill?: SkillAttackVO,
): Hit {
  if (!hit) return hit;
  const { damParam: param, ranVo: rolls } = attacker;
  // The same param serves all hits of this attacker, so the last one's kinds, amount and skill
  // have to go first.
  param.dmType = 0;
  param.dmValue = 0;
  param.atkSkill = skill;
  param.defDmg = 0;
  // Whatever the outcome, so that the server can tell which of its values each hit took.
  if (isSyn) PlayerRandom.supply(attacker);
  // Has to follow the supply, or a synchronised hit would roll from the previous list.
  rolls.updateRandom(isSyn);
  hit.v = 0;
  hit.sb = 0;
  hit.an = 0;

  if (checks.isInvincible(attacker.attr, defender.attr)) {
    param.dmType = DamageCode.Invincible;
  } else if (checks.isDodge(attacker.attr, defender.attr, rolls.ran_dodge)) {
    param.dmType = DamageCode.Dodge;
    defender.attr.dodgeCount++;
    BuffUtils.checkTrigger(TriggerNode.Dodged, attacker, defender, param);
  } else {
    land(hit, attacker, defender, skill);
  }

  // Read back only now, so that codes added to param.dmType while the hit landed reach the record
  // too.
  hit.c = param.dmType;
  // Logs run before the raise below and get the record itself, not a copy: one that keeps it will
  // later find the raised amount.
  for (const each of hitLogs) each.log(hit, attacker, defender, skill);
  // 100 becomes 158, while 1 stays 1. Only v is raised; sb, an and param.dmValue keep their
  // values.
  if (hit.v > 0 && clientPvPSlot.get()?.()) hit.v = Math.floor(hit.v ** PVP_EXPONENT);
  return hit;
}

export const hitPipeline = { damageCreate, isCrit };
