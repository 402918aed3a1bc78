import { RankType } from "@/social/ranks/RankType";
import { CampType } from "../campaign/camps";
import { CampConstType } from "../camps/protocol";

export const TOWER_FLOORS = 100;

/** The growth towers, by sub tab. */
export const TOWERS = [
  {
    type: CampType.RideTower,
    name: "ride",
    switchId: 187,
    ticket: 500402001,
    title: CampConstType.RIDE,
    rank: RankType.ride,
  },
  {
    type: CampType.BladeTower,
    name: "blade",
    switchId: 189,
    ticket: 500402002,
    title: CampConstType.BLADE,
    rank: RankType.blade,
  },
  {
    type: CampType.TalismanTower,
    name: "talisman",
    switchId: 190,
    ticket: 500402003,
    title: CampConstType.TAILSMAN,
    rank: RankType.tailsman,
  },
] as const;

export type Tower = (typeof TOWERS)[number];
export type TowerType = Tower["type"];

export const towerOf = (type: number): Tower | undefined => TOWERS.find((tower) => tower.type === type);

/** A task that asks for floors cleared, in all towers together. */
export const TowerTask = { Floors: 32301 } as const;

/** The go-to links to the towers, in their order. */
export const TOWER_JUMP = 32305;
