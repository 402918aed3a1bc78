import { RADIANS_PER_DEGREE } from "@/engine/math";
import { random } from "@/engine/time/random";

export interface XY {
  x: number;
  y: number;
}

export interface Area extends XY {
  width: number;
  height: number;
}

interface Placed extends XY {
  readonly parent?: Placed | null;
  readonly stage?: unknown;
}

/** The whole-number point at a distance from an origin, along the line from source to target. */
function along(origin: XY, source: XY, target: XY, offset: number): XY & { dis: number } {
  const dis = GMath.distance(source.x, source.y, target.x, target.y);
  const share = dis === 0 ? 0 : offset / dis;
  return {
    x: Math.trunc(origin.x + (target.x - source.x) * share),
    y: Math.trunc(origin.y + (target.y - source.y) * share),
    dis,
  };
}

/** Small maths. Angles are degrees, with 0 pointing right and 90 down. */
export const GMath = {
  /** Cuts toward zero; it never rounds up. */
  toFixed(value: number, decimals: number): number {
    const power = 10 ** decimals;
    return Math.trunc(value * power) / power || 0;
  },

  /** The direction from the first point to the second, in [0, 360). */
  angle(x1: number, y1: number, x2: number, y2: number): number {
    return (Math.atan2(y2 - y1, x2 - x1) / RADIANS_PER_DEGREE + 360) % 360;
  },

  sin: (degrees: number): number => GMath.toFixed(Math.sin(degrees * RADIANS_PER_DEGREE), 4),
  cos: (degrees: number): number => GMath.toFixed(Math.cos(degrees * RADIANS_PER_DEGREE), 4),

  distance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.sqrt((x2 - x1) ** 2 + (y2 - y1) ** 2);
  },

  /** The point `r` short of the target (or beyond it); `dis` is the distance between source and target. */
  towards(x1: number, y1: number, x2: number, y2: number, r: number, beyond = false): XY & { dis: number } {
    const target = { x: x2, y: y2 };
    return along(target, { x: x1, y: y1 }, target, beyond ? r : -r);
  },

  /** The point `r` from the source toward the target (or away from it). */
  towardSource(x1: number, y1: number, x2: number, y2: number, r: number, away = false): XY & { dis: number } {
    const source = { x: x1, y: y1 };
    return along(source, source, { x: x2, y: y2 }, away ? -r : r);
  },

  /** A real number in [min, max). */
  random(min: number, max: number): number {
    return min > max ? min : min + random.next() * (max - min);
  },

  /** A whole number from min to max; both ends come half as often as the values between. */
  randomInt(min: number, max: number): number {
    return min > max ? min : min + Math.round(random.next() * (max - min));
  },

  /** A repeatable number from 1 to `modulus`. */
  randowFake(seed: number, modulus: number, factor: number, increment: number): number {
    return ((factor * seed + increment) % modulus) + 1;
  },

  rate(percent: number): boolean {
    return percent >= GMath.random(0, 100);
  },

  /** Edges count as inside. */
  rectContains(x: number, y: number, area: Area): boolean {
    return x >= area.x && x <= area.x + area.width && y >= area.y && y <= area.y + area.height;
  },

  /** The sum of an object's and its ancestors' positions, ignoring scale; the origin when it is off the stage. */
  getGlobal(object: Placed): XY {
    const sum = { x: 0, y: 0 };
    if (!object.stage) return sum;
    for (let node = object; node.parent; node = node.parent) {
      sum.x += node.x;
      sum.y += node.y;
    }
    return sum;
  },
};
