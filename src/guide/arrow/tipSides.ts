import { TipSide } from "@/core/guide/NoviceArrowData";
import { StageManager } from "@/core/StageManager";
import type { XY } from "@/core/utils/GMath";
import type { Rectangle } from "@/engine";
import { TIP_BOX, TIP_PLATE } from "./arrowArt";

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
  perch: { x: -100, y: -48 },
};

const LAYOUTS: Readonly<Record<number, SideLayout>> = {
  [TipSide.Right]: { away: { x: 1, y: 0 }, rotation: -90, axis: "x", bounce: [16, 26], perch: { x: 100, y: -20 } },
  [TipSide.Below]: { away: { x: 0, y: 1 }, rotation: 0, axis: "y", bounce: [16, 26], perch: { x: 100, y: 50 } },
  [TipSide.Left]: { away: { x: -1, y: 0 }, rotation: 90, axis: "x", bounce: [264, 274], perch: { x: -100, y: -20 } },
  [TipSide.Above]: ABOVE,
};

/** How far from the target the words end. */
const REACH = { x: (TIP_BOX.width + TIP_PLATE.width) / 2, y: (TIP_BOX.height + TIP_PLATE.height) / 2 };

/** Beside a target near the edge of the stage the words would cover it, so they stand above it, or else below. */
export function layoutOfSide(side: number, target: Rectangle): SideLayout {
  const layout = LAYOUTS[side] ?? ABOVE;
  if (layout.axis === "y") return layout;
  const room = layout.away.x < 0 ? target.x : StageManager.stageWidth - target.x - target.width;
  if (room >= REACH.x) return layout;
  return LAYOUTS[target.y < REACH.y ? TipSide.Below : TipSide.Above] ?? ABOVE;
}
