import { TipSide } from "@/core/guide/NoviceArrowData";
import type { XY } from "@/core/utils/GMath";

/** How the tip and the guide sprite are arranged on one side of the target. */
export interface SideLayout {
  /** From the target towards the tip. */
  away: XY;
  /** The pointer's turn in degrees, and the axis and range of its bounce within the tip. */
  rotation: number;
  axis: "x" | "y";
  bounce: readonly [low: number, high: number];
  /** Where the sprite hovers, from the arrow. It always faces the target. */
  perch: XY;
}

const ABOVE: SideLayout = {
  away: { x: 0, y: -1 },
  rotation: 180,
  axis: "y",
  bounce: [107, 117],
  perch: { x: -100, y: -60 },
};

const LAYOUTS: Readonly<Record<number, SideLayout>> = {
  [TipSide.Right]: { away: { x: 1, y: 0 }, rotation: -90, axis: "x", bounce: [16, 26], perch: { x: 100, y: -20 } },
  [TipSide.Below]: { away: { x: 0, y: 1 }, rotation: 0, axis: "y", bounce: [16, 26], perch: { x: 100, y: 50 } },
  [TipSide.Left]: { away: { x: -1, y: 0 }, rotation: 90, axis: "x", bounce: [264, 274], perch: { x: -100, y: -20 } },
  [TipSide.Above]: ABOVE,
};

export function layoutOfSide(side: number): SideLayout {
  return LAYOUTS[side] ?? ABOVE;
}
