import type { Area, XY } from "./GMath";

const STEP = { x: 28, y: 20 };
const REACH = 8;

const steps = Array.from({ length: 2 * REACH + 1 }, (_, index) => index - REACH);
/** From near to far. */
const DETOURS = steps
  .flatMap((column) => steps.map((row) => ({ x: column * STEP.x, y: row * STEP.y })))
  .sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));

const overlaps = (a: Area, b: Area): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** The area of something that stands at a spot, given its area round the origin. */
export function areaAt({ x, y }: XY, area: Area): Area {
  return { ...area, x: x + area.x, y: y + area.y };
}

/** The nearest spot within reach of the wanted one where the area is free; the wanted one itself if there is none. */
export function clearSpot(wanted: XY, area: Area, taken: readonly Area[], reach = Number.POSITIVE_INFINITY): XY {
  for (const detour of DETOURS) {
    if (Math.hypot(detour.x, detour.y) > reach) break;
    const spot = { x: wanted.x + detour.x, y: wanted.y + detour.y };
    if (!taken.some((other) => overlaps(areaAt(spot, area), other))) return spot;
  }
  return wanted;
}
