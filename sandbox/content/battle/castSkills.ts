import { BuffClass, BuffEffectType, BuffPeriod, BuffScope, TriggerNode } from "@/battle/buffs/buffKinds";
import { DamageCode } from "@/battle/records/DamageCode";
import { SkillType } from "@/battle/records/SkillType";
import type { BuffTemp, SkillTemp } from "@/core/config/rows";
import { ComConst } from "@/core/utils/ComConst";
import { rowsBy } from "../build/defineContent";

/** Blows of these kinds land for 1. What their rows promise is dealt by a wound that follows at once. */
const WOUNDING = new Set<number | undefined>([SkillType.Big, SkillType.MagicBody, SkillType.Rotation]);

const wounds = ({ mtype, damagep1 }: SkillTemp): boolean => WOUNDING.has(mtype) && damagep1 !== undefined;

/** It has the id of its skill. */
const woundOf = ({ id, damagep1 }: SkillTemp): BuffTemp => ({
  id,
  type: BuffEffectType.Wound,
  typeP1: damagep1,
  triggerNode: TriggerNode.Dealt,
  scopeType: BuffScope.Other,
  pnltype: BuffClass.Harmful,
  periodType: BuffPeriod.Activations,
  actconValue: 100,
  num_effect: DamageCode.Turnup,
});

const withWound = (skill: SkillTemp): SkillTemp => ({
  ...skill,
  buff: [...(skill.buff ? [skill.buff] : []), skill.id].join(ComConst.SPL1),
});

/** The tables of some skills that the player or a companion casts. */
export function castSkills(skills: readonly SkillTemp[]) {
  return {
    skilltemp: rowsBy(
      "id",
      skills.map((skill) => (wounds(skill) ? withWound(skill) : skill)),
    ),
    bufftemp: rowsBy("id", skills.filter(wounds).map(woundOf)),
  };
}
