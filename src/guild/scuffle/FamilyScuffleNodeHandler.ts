import type { AttackVO } from "@/battle/records/AttackVO";
import type { DamageVO } from "@/battle/records/DamageVO";
import { MonsterNodeHandler } from "@/battle/units/MonsterNodeHandler";
import { App } from "@/core/App";
import { livesTaken } from "@/pvp/battleground/rules";
import { scuffleSkills } from "./rules";

/** A boss of the arena. A blow takes as many of its lives as the guild's guardians allow, however strong it is. */
export class FamilyScuffleNodeHandler extends MonsterNodeHandler {
  override bruise(attack: AttackVO, isSyn = this.isSyn): DamageVO | undefined {
    const hit = super.bruise(attack, isSyn);
    if (!hit || hit.v <= 0) return hit;
    const v = livesTaken(scuffleSkills().includes(attack.skillId), App.fs.getBuffCount());
    return Object.assign(hit, { v, wg: 0, cg: 0 });
  }
}
