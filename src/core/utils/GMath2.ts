import { RADIANS_PER_DEGREE } from "@/engine/math";
import { GMath, type XY } from "./GMath";

const origin = (): XY => ({ x: 0, y: 0 });

/** Points on circles, ellipses and lines. Operations that take `out` fill it instead of making a point. */
export const GMath2 = {
  /** A random point at most `radius` from the centre. */
  randomPos(centre: XY | undefined, radius = 0): XY {
    if (!centre) return origin();
    if (radius <= 1) return centre;
    const direction = GMath2.angleToRadian(GMath.randomInt(0, 360));
    return {
      x: centre.x + Math.cos(direction) * GMath.randomInt(0, radius),
      y: centre.y + Math.sin(direction) * GMath.randomInt(0, radius),
    };
  },

  getNextPoint(from: XY | undefined, to: XY | undefined, step: number): XY {
    if (!from || !to) return origin();
    const { x, y } = GMath2.getCirclePos(from.x, from.y, step, Math.atan2(to.y - from.y, to.x - from.x));
    return { x: Math.floor(x), y: Math.floor(y) };
  },

  getCirclePos(x: number, y: number, radius: number, radians: number, out = origin()): XY {
    out.x = x + Math.cos(radians) * radius;
    out.y = y + Math.sin(radians) * radius;
    return out;
  },

  getCirclePos2(x: number, y: number, radius: number, degrees: number, out?: XY): XY {
    return GMath2.getCirclePos(x, y, radius, GMath2.angleToRadian(degrees), out);
  },

  /** The whole-number point of an ellipse with the half-axes a and b that lies in a direction from its centre. */
  getArcPoint(x: number, y: number, a: number, b: number, radians: number, out = origin()): XY {
    const radius = (a * b) / Math.hypot(Math.sin(radians) * a, Math.cos(radians) * b);
    GMath2.getCirclePos(x, y, radius, radians, out);
    out.x = Math.floor(out.x);
    out.y = Math.floor(out.y);
    return out;
  },

  getArcPoint2(x: number, y: number, a: number, b: number, degrees: number, out?: XY): XY {
    return GMath2.getArcPoint(x, y, a, b, GMath2.angleToRadian(degrees), out);
  },

  angleToRadian: (degrees = 0): number => degrees * RADIANS_PER_DEGREE,
  radianToAngle: (radians: number): number => Math.floor(radians / RADIANS_PER_DEGREE),
  transAngle: (degrees: number): number => (360 + degrees) % 360,

  /** Whether an angle lies on the arc from start to end, which may cross 0 (or off it). Both ends always count. */
  withinAngle(degrees: number, start: number, end: number, inside = true): boolean {
    const angle = GMath2.transAngle(degrees);
    const from = GMath2.transAngle(start);
    const to = GMath2.transAngle(end);
    if (angle === from || angle === to) return true;
    const onArc = from > to ? angle > from || angle < to : angle > from && angle < to;
    return onArc === inside;
  },

  /** The items of the first list that the second lacks. */
  difSet<T>(items: readonly T[], others: readonly T[]): T[] {
    return items.filter((item) => !others.includes(item));
  },
};
