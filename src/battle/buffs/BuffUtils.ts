import type { BuffTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import type { BuffSync } from "@/world/map/protocol";
import { PlayerRandom } from "../formulas/PlayerRandom";
import type { AttackVO } from "../records/AttackVO";
import type { BattleAvo, DamageParam } from "../records/BattleAvo";
import type { BuffTemps } from "../records/BuffsByNode";
import { RESISTED } from "../visuals/fightArt";
import { buffEffects } from "./BuffActiveUtils";
import { BuffInfo } from "./BuffInfo";
import { BuffPeriodUtils } from "./BuffPeriodUtils";
import { BuffScopeUtils } from "./BuffScopeUtils";
import { BuffTrigUtils } from "./BuffTrigUtils";
import { TriggerNode } from "./buffKinds";
import { countAttack, countOutcomes } from "./counters";

/** A companion may share its id with its owner. */
const keyOf = (caster: BattleAvo) => `${caster.type}_${caster.id}_${caster.key ?? ""}`;

function findInForce(id: number, caster: BattleAvo, target: BattleAvo): BuffInfo | undefined {
  const buff = target.attr.getActiveBuffByTid(id)?.get(keyOf(caster));
  return buff?.invalided ? undefined : buff;
}

function resists(target: BattleAvo, id: number, caster: BattleAvo): boolean {
  const allowed = target.attr.buffWhilelist;
  return caster !== target && allowed.length > 0 && !allowed.includes(id);
}

function fire(
  temps: BuffTemps | undefined,
  node: number,
  param: DamageParam,
  owner: BattleAvo,
  other?: BattleAvo,
): void {
  if (!temps) return;
  for (const temp of temps.values()) {
    if (!BuffTrigUtils.fires(temp, owner, other, param, node)) continue;
    for (const target of BuffScopeUtils.getBuffTargets(temp, owner, other) ?? []) {
      if (node === TriggerNode.Always && findInForce(temp.id, owner, target)) continue;
      if (resists(target, temp.id, owner)) target.view?.showBuffWord(RESISTED);
      else BuffUtils.addBuff(temp, owner, target);
    }
  }
}

/** One more stack, up to the row's limit, and the period starts over. */
function renew(buff: BuffInfo, target: BattleAvo, time: number | undefined): void {
  // What took effect once is undone and done again at its new strength; what ticks keeps its rhythm.
  if (!buffEffects.get(buff.type)?.repeats) buff.invalid();
  buff.pileCount = Math.min(buff.pileCount + 1, buff.temp?.pileMax ?? 1);
  BuffPeriodUtils.startPeriod(buff, target, time);
  buff.active(target);
}

/** Fires the buffs of skills and units, and puts them on their targets. */
export const BuffUtils = {
  /** Fires a node of a hit: the skill's buffs, and those that the unit whose turn it is carries. */
  checkTrigger(node: number, attacker: BattleAvo, defender: BattleAvo, param: DamageParam): void {
    if (node === TriggerNode.Rolled) countOutcomes(param.dmType, attacker.attr, defender.attr);
    fire(param.atkSkill?.getBuffsByNode(node), node, param, attacker, defender);
    if (node === TriggerNode.Dodged || node === TriggerNode.Taken) {
      fire(defender.attr.getBuffsByNode(node), node, param, defender, attacker);
    } else {
      fire(attacker.attr.getBuffsByNode(node), node, param, attacker, defender);
    }
  },

  /** Called once for each attack, before any of its hits. */
  attackPreTrigger(isSyn: boolean, attacker: BattleAvo, { skill }: AttackVO): void {
    if (isSyn) {
      PlayerRandom.supply(attacker);
      attacker.ranVo.markStart();
    }
    countAttack(attacker.attr, skill);
    const node = TriggerNode.BeforeAttack;
    const param = { dmType: 0, dmValue: 0, atkSkill: skill, defDmg: 0 };
    fire(skill?.getBuffsByNode(node), node, param, attacker);
    fire(attacker.attr.getBuffsByNode(node), node, param, attacker);
  },

  /** Puts on the unit's standing buffs that are not in force. */
  checkStanding(unit: BattleAvo): void {
    fire(unit.attr.getBuffsByNode(TriggerNode.Always), TriggerNode.Always, unit.damParam, unit);
  },

  /** Puts a buff on a unit, whatever its trigger. A unit holds one instance of it for each caster. */
  addBuff(temp: BuffTemp, caster: BattleAvo, target: BattleAvo, given?: Pick<BuffSync, "time" | "ran">): BuffInfo {
    const held = findInForce(temp.id, caster, target);
    if (held) {
      renew(held, target, given?.time);
      return held;
    }
    const buff = GObj.create(BuffInfo);
    buff.id = temp.id;
    buff.type = temp.type;
    buff.temp = temp;
    buff.caster = caster;
    buff.casterKey = keyOf(caster);
    buff.buffRan = given?.ran ?? 0;
    BuffPeriodUtils.startPeriod(buff, target, given?.time);
    buff.preTime = buff.st;
    target.attr.addActiveBuff(buff);
    buff.active(target);
    if (temp.txt_effect) target.view?.showBuffWord(temp.txt_effect);
    return buff;
  },

  /** The ids of the buffs that the caster has put on the target, or renewed, in this tick. */
  justCast(caster: BattleAvo, target: BattleAvo): number[] {
    const fresh = target.attr.listActiveBuffs().filter((buff) => buff.caster === caster && buff.st === GApp.timer);
    return fresh.map(({ id }) => id);
  },

  /** Applies what the server says. Entries for units that are not on the map are skipped. */
  syncBuffs(entries: readonly BuffSync[], unitOf: (id: number) => BattleAvo | undefined): void {
    for (const entry of entries) {
      const temp = TemplateManager.getBuffTempById(entry.buff);
      const target = unitOf(entry.id);
      if (!temp || !target) continue;
      if (entry.time !== 0) BuffUtils.addBuff(temp, unitOf(entry.caster ?? entry.id) ?? target, target, entry);
      else for (const buff of target.attr.getActiveBuffByTid(temp.id)?.values() ?? []) buff.invalid();
    }
  },
};
