import { push, request } from "@/core/net/messages";
import type { CampProgress } from "../outputCamps/rules";

/** The areas of the gods' space, each a chain of camps. So far there is one. */
export const SpaceArea = { First: 1 } as const;

/** Asks for so many cleared camps of the first area. */
export const CLEARED_CAMPS = 112;

/** The link to the camps. */
export const SPACE_JUMP = 32551;

/** Where the player stands in the draw of the gods' space. */
export interface SpaceDraw {
  /** The present step, from 1. */
  floor: number;
  /** By step: the places, from 1, whose grand prizes have been won. */
  won: Record<number, number[]>;
  /** The grand prizes that the step still holds. */
  left: number;
}

export const SpacePush = {
  draw: push<SpaceDraw>(1307),
  expedition: push<CampProgress>(1311),
};

export const SpaceOp = { Collect: 2, Sweep: 3 } as const;

export const SpaceRequest = {
  /** Collects what an area has put out, or clears the next floor of a camp by power alone. */
  expedition: request<[op: number, areaOrCamp: number]>(1151),
};
