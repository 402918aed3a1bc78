import type { PointLike } from "@/engine";

/** The rim of the unit square, clockwise from twelve o'clock in eighths of a turn. */
const RIM = [
  [0, -1],
  [1, -1],
  [1, 0],
  [1, 1],
  [0, 1],
  [-1, 1],
  [-1, 0],
  [-1, -1],
] as const;

/** The part of a square around the origin that a hand has swept, clockwise from twelve o'clock. */
export function sweepOutline(percent: number, radius: number): PointLike[] {
  if (!(percent > 0)) return [];
  const turn = Math.min(percent / 100, 1);
  const passed = RIM.slice(0, Math.ceil(turn * RIM.length)).map(([x, y]) => ({ x: x * radius, y: y * radius }));
  if (turn === 1) return passed;
  const x = Math.sin(turn * 2 * Math.PI);
  const y = -Math.cos(turn * 2 * Math.PI);
  const toRim = radius / Math.max(Math.abs(x), Math.abs(y));
  return [{ x: 0, y: 0 }, ...passed, { x: x * toRim, y: y * toRim }];
}
