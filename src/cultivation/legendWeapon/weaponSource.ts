/*
 * Offers the weapon's skill as a skill source, or none while the weapon is not active.
 */
import { type OwnedSkill, skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { ComConst } from "@/core/utils/ComConst";
import { weaponRow } from "./LegendWeapon";
import { LegendTrack } from "./protocol";

function weaponSkill(): OwnedSkill[] {
  if (!App.lw.isActWeapon()) return [];
  const effects = String(weaponRow()?.p5 ?? "").split(ComConst.SPL1);
  // Appearances count from 1 and the list from 0, so appearance 2 takes the second part. Index 0
  // or an empty part gives undefined.
  const eff = effects[App.lw.getWeaponAvatarIndex() - 1] || undefined;
  return [{ temp: skillOfItem(LegendTrack.Weapon, 1, 1), grade: 1, eff }];
}

/** The skill of the legend weapon, whose effect follows its appearance. */
export const weaponSource = skillSource({
  events: [GEvent.LEGENDWEAPON_MAINIFNO],
  into: "takeSkill",
  skills: weaponSkill,
});
