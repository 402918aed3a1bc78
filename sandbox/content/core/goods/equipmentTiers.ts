import { FIRST_SERIES_STEPS } from "@/core/player/rebirth";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { chapterTowards, firstGradeOf } from "../../cultivation/rebirthCurve";
import type { Weapon } from "../../world/doll/weapon";
import { lookOf, modelsOf, REBIRTH_LOOKS } from "./rebirthLooks";

export interface EquipmentTier {
  material: string;
  needgrade: number;
  /** The rebirth grade that it takes to wear it. */
  step?: number;
  strength: number;
  /** The models that the armour and the sword give the figure. */
  clothes: string;
  weapon: string;
  /** What the sword looks like where it is pictured by itself. */
  sword?: Weapon;
}

/** Passers-by wear the same clothes and weapons, so these need no art of their own. */
const BY_LEVEL: readonly EquipmentTier[] = [
  { material: "青铜", needgrade: 0, strength: 1, clothes: "101", weapon: "201" },
  { material: "玄铁", needgrade: 30, strength: 3, clothes: "102", weapon: "202" },
  { material: "星陨", needgrade: 80, strength: 8, clothes: "103", weapon: "203" },
];

/**
 * One for each stage of rebirth, from the first. All are better than what levels alone bring, so that being reborn never
 * costs a player his loot, and they grow as the power of a careful player does.
 */
const BY_REBIRTH: readonly [material: string, strength: number][] = [
  ["碧玉", 8.5],
  ["寒晶", 11],
  ["雷铁", 14],
  ["炎金", 18],
  ["龙鳞", 22],
  ["月银", 27],
  ["凤翎", 33],
  ["曜金", 39],
  ["琉璃", 46],
  ["紫宸", 54],
  ["丹霄", 62],
  ["碧落", 71],
  ["玄穹", 81],
  ["清微", 91],
  ["瑶光", 102],
  ["万象", 114],
  ["太清", 126],
  ["无量", 139],
];

/** From the weakest. */
export const TIERS: readonly EquipmentTier[] = [
  ...BY_LEVEL,
  ...BY_REBIRTH.map(([material, strength], index) => {
    const step = firstGradeOf(index + 1);
    // Levels run out on the way through the peak stages.
    const needgrade = LEVELS_PER_CHAPTER * chapterTowards(Math.min(step, FIRST_SERIES_STEPS + 1));
    const look = lookOf(index);
    return { material, strength, step, needgrade, sword: REBIRTH_LOOKS[look]?.weapon, ...modelsOf(look) };
  }),
];

/** What a tier costs to make goes by this. It rises evenly once tiers follow one another quickly. */
export const effortOf = (tier: number): number => tier * Math.min(tier, BY_LEVEL.length);
