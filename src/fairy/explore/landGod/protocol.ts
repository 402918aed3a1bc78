import { push, request } from "@/core/net/messages";

export const LAND_GOD_JUMP = 151;
export const LAND_GOD_SWITCH = 32441;
/** To two more pages of his temple. */
export const LAND_LOOKS_JUMP = 32441;
export const LAND_SPIRITS_JUMP = 32442;
/** The pages of his temple. */
export const TempleTab = { Temple: 0, Looks: 1, Spirits: 2 } as const;
/** Asks for the record of his furnace. */
export const LAND_GOD_KEY = "land_god_pot";
/** A second of speed-up time. */
export const LAND_GOD_SPEED_UP = 119500003;
/** His looks in the upgrade table. The first is the god himself. */
export const LAND_GOD_TYPES = 312;
export const FIRST_LAND_GOD = 1;
/** Reached at 1, once all looks that are paid for with goods are active. */
export const LAND_LOOKS_CONDITION = 32441;
/** The page of anecdotes that tells of the spirits around him. */
export const LAND_SPIRITS = 10;
/** The privilege rows that open the places of his furnace. */
export const LAND_GOD_PLACES = 115;

export interface LandGodStars {
  /** By son type: 1 for those that are active. */
  stars?: Record<number, number>;
  /** The one that shows. */
  shown?: number;
}

export const LandGodOp = { Activate: 1, Show: 2 } as const;

export const LandGodPush = { stars: push<LandGodStars>(1112) };
export const LandGodRequest = { operate: request<[op: number, sonType: number]>(1020) };
