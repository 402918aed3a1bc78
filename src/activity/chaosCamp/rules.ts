import type { AttributeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { guardNumber } from "@/pve/modes/floors/rules";
import { ActivityType } from "../model/ActivityType";
import type { FunnyCondVo } from "../model/protocol";

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** The boss of the chaos camp's present floor. `floor` counts the floors behind the player. */
    boss?: ChaosBoss;
    /** The great prize of the treasure hunt's round, as "id_count", and what the round has brought so far. */
    big?: string;
    rd?: string[];
    /** The step of the chaos draw, from 1, and the great prizes that it has brought. */
    step?: number;
    won?: number[];
    /** What the camp's tasks count, by `ChaosTask`. */
    counts?: Record<number, number>;
  }
}

export interface ChaosBoss {
  wounds: number;
  /** The most damage that the player has done in one fight. */
  best: number;
}

/** The entry group of the camp's pages. */
export const CHAOS_GROUP = 31;

/** The chaos draw's row in the luck table. */
export const CHAOS_LUCK = ActivityType.ChaosDraw;

export const ChaosGoods = { ticket: 300_133_051, crystal: 300_133_052 } as const;

/** What a request on the camp asks for. */
export const ChaosOp = { Claim: 1, Sweep: 2, Overpower: 3 } as const;

export const HuntOp = { NextRound: 2 } as const;

/** What a task counts: the `p3` of its condition. */
export const ChaosTask = { Login: 1, Floors: 2, Fights: 3, Draws: 4 } as const;

/** So many floors have a row of their own; those beyond are like the last. */
export const chaosCamps = (): CampTemp[] => campsOfType(CampType.Chaos);

export function campOfFloor(floor: number): CampTemp | undefined {
  const camps = chaosCamps();
  return camps[Math.min(floor, camps.length) - 1];
}

const GREAT_FLOOR = 10;

/** Every tenth floor gives chests. This is the next of them, the floor to fight now included. */
export const nextGreatFloor = (floor: number): number => Math.ceil(floor / GREAT_FLOOR) * GREAT_FLOOR;

/** The number of the guard who stands on a floor. */
export const chaosGuard = (floor: number): number => guardNumber(campOfFloor(floor) ?? {}, floor);

/** Up to a floor, the life of the bosses grows by this rate with each floor above another. */
const GROWTH = [
  { to: 30, above: 1, rate: 1.08263673 },
  { to: 60, above: 30, rate: 1.0372992 },
  { to: 100, above: 60, rate: 1.03055688 },
  { to: 200, above: 100, rate: 1.01104669 },
  { to: Number.POSITIVE_INFINITY, above: 100, rate: 1.01622459 },
];

export function getAttrHp(camp: Pick<CampTemp, "attrid"> | undefined, floor: number): number {
  const attributes: AttributeTemp | undefined = TemplateManager.getRow("attrtemp", camp?.attrid ?? 0);
  const band = GROWTH.find(({ to }) => floor <= to);
  const factor = floor > 1 && band ? band.rate ** (floor - band.above) : 1;
  return (attributes?.hp ?? 0) * factor;
}

export const chaosLife = (floor: number): number => Math.round(getAttrHp(campOfFloor(floor), floor));

const GOD_FORCE = { first: 20, perFloor: 5 };

/** Whoever has so much god force fells the floor's boss without a fight. */
export const godForceToKill = (floor: number): number => GOD_FORCE.first + GOD_FORCE.perFloor * floor;

const MOST_CRYSTALS = 10;

/** What an attempt brings: the more of the boss's life it takes, the more. */
export const crystalsFor = (damage: number, life: number): number =>
  1 + Math.floor((MOST_CRYSTALS - 1) * Math.min(1, damage / Math.max(1, life)));

interface Prize {
  conditionList: readonly Partial<FunnyCondVo>[];
}

/** The round of the treasure hunt that a prize lies in, from 1. */
export const roundOfPrize = ({ conditionList: [condition] }: Prize): number => condition?.p3 || 1;

export const isBigPrize = ({ conditionList: [condition] }: Prize): boolean => condition?.p2 === 1;

export const chaosBigKey = (step: number): string => `chaos_big_${step}`;
export const chaosPoolsName = (step: number): string => `CHAOS_POOLS_${step}`;
export const CHAOS_STEPS = 3;
