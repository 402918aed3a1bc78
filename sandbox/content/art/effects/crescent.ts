import { type Attributes, polar, polygon, times } from "../svg";

const STEPS = 28;

/** A stroke along a circle round the origin, from a thin tail at the angle `from` to a fuller head at `to`. */
export function crescent(radius: number, thickness: number, from: number, to: number, attributes: Attributes): string {
  const edge = (inset: number) =>
    times(STEPS + 1, (step) => {
      const along = step / STEPS;
      return polar(0, 0, radius - inset * Math.sin(Math.PI * along ** 1.7), from + (to - from) * along);
    });
  return polygon([...edge(0), ...edge(thickness).reverse()], attributes);
}
