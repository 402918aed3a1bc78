import { clamp } from "@/engine/math";
import type { Plays } from "../plays";

declare module "@/core/config/Tables" {
  interface Tables {
    /** The clouds that players jump across. */
    jumptemp: JumpTemp;
  }
}
declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    jump?: JumpRun;
  }
}

export interface JumpTemp {
  id: number;
  /** Its second field is the number of the cloud's picture. */
  uires: string;
}

/** `actData.p1` of the activity counts the clouds that have been reached. */
export interface JumpRun {
  plays: Plays;
  /** The number of the next jump, which also decides where its cloud lies. */
  randomId: number;
}

/** The entry group of the jump game and what belongs to it. */
export const JUMP_GROUP = 37;
/** One more play. */
export const JUMP_ITEM = 500_402_700;
export const JUMP_ITEM_KIND = 32_370;

export const JumpStep = { Ended: 1 } as const;
export const JumpResult = { Missed: 0, Landed: 1 } as const;

/** A landing counts up to so far from the cloud's centre, which is where its rim is. */
export const HIT_RADIUS = 60;
/** How steeply the way to the next cloud rises. */
export const TAN_ANGLE = 0.556047197640118;
export const JUMP_MS = 400;
export const SHIFT_MS = 600;
export const LONGEST_JUMP = 340;

/** At first any steady press reaches the next cloud. By cloud 80 each distance asks for its own. */
const FIRST = { minDistance: 150, maxDistance: 250, speed: 0.2 };
const LAST = { minDistance: 95, maxDistance: 258, speed: 0.42 };
const HARDEST_AT = 80;
const TAUGHT = 3;

export interface Leap {
  /** 1 to the right, -1 to the left. */
  direction: 1 | -1;
  /** How far away the cloud lies, horizontally. */
  distance: number;
}

function ease(key: keyof typeof FIRST, layer: number): number {
  return FIRST[key] + (LAST[key] - FIRST[key]) * clamp(layer / HARDEST_AT, 0, 1);
}

/** Where the next cloud lies. */
export function leapTo(randomId: number, layer: number): Leap {
  const share = (Math.floor(randomId / 2) % 101) / 100;
  const [nearest, farthest] = [ease("minDistance", layer), ease("maxDistance", layer)];
  return { direction: randomId % 2 === 0 ? 1 : -1, distance: Math.round(nearest + share * (farthest - nearest)) };
}

/** On the way to the first clouds, the player is shown when to let go. */
export const isTaught = (layer: number): boolean => layer < TAUGHT;

/** How long a press takes to charge the longest jump. */
export const chargeMs = (layer: number): number => LONGEST_JUMP / ease("speed", layer);

/** Jumps go along the line to the cloud's centre, so only their length can be wrong. */
export const hasLanded = (jumped: number, distance: number): boolean =>
  Math.abs(jumped - distance) * Math.hypot(1, TAN_ANGLE) <= HIT_RADIUS;
