/*
 * Holds the static data for how skills are shown, with no logic beyond deriving a few entries. One
 * list of three plain cuts feeds three keys, so an edit to it keeps them in step. The other two
 * tables are keyed by skill family. Members of `InlaidSkill` and `RareSkill` serve as keys
 * directly, because skills.ts builds its row ids from them, while members of `BossSkill` are row
 * ids there and have to pass through `skillFamily` first. Whoever starts from a row id looks up
 * `skillFamily(id)`, as skillTexts.test.ts does for titles.
 */
import { type SkillShow, skillFamily } from "@/battle/records/skillTables";
import { defineContent } from "../build/defineContent";
import { BossSkill, InlaidSkill, RareSkill } from "./sampleSkills";

/** A combination of three cuts, of which the last one throws the foe back. */
const PLAIN_ATTACKS: SkillShow[] = [
  { action: "aI", attack: "slash_1", bruise: "hit_spark", bruiseDelay: 180 },
  { action: "aII", attack: "slash_2", bruise: "hit_spark", bruiseDelay: 180 },
  { action: "aI", attack: "slash_3", bruise: "hit_spark", bruiseDelay: 220, repel: 12 },
];

/**
 * Only the range differs between skills; rate and time are the same for each. The result is spread
 * into an entry, so `shake(5)` adds `shakeRate: 100, shakeRange: 5, shakeTime: 240`. It stands
 * first there, which lets a field written after it override one of the three. Entries without it
 * have none of these fields.
 */
const shake = (shakeRange: number) => ({ shakeRate: 100, shakeRange, shakeTime: 240 });

/**
 * The bare variant of the cuts keeps just `action` and `bruiseDelay`, so the third becomes `aI`
 * with 220 and loses its `repel`. For the swords, `multirate` and `multidelay` have four entries
 * each, and the rates add up to 100. Each `title` is also a key in skillTitles.ts, and the test
 * fails for an inlaid skill without one. Boss entries have `atkDis` instead of `atkrange`, and
 * neither `action` nor `title`.
 */
export default defineContent({
  staticData: {
    SKILL_INFO_COMMON: PLAIN_ATTACKS,
    SKILL_INFO_COMMON_NONE: PLAIN_ATTACKS.map(({ action, bruiseDelay }) => ({ action, bruiseDelay })),
    SKILL_INFO_COMMON_LENGTH: PLAIN_ATTACKS.length,

    SKILL_INFO: {
      [InlaidSkill.flame]: {
        action: "aII",
        title: "skill_flame",
        atktype: "shoot",
        attack: "skill_flame",
        bruise: "hit_flame",
        bruiseDelay: 260,
        atkrange: 220,
      },
      [InlaidSkill.frost]: {
        action: "aI",
        title: "skill_frost",
        atktype: "impale",
        attack: "skill_frost",
        bruise: "hit_frost",
        bruiseDelay: 260,
        atkrange: 260,
        repel: 20,
      },
      [InlaidSkill.thunder]: {
        ...shake(3),
        action: "aII",
        title: "skill_thunder",
        atktype: "bruise",
        cast: "cast_thunder",
        attack: "skill_thunder",
        bruise: "hit_thunder",
        bruiseDelay: 280,
        atkrange: 260,
      },
      [InlaidSkill.swords]: {
        ...shake(4),
        action: "aII",
        title: "skill_swords",
        atktype: "bruise",
        cast: "cast_swords",
        attack: "skill_swords",
        bruise: "hit_spark",
        bruiseDelay: 320,
        multirate: [20, 20, 20, 40],
        multidelay: [0, 110, 220, 350],
        atkrange: 320,
      },
      [RareSkill.gale]: {
        action: "aI",
        title: "skill_gale",
        attack: "skill_gale",
        bruise: "hit_spark",
        bruiseDelay: 220,
        atkrange: 260,
        repel: 30,
      },
      [RareSkill.venom]: {
        action: "aI",
        title: "skill_venom",
        atktype: "bruise",
        attack: "boss_venom",
        bruiseDelay: 300,
        atkrange: 260,
      },
      [RareSkill.golden]: {
        ...shake(3),
        action: "aII",
        title: "skill_golden",
        atktype: "bruise",
        attack: "skill_golden",
        bruise: "hit_spark",
        bruiseDelay: 240,
        atkrange: 300,
      },
      [RareSkill.meteor]: {
        ...shake(5),
        action: "aII",
        title: "skill_meteor",
        atktype: "parabola",
        attack: "boss_meteor",
        trail: ["boss_meteor_trail"],
        bruise: "hit_shadow",
        bruiseDelay: 320,
        atkrange: 320,
      },
    },

    BOSS_SKILL_INFO: {
      [skillFamily(BossSkill.quake)]: { ...shake(6), attack: "boss_quake", bruiseDelay: 300, atkDis: 0, atkscale: 1.4 },
      [skillFamily(BossSkill.venom)]: { atktype: "bruise", attack: "boss_venom", bruiseDelay: 300, atkDis: 130 },
      [skillFamily(BossSkill.breath)]: {
        atktype: "shoot",
        attack: "boss_breath",
        bruise: "hit_flame",
        bruiseDelay: 260,
        atkDis: 130,
      },
      [skillFamily(BossSkill.meteor)]: {
        ...shake(5),
        atktype: "parabola",
        attack: "boss_meteor",
        trail: ["boss_meteor_trail"],
        bruise: "hit_shadow",
        bruiseDelay: 320,
        atkDis: 140,
        atkscale: 1.2,
      },
      [skillFamily(BossSkill.frost)]: {
        atktype: "impale",
        attack: "skill_frost",
        bruise: "hit_frost",
        bruiseDelay: 260,
        atkDis: 130,
      },
      [skillFamily(BossSkill.thunder)]: {
        ...shake(3),
        atktype: "bruise",
        attack: "skill_thunder",
        bruise: "hit_thunder",
        bruiseDelay: 280,
        atkDis: 130,
      },
      [skillFamily(BossSkill.crescent)]: {
        atktype: "shoot",
        attack: "skill_flame",
        bruise: "hit_flame",
        bruiseDelay: 260,
        atkDis: 130,
      },
      [skillFamily(BossSkill.needles)]: {
        ...shake(4),
        atktype: "bruise",
        attack: "skill_swords",
        bruise: "hit_spark",
        bruiseDelay: 320,
        atkDis: 130,
        atkscale: 1.2,
      },
    },
  },
});
