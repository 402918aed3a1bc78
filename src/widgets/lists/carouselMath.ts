export const FULL_TURN = 2 * Math.PI;
/** The angle of the item in front, which is the largest. */
export const FRONT = 1.5 * Math.PI;
const BACK = 0.5 * Math.PI;

/** Brings an angle into [0, 2π). */
export function modifyAngle(radian: number): number {
  return ((radian % FULL_TURN) + FULL_TURN) % FULL_TURN;
}

/** From 0 at the back to 1 in front. */
export function nearness(radian: number): number {
  return (1 - Math.sin(radian)) / 2;
}

/** The shorter turn that brings an angle to the front; negative is clockwise. */
export function turnToFront(radian: number): number {
  return radian < BACK ? -(BACK + radian) : FRONT - radian;
}
