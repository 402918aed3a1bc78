import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { singleton } from "@/core/utils/singleton";
import type { Hit, HitRecord } from "@/world/map/protocol";
import { MapMsgProxy } from "../maps/MapMsgProxy";
import type { AttackVO } from "../records/AttackVO";
import type { DamageVO } from "../records/DamageVO";
import { UnitType } from "../records/UnitType";

/** Tells the server of the hits that the player's side lands on its units, a few at a time. */
export class AttackDataUtils {
  readonly sendGap = 300;
  readonly maxSend = 6;
  /** The number of records in the last request. */
  sendCount = 0;
  private readonly _damagePool: HitRecord[] = [];
  /** Robots are fought on the client alone, so these are never sent. */
  private readonly _robotDamageList: HitRecord[] = [];
  private _nextSendTime = GApp.timer + this.sendGap;

  constructor() {
    App.enterFrame.registeEnterFrame2(this.sendDue, this);
  }

  static get inst(): AttackDataUtils {
    return singleton(AttackDataUtils);
  }

  /** Queues the hits of one attack on units of this `UnitType`. */
  static addAttackData(attack: AttackVO | undefined, hits: readonly DamageVO[], unitType?: number): void {
    if (!attack?.isplayer || hits.length === 0) return;
    const record: HitRecord = {
      u: attack.uid,
      k: attack.atkAttr?.key,
      r: attack.atkAttr?.ranVo.currIndex,
      st: attack.skillId,
      l: hits.map(toHit),
    };
    if (unitType === UnitType.Robot) AttackDataUtils.inst.addRobotAttackData(record);
    else AttackDataUtils.inst.addAttackData(record);
  }

  /** Queues a tick of damage over time. It names no skill, so nobody is seen to strike it. */
  static addTick(hit: DamageVO): void {
    const caster = hit.atkvo?.atkAttr;
    if (caster) AttackDataUtils.inst.addAttackData({ u: caster.id, k: caster.key, l: [toHit(hit)] });
  }

  /** Drops what has not been sent. */
  static clear(): void {
    const { inst } = AttackDataUtils;
    inst._damagePool.length = inst._robotDamageList.length = 0;
  }

  addAttackData(record: HitRecord): void {
    this._damagePool.push(record);
    App.result.calculateSkgmBattleDamage(record);
  }

  addRobotAttackData(record: HitRecord): void {
    this._robotDamageList.push(record);
    App.result.calculateSkgmBattleDamage(record);
  }

  private sendDue(): void {
    if (GApp.timer < this._nextSendTime || App.scene.switching) return;
    this._nextSendTime = GApp.timer + this.sendGap;
    if (this._damagePool.length === 0) return;
    const records = this._damagePool.splice(0, this.maxSend);
    this.sendCount = records.length;
    MapMsgProxy.mapAttack(0, 0, records);
  }
}

function toHit({ id, k, v, c, at, wg, cg, e, buffs }: DamageVO): Hit {
  const hit: Hit = { id, k, v, c: typeof c === "number" ? c : [...c], at };
  if (wg) hit.wg = wg;
  if (cg) hit.cg = cg;
  if (e) hit.e = e;
  if (buffs.length > 0) hit.b = [...buffs];
  return hit;
}
