/*
 * Decides whether a buff row fires at a given moment, by looking up its condition and testing it
 * against the two units and the hit. Conditions check their facts first and roll the chance last,
 * so a random number is drawn only when the rest holds.
 */
import type { BuffTemp } from "@/core/config/rows";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { random } from "@/engine/time/random";
import { milli } from "../formulas/milli";
import type { BattleAvo, DamageParam } from "../records/BattleAvo";
import type { CounterKey } from "../records/BattleData";
import { SkillType } from "../records/SkillType";
import { TriggerCondition, TriggerNode } from "./buffKinds";

const ALWAYS = 1000;

/** `other` is missing where a node has no second unit. */
type Condition = (
  temp: BuffTemp,
  owner: BattleAvo,
  other: BattleAvo | undefined,
  param: DamageParam,
  node: number,
) => boolean;

function rollChance({ triggerConP3 = ALWAYS }: BuffTemp): boolean {
  // The chance is in thousandths: 250 passes about one roll in four, and a row without a chance
  // gets 1000.
  return triggerConP3 * milli >= random.next();
}

function lifeAtMost(temp: BuffTemp, unit: BattleAvo | undefined): boolean {
  // A limit of 300 means 30% of life or less. A missing unit never qualifies.
  return unit !== undefined && unit.attr.lifeShare <= (temp.triggerConP1 ?? 0) * milli && rollChance(temp);
}

function every(counter: CounterKey): Condition {
  // With a parameter of 3 this fires at counts 3, 6 and 9. The test for more than 0 is needed
  // because 0 % 3 is also 0. The counter must be raised before the node fires, as
  // `attackPreTrigger` does.
  return (temp, { attr }) => attr[counter] > 0 && attr[counter] % (temp.triggerConP1 ?? 1) === 0 && rollChance(temp);
}

/** An inlaid skill hits while the examined unit has exactly so many stacks of a buff. */
function triggerBuff_420(
  temp: BuffTemp,
  examined: BattleAvo | undefined,
  _other: BattleAvo | undefined,
  { atkSkill }: DamageParam,
  node: number,
): boolean {
  if (node === TriggerNode.Dodged || !atkSkill) return false;
  if (!atkSkill.asSType(SkillType.Inlaid) && !atkSkill.asSType(SkillType.Rotation)) return false;
  const instances = examined?.attr.getActiveBuffByTid(temp.triggerConP2 ?? 0)?.values() ?? [];
  // The unit may hold one instance for each caster, and a single match is enough. Stacks must be
  // equal: a parameter of 3 does not fire at 4.
  return [...instances].some((buff) => buff.pileCount === temp.triggerConP1) && rollChance(temp);
}

const CONDITIONS: Readonly<Record<number, Condition>> = {
  [TriggerCondition.Chance]: rollChance,
  [TriggerCondition.HitKind]: (temp, _owner, _other, { dmType }) =>
    GlobalUtils.checkIncludeDamage(dmType, temp.triggerConP1 ?? Number.NaN) && rollChance(temp),
  [TriggerCondition.OwnLifeBelow]: (temp, owner) => lifeAtMost(temp, owner),
  [TriggerCondition.OtherLifeBelow]: (temp, _owner, other) => lifeAtMost(temp, other),
  [TriggerCondition.EveryAttack]: every("atkCount"),
  [TriggerCondition.EveryHit]: every("hitCount"),
  [TriggerCondition.EveryHitTaken]: every("bruCount"),
  // The units are swapped on purpose: the stacks examined are those of the other unit, not of the
  // buff's owner.
  [TriggerCondition.Stacks]: (temp, owner, other, param, node) => triggerBuff_420(temp, other, owner, param, node),
};

/** A row without a condition always fires, and one with an unknown condition never does. */
const fires: Condition = (temp, owner, other, param, node) =>
  !temp.triggerCon || (CONDITIONS[temp.triggerCon]?.(temp, owner, other, param, node) ?? false);

/** The conditions under which buffs fire. */
export const BuffTrigUtils = { fires, triggerBuff_420 };
