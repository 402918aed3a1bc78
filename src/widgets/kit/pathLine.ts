import type { XY } from "@/core/utils/GMath";
import { type Rect, rect } from "@/engine";
import { colors } from "../theme";

const WIDTH = 6;
const SHUT = 0x5a6478;

/** A stretch of the way between two places of a map. */
export const pathLine = (from: XY, to: XY): Rect =>
  rect({
    ...from,
    width: Math.hypot(to.x - from.x, to.y - from.y),
    height: WIDTH,
    anchorOffsetY: WIDTH / 2,
    rotation: (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI,
    fillColor: SHUT,
  });

/** Lights the stretches up to the place that has been reached. */
export function lightPath(lines: readonly Rect[], reached: number): void {
  for (const [index, line] of lines.entries()) line.fillColor = index < reached ? colors.textGold : SHUT;
}
