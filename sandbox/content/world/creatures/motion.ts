import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { type Markup, times } from "../../art/svg";
import { slowly } from "../figureSheets";
import { at, wave } from "../inking";

/** One moment of a creature, whatever its build. */
export interface Motion {
  /** Where tails and flames are in their swing, from 0 to 1. */
  phase: number;
  /** From -1 to 1: which foot is ahead. */
  stride: number;
  /** Above 0 it is flattened, below 0 stretched. */
  squash: number;
  hop: number;
  /** From -1, drawn back, to 1, at the end of its lunge. */
  lunge: number;
  /** From 0, upright, to 1, on the ground. */
  fall: number;
}

/** A creature facing right, with its feet at the origin. */
export interface Creature {
  height: number;
  /** The middle of the face, for portraits. */
  face: readonly [x: number, y: number];
  /** How far its tails reach behind it, if that is further than its body is long. */
  behind?: number;
  /** How large a portrait shows it, if it is broader than others. */
  portraitScale?: number;
  /** The top of the head, where a crown sits. */
  brow: readonly [x: number, y: number];
  /** It sinks down where it stands instead of toppling backwards. */
  collapses?: boolean;
  draw(motion: Motion): Markup;
}

export const AT_REST: Motion = { phase: 0, stride: 0, squash: 0, hop: 0, lunge: 0, fall: 0 };

const breathing = times(6, (index) => ({ ...AT_REST, phase: index / 6, squash: 0.03 * wave(index / 6) }));

const walking = times(8, (index) => {
  const stride = wave(index / 8);
  return { ...AT_REST, phase: index / 8, stride, hop: 5 * Math.abs(stride), squash: 0.05 - 0.09 * Math.abs(stride) };
});

const lunging = [-0.5, -1, 0.5, 1, 0.85, 0.4, 0.1].map((lunge, index) => ({
  ...AT_REST,
  phase: index / 7,
  lunge,
  stride: lunge,
  squash: lunge < 0 ? -0.1 * lunge : -0.04 * lunge,
  hop: index === 2 ? 9 : 0,
}));

const falling = [0.1, 0.4, 0.8, 1, 1].map((fall, index) => ({
  ...AT_REST,
  fall,
  hop: [6, 14, 8][index] ?? 0,
  squash: index === 3 ? 0.2 : 0.12 * fall,
}));

export type Repertoire = Record<string, readonly Motion[]>;

export const MOTIONS: Repertoire = {
  [AvatarConsts.ACTION_STAND]: slowly(breathing),
  [AvatarConsts.ACTION_WALK]: walking,
  [AvatarConsts.ACTION_ATTACK]: lunging,
  [AvatarConsts.ACTION_DIE]: falling,
};

const picked = (poses: readonly Motion[], ...places: number[]) => places.flatMap((place) => poses[place] ?? []);
const hops = [0, 8, 15, 28, 33].map((hop) => ({ ...AT_REST, hop, squash: hop > 0 ? -0.06 : 0.16 }));

/** Two leaps for joy, the second one higher, for a creature that is presented. */
export const LEAPING = picked(hops, 0, 1, 2, 1, 0, 0, 2, 3, 4, 3, 2, 0, 0);

const quarters = times(4, (index) => ({ ...AT_REST, phase: index / 4, squash: 0.03 * wave(index / 4) }));

/** For one who never leaves its spot: the same timing from 10 drawings in place of 26. */
export const STANDING_MOTIONS: Repertoire = {
  [AvatarConsts.ACTION_STAND]: quarters.flatMap((pose) => [pose, pose, pose]),
  [AvatarConsts.ACTION_ATTACK]: picked(lunging, 1, 1, 2, 3, 3, 5, 5),
  [AvatarConsts.ACTION_DIE]: picked(falling, 1, 1, 4, 4, 4),
};

/** For the many kinds of the far lands: 14 drawings in place of 26. */
export const PACK_MOTIONS: Repertoire = {
  ...STANDING_MOTIONS,
  [AvatarConsts.ACTION_WALK]: slowly(picked(walking, 0, 2, 4, 6)),
};

export function moving(creature: Creature, motion: Motion): string {
  const { lunge, hop, squash } = motion;
  const toppled = creature.collapses ? 0 : motion.fall;
  const x = lunge * (lunge > 0 ? 20 : 7) + toppled * creature.height * 0.35;
  const tilted = at({ turn: 9 * lunge - 78 * toppled }, creature.draw(motion));
  return at({ x, y: -hop - 20 * toppled, scale: 1 - squash, scaleX: 1 + squash }, tilted);
}
