import { GMath } from "@/core/utils/GMath";
import { AvatarConsts, type Direction } from "./AvatarConsts";

const { B_B, R_B, R_R, R_T, T_T, L_T, L_L, L_B, DIR_NUM } = AvatarConsts;
const HALF_TURN = DIR_NUM / 2;

/** The bands are uneven on purpose: the diagonals, which look best, take most of the circle. */
const BANDS: readonly (readonly [below: number, direction: Direction])[] = [
  [20, R_R],
  [80, R_B],
  [100, B_B],
  [160, L_B],
  [190, L_L],
  [260, L_T],
  [280, T_T],
  [350, R_T],
];

export const AvatarHelp = {
  getDirection8(x1: number, y1: number, x2: number, y2: number): Direction {
    return AvatarHelp.angle2direction(GMath.angle(x1, y1, x2, y2));
  },

  /** The angle is in degrees: 0 to the right, 90 downwards. */
  angle2direction(angle: number): Direction {
    return BANDS.find(([below]) => angle < below)?.[1] ?? R_R;
  },

  reverseDirection8(direction: Direction): Direction {
    return direction > HALF_TURN ? direction - HALF_TURN : direction + HALF_TURN;
  },

  /** The direction whose art shows this one. */
  direction2res(direction: Direction): Direction {
    return direction > T_T ? 2 * T_T - direction : direction;
  },

  /** The horizontal scale that goes with that art. */
  direction2mirror(direction: Direction): 1 | -1 {
    return direction > T_T ? -1 : 1;
  },
};
