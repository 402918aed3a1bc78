import type { XY } from "@/core/utils/GMath";
import { GMath2 } from "@/core/utils/GMath2";

/** The ellipse on which the small microcosms turn. */
export const RING = { centre: 200, across: 200, down: 130 } as const;
/** Half the side of a ball. */
const HALF_BALL = 75;
const WARP = 200;
const DEPTH = 0.2;

export interface RingPlace extends XY {
  scale: number;
  /** Whether the ball passes before the one in the middle. */
  inFront: boolean;
}

/** Where a ball lies at an angle in degrees. Near the ends of the ellipse the balls draw closer together. */
export function placeOnRing(angle: number, fullScale = 1): RingPlace {
  const within = angle % 90;
  const warp = (within * (within - 90)) / WARP;
  const drawn = angle % 180 > 90 ? angle - warp : angle + warp;
  const point = GMath2.getArcPoint2(RING.centre, RING.centre, RING.across, RING.down, drawn);
  const [x, y] = [point.x - HALF_BALL, point.y - HALF_BALL];
  return { x, y, scale: fullScale + ((y - RING.down) / RING.down) * DEPTH, inFront: y >= RING.down };
}

const STRAIGHT = 180;
const DRAG_DEGREES = 150;

/** How far a drag from one point to another turns the ring about its middle: a degree more than it seems to. */
export function dragTurn(from: XY, to: XY, middle: XY): number {
  const angleOf = ({ x, y }: XY) => (Math.atan2(y - middle.y, x - middle.x) * STRAIGHT) / Math.PI;
  let [before, after] = [angleOf(from), angleOf(to)];
  const crossesBack = Math.abs(before) > 90 && Math.abs(after) > 90 && Math.sign(before) !== Math.sign(after);
  if (crossesBack && before > 0) before -= 2 * STRAIGHT;
  else if (crossesBack) after -= 2 * STRAIGHT;
  const turn = ((after - before) / (2 * STRAIGHT)) * DRAG_DEGREES;
  return turn >= 0 ? turn + 1 : turn - 1;
}

/** Degrees for each frame, and after the player has set the ring turning again. */
export const TURN_SPEED = 0.8;
export const RESUMED_SPEED = 1;
