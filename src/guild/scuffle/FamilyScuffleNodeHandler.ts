import type { DamageVO } from "@/battle/records/DamageVO";
import { MonsterNodeHandler } from "@/battle/units/MonsterNodeHandler";
import { App } from "@/core/App";
import { livesTaken } from "@/pvp/battleground/rules";
import { scuffleSkills } from "./rules";

/** A boss of the arena. A hit takes as many of its lives as the guild's guardians allow, however strong it is. */
export class FamilyScuffleNodeHandler extends MonsterNodeHandler {
  override buffDamage(hit: DamageVO): void {
    super.buffDamage(inLives(hit));
  }

  protected override bruiseDelay(hit: DamageVO, showNumbers: boolean): void {
    super.bruiseDelay(inLives(hit), showNumbers);
  }
}

function inLives(hit: DamageVO): DamageVO {
  const isSkill = scuffleSkills().includes(hit.atkvo?.skillId ?? 0);
  return Object.assign(hit, { v: livesTaken(isSkill, App.fs.getBuffCount()), wg: 0, cg: 0 });
}
