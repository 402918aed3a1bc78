import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: { skilltool1: "技能冷却中" },
  staticData: {
    ROLE_SPEED: 4,
    NPC_SPEED: 2,
    ROLE_ATTACK_DIS: 135,
    NPC_ATTACK_DIS: 110,
    ACTIN_FLASH_SPEED: 14,
    ATTACK_CONT: 3,

    DAMAGE_DEFAULT_DISTANCE: 110,
    DAMAGE_BOSS_DISTANCE: 170,
    DAMAGE_NPC_DISTANCE: 100,
    DAMAGE_MULT: true,
    DAMAGE_MULTIRATE: [100],
    DAMAGE_MULTIDELAY: [0],

    SKILL_PVP: ["slash_1", "slash_2", "slash_1", "slash_3"].map((attack) => ({
      action: "aI",
      attack,
      bruise: "hit_spark",
      bruiseDelay: 220,
    })),
    MONSTER_SKILL_PVP: [{ action: "a", bruise: "hit_spark", bruiseDelay: 260 }],
  },
});
