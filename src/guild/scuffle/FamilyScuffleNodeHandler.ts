import type { DamageVO } from "@/battle/records/DamageVO";
import { MonsterNodeHandler } from "@/battle/units/MonsterNodeHandler";
import { App } from "@/core/App";
import { livesTaken } from "@/pvp/battleground/rules";
import { scuffleSkills } from "./rules";

/** A boss of the arena. A blow takes as many of its lives as the guild's guardians allow, however strong it is. */
export class FamilyScuffleNodeHandler extends MonsterNodeHandler {
  protected override bruiseDelay(hit: DamageVO, showNumbers: boolean): void {
    const isSkill = scuffleSkills().includes(hit.atkvo?.skillId ?? 0);
    super.bruiseDelay(Object.assign(hit, { v: livesTaken(isSkill, App.fs.getBuffCount()), wg: 0, cg: 0 }), showNumbers);
  }
}
