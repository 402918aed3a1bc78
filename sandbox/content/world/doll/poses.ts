import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { type Markup, type Point, polar, times } from "../../art/svg";
import { slowly } from "../figureSheets";
import { at, wave } from "../inking";

/** How the doll is seen in one of the five art directions. Angles are degrees, clockwise from straight up. */
export interface View {
  direction: number;
  /** How far it has turned to the right: 0 square on, 1 in profile. */
  turn: number;
  fromBehind: boolean;
  /** Where on the screen its blows go. */
  aim: number;
}

export const THREE_QUARTERS: View = { direction: AvatarConsts.R_B, turn: 0.5, fromBehind: false, aim: 112 };

export const VIEWS: readonly View[] = [
  { direction: AvatarConsts.B_B, turn: 0, fromBehind: false, aim: 150 },
  THREE_QUARTERS,
  { direction: AvatarConsts.R_R, turn: 1, fromBehind: false, aim: 90 },
  { direction: AvatarConsts.R_T, turn: 0.6, fromBehind: true, aim: 62 },
  { direction: AvatarConsts.T_T, turn: 0, fromBehind: true, aim: 35 },
];

export type Mood = "calm" | "blink" | "fierce" | "fallen";

export interface Pose {
  /** The sword arm, the blade and the free arm. */
  arm: number;
  blade: number;
  freeArm: number;
  /** The tilt of all above the feet, the step towards the foe, and the height off the ground. */
  lean: number;
  advance: number;
  hop: number;
  /** How far the head sinks, as in breathing out. */
  nod: number;
  /** From -1 to 1: which foot is ahead. */
  stride: number;
  /** Where hair and hems are in their swing (0 to 1), and how hard the air pulls at them. */
  phase: number;
  wind: number;
  mood: Mood;
  /** The blade's angle a moment ago, if it leaves a streak. */
  streakFrom?: number;
  /** From 0, upright, to 1, on the ground. */
  fall: number;
}

export const AT_EASE: Pose = {
  arm: 128,
  blade: 42,
  freeArm: 208,
  lean: 0,
  advance: 0,
  hop: 0,
  nod: 0,
  stride: 0,
  phase: 0,
  wind: 0,
  mood: "calm",
  fall: 0,
};

const breaths = times(8, (index): Pose => {
  const phase = index / 8;
  const swell = wave(phase);
  return { ...AT_EASE, phase, nod: 0.9 * swell, arm: 128 + 3 * swell, blade: 42 + 2 * swell, freeArm: 208 - 3 * swell };
});

/** Two breaths, the second beginning with a blink. */
export const STANDING = [...slowly(breaths), { ...AT_EASE, mood: "blink" as const }, ...slowly(breaths).slice(1)];

function running({ turn }: View): Pose[] {
  return times(8, (index) => {
    const phase = index / 8;
    const stride = wave(phase);
    const arms = { arm: 130 + 14 * stride, blade: 56 + 7 * stride, freeArm: 226 + 24 * stride };
    return { ...AT_EASE, ...arms, phase, stride, wind: 1, lean: 7 * turn + stride, hop: 3.5 * Math.abs(stride) };
  });
}

/** The arm and the blade are given from the aim. */
type Beat = readonly [arm: number, blade: number, thrust: number, hop: number, streakFrom?: number];

const CLEAVE: readonly Beat[] = [
  [-40, -85, -0.3, 0],
  [-58, -112, -0.6, 4],
  [-15, -25, 0.7, 3, -125],
  [22, 32, 1, 0, -85],
  [30, 44, 0.9, 0, 5],
  [24, 15, 0.55, 0],
  [18, -35, 0.2, 0],
];

const UPPERCUT: readonly Beat[] = [
  [35, 30, -0.2, 0],
  [55, 72, -0.4, 0],
  [5, 0, 0.8, 4, 72],
  [-40, -62, 0.9, 11, 45],
  [-52, -84, 0.6, 12, -40],
  [-30, -78, 0.35, 6],
  [0, -68, 0.1, 0],
];

function swing(beats: readonly Beat[], { aim, turn }: View): Pose[] {
  return beats.map(([arm, blade, thrust, hop, streakFrom], index) => ({
    ...AT_EASE,
    arm: aim + arm,
    blade: aim + blade,
    streakFrom: streakFrom === undefined ? undefined : aim + streakFrom,
    freeArm: 225 + 40 * thrust,
    lean: thrust * (3 + 8 * turn),
    advance: 9 * thrust,
    hop,
    stride: thrust,
    phase: index / beats.length,
    wind: Math.abs(thrust),
    mood: "fierce",
  }));
}

const FALLING = [0.08, 0.3, 0.65, 1, 0.94, 1].map(
  (fall, index): Pose => ({
    ...AT_EASE,
    fall,
    hop: [3, 12, 10, 0, 3][index] ?? 0,
    arm: 90 + 75 * fall,
    blade: 40 + 150 * fall,
    freeArm: 260 - 50 * fall,
    mood: "fallen",
  }),
);

/** The poses of every action, by its key. */
export function actionsOf(view: View): Record<string, readonly Pose[]> {
  return {
    [AvatarConsts.ACTION_STAND]: STANDING,
    [AvatarConsts.ACTION_WALK]: running(view),
    [AvatarConsts.ACTION_ATTACK_I]: swing(CLEAVE, view),
    [AvatarConsts.ACTION_ATTACK_II]: swing(UPPERCUT, view),
    [AvatarConsts.ACTION_DIE]: FALLING,
  };
}

// The joints, which every layer shares so that any weapon fits any body.

export const ARM_LENGTH = 23;

export function shoulder({ turn }: View, side: 1 | -1): Point {
  return [side * (11 - 4 * turn), -50];
}

export function swordHand(view: View, pose: Pose): Point {
  return polar(...shoulder(view, 1), ARM_LENGTH, pose.arm);
}

export function headCentre({ turn }: View, { nod }: Pose): Point {
  return [1.5 * turn, -80 + nod];
}

/** Moves a layer as the whole figure moves. */
export function posed({ aim }: View, { advance, hop, lean, fall }: Pose, ...layer: Markup[]): string {
  const [x, y] = polar(0, 0, advance, aim);
  return at({ x: x + 46 * fall, y: y / 2 - hop - 6 * fall, turn: lean - 80 * fall }, layer);
}
