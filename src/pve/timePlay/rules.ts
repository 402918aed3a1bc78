import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap } from "@/core/config/configParsers";
import { sumOf } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { type CampTemp, CampType } from "../campaign/camps";
import { templatePower } from "../modes/floors/rules";
import { type CampProgress, OutputCamps } from "../outputCamps/rules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By map id, the goods that a boss of time takes for each attempt. */
    SPACE_TIME_BOSS_CSWEEP_COUNT: Record<number, number>;
  }
}
ConfigManager.instance.define("SPACE_TIME_BOSS_CSWEEP_COUNT", asNumberMap);

export const ticketOf = ({ mapid }: CampTemp): number | undefined =>
  ConfigManager.instance.getDataByName("SPACE_TIME_BOSS_CSWEEP_COUNT")?.[mapid];

/** The camps of the three worlds, whose output the companions of the up selection raise. */
export class TimeCamps extends OutputCamps {
  constructor(
    progress: CampProgress,
    second: () => number,
    private readonly rate: () => number,
  ) {
    super(CampType.TimeSpace, progress, second);
  }

  protected override get bonus(): number {
    return this.rate();
  }
}

// The up selection

export const UP_PLACES = 5;

/** An open slot; `card` is 0 while it is empty. */
export interface UpSlot {
  slot: number;
  card: number;
  power: number;
}

/** The slot that a newcomer takes: an empty one, or that of the weakest. */
export function slotToTake(slots: readonly UpSlot[]): UpSlot | undefined {
  const [first, ...others] = slots;
  return first && others.reduce((weakest, slot) => (slot.power < weakest.power ? slot : weakest), first);
}

/** In per mille. The page tells whole percents, where even the weakest helper is to show. */
const OF_ONE = { least: 10, most: 80 };
const POWER_ROOT = 5;

const rateOfOne = (power: number): number =>
  power > 0 ? Math.min(OF_ONE.most, OF_ONE.least + Math.floor(Math.sqrt(power) / POWER_ROOT)) : 0;

/** In per mille; an empty slot has no power. */
export const upRate = (powers: readonly number[]): number => sumOf(powers, rateOfOne);

// The bosses

/** The rank that their bar and page give them, as in `hp_title_5`. */
export const BOSS_TITLE = 5;

const HIT = { share: 0.1, weakest: 0.2, strongest: 3 };

/** What a single hit does without a fight: the stronger the player for this floor, the more. */
export function hitDamage(camp: CampTemp, floor: number, { power, life }: { power: number; life: number }): number {
  const strength = clamp(power / Math.max(1, templatePower(camp, floor)), HIT.weakest, HIT.strongest);
  return Math.ceil(life * HIT.share * strength);
}

/** The preview key of what a fallen boss gives. */
export const bossFloorKey = ({ pre }: CampTemp, floor: number): string => `${pre}_${floor}`;

export const bossFloors = ({ sp2 }: CampTemp): number => Number(sp2 ?? 0);

/** What the places of each boss's list earn. */
export const BOSS_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 50], preview: "time_boss_rank" };

// The dial of a world

export const Sector = { Camps: 1, Boss: 2, Fight: 3 } as const;
export type Sector = (typeof Sector)[keyof typeof Sector];

const EDGES = { fight: 90.5, boss: 198.5, camps: 339.5 };
const FULL_TURN = 360;

/** The sector in a direction from the middle of the dial. Degrees run clockwise, from the right. */
export function sectorAt(x: number, y: number): Sector {
  const degrees = ((Math.atan2(y, x) * 180) / Math.PI + FULL_TURN) % FULL_TURN;
  if (degrees > EDGES.camps || degrees < EDGES.fight) return Sector.Fight;
  return degrees < EDGES.boss ? Sector.Boss : Sector.Camps;
}
