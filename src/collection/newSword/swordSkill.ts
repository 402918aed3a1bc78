import { SkillType } from "@/battle/records/SkillType";
import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { skillOfSword } from "./NewSwordState";

const KEYS_PER_TYPE = 1000;

/** The swords in the fight positions strike beside the hero, each under the number of its place. */
export const newSwordSkills = skillSource({
  events: [GEvent.NEW_SWORD_STAR],
  into: "newbladeSkill",
  skills: () =>
    App.ns.getAllFightSub().map((sword, place) => ({
      temp: skillOfSword(sword),
      grade: 1,
      key: SkillType.NewBlade * KEYS_PER_TYPE + place + 1,
    })),
});

/** What a sword's skill does, with the player's own figures. */
export function swordSkillText(sword: number): string {
  const { desc = "", damagep1 = 0 } = skillOfSword(sword) ?? {};
  return desc.replace("{p1}", String(damagep1 / PER_MILLE_IN_PERCENT)).replace("{p2}", String(bladeAttack()));
}

export const bladeAttack = (): number => App.player.playerAttrsInfo?.blade_atk ?? 0;
