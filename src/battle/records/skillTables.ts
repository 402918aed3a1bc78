import type { SkillTemp } from "@/core/config/rows";
import { ComConst } from "@/core/utils/ComConst";

declare module "@/core/config/rows" {
  /** One level of one skill. Its id is the family key times 1,000 plus the level. */
  interface SkillTemp {
    /** A `SkillType`. */
    mtype: number;
    desc?: string;
    icon?: number;
    /** The cooldown in seconds. */
    cd?: number;
    /** The most targets of one cast. */
    atkcount?: number;
    /** The share of the attack that it deals, in per mille, and its two flat amounts. */
    damagep1?: number;
    damagep2?: number;
    damagep3?: number;
    /** A list of buff ids. */
    buff?: string;
    sort?: number;
    /** The sound of an inlaid skill; the effect of a treasure skill. */
    modul?: string;
    /** The element; for a treasure skill the companion's slot, for a transformation the power that it needs. */
    p1?: number;
    p2?: number;
    p5?: string;
  }
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By family key. */
    SKILL_INFO: Readonly<Record<number, SkillShow>>;
    /** By family key. */
    BOSS_SKILL_INFO: Readonly<Record<number, SkillShow>>;
    /** The plain attacks, by `atkIndex`. */
    SKILL_INFO_COMMON: readonly SkillShow[];
    /** The same without effects. */
    SKILL_INFO_COMMON_NONE: readonly SkillShow[];
    SKILL_INFO_COMMON_LENGTH: number;
  }
}

/** How an attack looks, when it lands and whom it reaches. Times are in milliseconds, distances in pixels. */
export interface SkillShow {
  /** The figure's action; with `actType` 1 it lasts as long as the attack. */
  action?: string;
  actType?: number;
  /** The time until the next attack. */
  atkfre?: number;
  /** The caster vanishes for that time, and comes back so far towards the target. */
  vanishTime?: number;
  teleport?: number;

  // Effects: at the caster, of the attack itself, along an arc, and on the target
  cast?: string;
  attack?: string;
  trail?: readonly string[];
  bruise?: string;
  /** How the attack effect gets to the target; without a kind it plays at the caster. */
  atktype?: "mage" | "shoot" | "impale" | "parabola" | "bruise";
  /** The name over the caster's head, and the portrait that sweeps across the screen. */
  title?: string;
  bust?: string;

  /** The chance in percent that the screen shakes. */
  shakeRate?: number;
  shakeRange?: number;
  shakeTime?: number;
  shake?: number;

  bruiseDelay?: number;
  bruiseMaxDelay?: number;
  /** Splits the number into pieces: the percent and the delay of each. */
  multirate?: readonly number[];
  multidelay?: readonly number[];

  atkshape?: number;
  atkrange?: number;
  repel?: number;
  /** Where a boss's warning circle lies, and its scale. */
  atkDis?: number;
  atkscale?: number;
}

const LEVELS_PER_FAMILY = 1000;

/** Plain attacks have no row; they are reported under this id plus their index. */
export const PLAIN_ATTACK_ID = 10000;

/** What all levels of a skill share: its `SkillType` times 1,000 plus its number. */
export function skillFamily(skillId: number): number {
  return Math.floor(skillId / LEVELS_PER_FAMILY);
}

/** Level 0 is the base id, to which a growth system adds its level. */
export function skillIdOf(family: number, level: number): number {
  return family * LEVELS_PER_FAMILY + level;
}

export function skillBuffIds(temp: SkillTemp | undefined): number[] {
  return temp?.buff ? temp.buff.split(ComConst.SPL1).map(Number) : [];
}
