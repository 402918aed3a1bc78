/*
 * Deals damage over time: each activation works out a tick with the formula of the buff's type and
 * sends it to the target as a hit. The last tick stays in `dmgValue`, from which a doom's final
 * burst is computed when the buff ends.
 */
import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import { hitLogs } from "../../formulas/fightSlots";
import { milli } from "../../formulas/milli";
import { AttackVO } from "../../records/AttackVO";
import { DamageCode } from "../../records/DamageCode";
import { DamageVO } from "../../records/DamageVO";
import type { BuffInfo } from "../BuffInfo";
import { BuffEffectType } from "../buffKinds";
import { type TickFormula, tickFormulas } from "./tickFormulas";

/**
 * The type is read from the formula's name: `damage_107` serves type 107.
 */
const FORMULA_BY_TYPE = new Map<number, TickFormula>(
  Object.entries(tickFormulas).map(([name, formula]) => [Number(name.replace("damage_", "")), formula]),
);

export const TICK_TYPES = [...FORMULA_BY_TYPE.keys()];

/** Hands the damage to the target's handler, which takes it off its life and shows it. */
function showDamage(value: number, buff: BuffInfo, display?: number): void {
  const { target, caster } = buff;
  if (!target || !caster) return;
  const hit = GObj.create(DamageVO);
  hit.at = target.type;
  hit.id = target.id;
  hit.k = target.key;
  hit.v = Math.floor(value);
  hit.c = buff.temp?.num_effect || DamageCode.Hurt;
  hit.isbuff = true;
  hit.buffid = buff.id;
  // A hit from the pool may still have its attack record, which is then filled anew.
  hit.atkvo ??= GObj.create(AttackVO);
  hit.atkvo.uid = caster.id;
  hit.atkvo.atkAttr = caster;
  hit.atkvo.isplayer = caster.isplayer;
  if (caster.view) {
    hit.atkvo.atkx = caster.view.x;
    hit.atkvo.atky = caster.view.y;
  }
  for (const each of hitLogs) each.log(hit, caster, target);
  target.view?.buffDamage(hit, false, display);
}

/** Damage over time. */
export const BuffCommActive_4 = {
  ...tickFormulas,
  showDamage,
  repeats: true,

  active(buff: BuffInfo): boolean {
    const { target, caster } = buff;
    const formula = FORMULA_BY_TYPE.get(buff.type);
    if (!formula || !buff.temp || !target || !caster) return false;
    // However strong the target's defence, a tick deals at least 1.
    buff.dmgValue = Math.max(1, formula(buff, target, caster));
    showDamage(buff.dmgValue, buff);
    return true;
  },

  /** A doom that runs its whole course bursts, for P3 per mille of its last tick for each tick it made. */
  invalid(buff: BuffInfo): void {
    // A doom that was dispelled or ended before its time does not burst.
    if (buff.type !== BuffEffectType.Doom || buff.dispelled || GApp.timer < buff.et) return;
    // For example, two ticks of 10 with a `typeP3` of 2,000 burst for 40.
    const burst = buff.dmgValue * buff.exeCount * (buff.temp?.typeP3 ?? 0) * milli;
    if (burst >= 1) showDamage(burst, buff);
  },
};
