/*
 * Turns a weapon record into what a tip shows: model, power, god force, attribute text and skill.
 * Without a record it builds one from the player's current state, so both cases run through the
 * same sums.
 */
import { attrText } from "@/advance/shared/attrText";
import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { skillOfItem } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { ComConst } from "@/core/utils/ComConst";
import type { LegendWeaponDetails, LegendWeaponRecord } from "@/items/tips/tipSlots";
import { weaponRow } from "./LegendWeapon";
import { LegendTrack } from "./protocol";

/** The model of one of its appearances, which count from 1. */
export const weaponModel = (index: number): string => weaponRow()?.modulstr?.split(ComConst.SPL1)[index - 1] ?? "";

/**
 * A record may leave fields out: it then counts as grade 0, step 1 and no souls. Object keys are
 * strings, hence the `Number(soul)`.
 */
function attrsOf({ grade = 0, step = 1, ws = {} }: LegendWeaponRecord) {
  const souls = Object.entries(ws).map(([soul, soulGrade]) => App.lw.soulAttrs(Number(soul), soulGrade));
  return sumAttrs([firstOf(weaponRow()?.attrid), App.lw.gradeAttrs(grade), App.lw.stepAttrs(step), ...souls]);
}

function ownWeapon(): LegendWeaponRecord {
  const { lw } = App;
  return { index: lw.getWeaponAvatarIndex(), grade: lw.getCurGrade(), step: lw.getCurStep(), ws: lw.soulGrades() };
}

/** What a tip tells of the player's own weapon, or of the one that another has shown. */
export function describeWeapon(record = ownWeapon()): LegendWeaponDetails {
  // These sums give the god force and the text, and also the power whenever the record's `cap` is
  // missing or 0.
  const attrs = attrsOf(record);
  const skill = skillOfItem(LegendTrack.Weapon, 1, 1);
  return {
    model: weaponModel(record.index || 1),
    power: record.cap || powerOf(attrs),
    godForce: Math.round(attrs.god_force ?? 0),
    attrs: [attrText(attrs)],
    skills: skill ? [`${skill.name}：${skill.desc ?? ""}`] : [],
  };
}
