/*
 * Defines three skills that a climbing team can buy: their ids, battle rows, effects and bar
 * icons. The ids in TeamSkill are the shared key, from which rows, effect entries and icon names
 * are made, and the dungeon recipes price the skills by the same ids. Thunder and swords are map
 * skills with a hit effect; revival is passive and has no effect entry.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillFamily, skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../build/defineContent";

/**
 * The three skills take this family and the next two. Effects and icons go by family, so content
 * using one of these numbers again would share them.
 */
const FIRST_FAMILY = SkillType.MapSkill * 1000 + 121;

/** What can be bought during a climb. */
export const TeamSkill = {
  thunder: skillIdOf(FIRST_FAMILY, 1),
  swords: skillIdOf(FIRST_FAMILY + 1, 1),
  revival: skillIdOf(FIRST_FAMILY + 2, 1),
};

/**
 * Object keys become strings, which is why the ids pass through Number again before skillFamily
 * names the icon files.
 */
const ICONS = {
  [TeamSkill.thunder]: skillIcon("lightning-storm", "cyan"),
  [TeamSkill.swords]: skillIcon("sword-array", "gold"),
  [TeamSkill.revival]: skillIcon("phoenix", "jade"),
};

/**
 * damagep1 is in tenths of a percent, as the texts show: 4000 reads 400% and 9000 reads 900%.
 * Change the number and its text together.
 */
export default defineContent({
  tables: {
    skilltemp: rowsBy("id", [
      {
        id: TeamSkill.thunder,
        mtype: SkillType.MapSkill,
        name: "天雷引",
        cd: 15,
        atkcount: 6,
        damagep1: 4000,
        desc: "引下天雷，对至多6个敌人造成<font color=#41ff28>400%</font>伤害。",
      },
      {
        id: TeamSkill.swords,
        mtype: SkillType.MapSkill,
        name: "剑雨倾城",
        cd: 25,
        atkcount: 6,
        damagep1: 9000,
        desc: "剑落如雨，对至多6个敌人造成<font color=#41ff28>900%</font>伤害。",
      },
      {
        id: TeamSkill.revival,
        mtype: SkillType.Passive,
        name: "回春术",
        desc: "让队中所有倒下的道友立即复活。",
      },
    ]),
  },
  staticData: {
    SKILL_INFO: {
      [skillFamily(TeamSkill.thunder)]: {
        action: "aII",
        atktype: "bruise",
        cast: "cast_thunder",
        attack: "skill_thunder",
        bruise: "hit_thunder",
        bruiseDelay: 280,
        atkrange: 320,
        shakeRate: 100,
        shakeRange: 3,
        shakeTime: 240,
      },
      [skillFamily(TeamSkill.swords)]: {
        action: "aII",
        atktype: "bruise",
        cast: "cast_swords",
        attack: "skill_swords",
        bruise: "hit_spark",
        bruiseDelay: 320,
        atkrange: 360,
        shakeRate: 100,
        shakeRange: 4,
        shakeTime: 240,
      },
    },
  },
  files: Object.fromEntries(
    Object.entries(ICONS).map(([skill, icon]) => [IconManager.getSkillBarIconById(skillFamily(Number(skill))), icon]),
  ),
});
