/*
 * Supplies two drawn frames, two texts and the fixed numbers for speeds, distances and default
 * blows in battle. Nothing is computed at run time except the four `SKILL_PVP` entries, which
 * differ only in their `attack`.
 */
import { alpha, BLACK } from "../art/color";
import { picture } from "../art/picture";
import { circle, ellipse } from "../art/svg";
import { defineContent } from "../build/defineContent";

/**
 * The radius of 26 is half of the frame's 52, so the disc just touches its edges.
 */
const skillCover = picture(52, 52, () => circle(26, 26, 26, { fill: alpha(BLACK, 0.55) }));

const RING = 0xffd76a;
/**
 * The inner ellipse lies over the outer, so their translucent fills add up towards the middle.
 */
const footCircle = picture(160, 140, () => [
  ellipse(80, 100, 62, 28, { fill: alpha(RING, 0.2), stroke: RING, "stroke-width": 3 }),
  ellipse(80, 100, 48, 21, { fill: alpha(RING, 0.15), stroke: alpha(RING, 0.7), "stroke-width": 1.5 }),
]);

export default defineContent({
  texts: { skilltool1: "技能冷却中", skill_transform: "变身" },
  sheets: {
    main: { group: "main", frames: { skill_cover: skillCover } },
    map: { frames: { map_foot_circle: footCircle } },
  },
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
