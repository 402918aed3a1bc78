/*
 * Computes where two mascots of equal size enter, stand and clash on a stage of 484 by 444.
 */
import type { Size } from "@/engine";

interface Spot {
  x: number;
  y: number;
}

export const BATTLE_STAGE: Size = { width: 484, height: 444 };

const HIDDEN = 50;
const EDGE = 10;
const GROUND = 20;
const TOP = 50;

const middle = (a: number, b: number): number => a + Math.floor((b - a) / 2);

/** Where two mascots of a size wait, stand and run into each other, by their top left corners. */
export function battlePoints({ width, height }: Size) {
  const bottom = BATTLE_STAGE.height - height - GROUND;
  const own = { x: BATTLE_STAGE.width - width - EDGE, y: bottom };
  const other = { x: EDGE, y: TOP };
  // Halfway between the two centres: for a size of 200 by 200 these are 110, 150 and 374, 324,
  // which gives 242, 237.
  const clash: Spot = {
    x: middle(other.x + width / 2, own.x + width / 2),
    y: middle(other.y + height / 2, own.y + height / 2),
  };
  // The clash is a centre point, so the hits take off part of the size to get corners. At 200 wide
  // they land at x 192 and 92, overlapping by half a width.
  return {
    own,
    other,
    clash,
    ownHidden: { x: BATTLE_STAGE.width + width + HIDDEN, y: bottom },
    otherHidden: { x: -width - HIDDEN, y: TOP },
    ownHit: { x: clash.x - width / 4, y: clash.y - height / 4 },
    otherHit: { x: clash.x - (3 * width) / 4, y: clash.y - (3 * height) / 4 },
  };
}
