/** Steps towards a target, and points on Bézier curves (one axis at a time, `t` from 0 to 1). */
export const GEase = {
  /** The step that covers `factor` of the remaining distance. */
  easing(current: number, target: number, factor = 0.3): number {
    return (target - current) * factor;
  },

  /** The new velocity of a damped spring. */
  spring(current: number, target: number, velocity: number, stiffness: number, damping: number): number {
    return (velocity + (target - current) * stiffness) * damping;
  },

  bezier(p0: number, p1: number, p2: number, t: number): number {
    return (1 - t) ** 2 * p0 + 2 * t * (1 - t) * p1 + t ** 2 * p2;
  },

  bezier3(p0: number, p1: number, p2: number, p3: number, t: number): number {
    return GEase.bezierN(t, p0, p1, p2, p3);
  },

  bezier4(p0: number, p1: number, p2: number, p3: number, p4: number, t: number): number {
    return GEase.bezierN(t, p0, p1, p2, p3, p4);
  },

  bezierN(t: number, ...points: number[]): number {
    const degree = points.length - 1;
    let binomial = 1;
    let value = 0;
    for (const [index, point] of points.entries()) {
      value += binomial * (1 - t) ** (degree - index) * t ** index * point;
      binomial = (binomial * (degree - index)) / (index + 1);
    }
    return value;
  },
};
