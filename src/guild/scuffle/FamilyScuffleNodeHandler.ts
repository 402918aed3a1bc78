import type { DamageVO } from "@/battle/records/DamageVO";
import { MonsterNodeHandler } from "@/battle/units/MonsterNodeHandler";
import { App } from "@/core/App";

/** A boss of the arena. A hit takes as many of its lives as the guild's guardians allow, however strong it is. */
export class FamilyScuffleNodeHandler extends MonsterNodeHandler {
  override buffDamage(hit: DamageVO): void {
    super.buffDamage(inLives(hit));
  }

  protected override bruiseDelay(hit: DamageVO, showNumbers: boolean): void {
    super.bruiseDelay(inLives(hit), showNumbers);
  }
}

const inLives = (hit: DamageVO): DamageVO => Object.assign(hit, { v: 1 + App.fs.getBuffCount(), wg: 0, cg: 0 });
