import type { Area, XY } from "./GMath";

const STEP = { x: 28, y: 20 };
const REACH = 8;

const steps = Array.from({ length: 2 * REACH + 1 }, (_, index) => index - REACH);
/** From near to far. */
const DETOURS = steps
  .flatMap((column) => steps.map((row) => ({ x: column * STEP.x, y: row * STEP.y })))
  .map(({ x, y }) => ({ x, y, length: Math.hypot(x, y) }))
  .sort((a, b) => a.length - b.length);

const overlaps = (a: Area, b: Area): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** The area of something that stands at a spot, given its area round the origin. */
export function areaAt({ x, y }: XY, { x: left, y: top, width, height }: Area): Area {
  return { x: x + left, y: y + top, width, height };
}

/** The nearest spot within reach of the wanted one where the area is free; the wanted one itself if there is none. */
export function clearSpot(wanted: XY, area: Area, taken: readonly Area[], reach = Number.POSITIVE_INFINITY): XY {
  for (const { x, y, length } of DETOURS) {
    if (length > reach) break;
    const spot = { x: wanted.x + x, y: wanted.y + y };
    const covered = areaAt(spot, area);
    if (!taken.some((other) => overlaps(covered, other))) return spot;
  }
  return wanted;
}
