import { seeded } from "../../../art/seeded";
import { type Attributes, group, type Markup, type Point, polygon, times } from "../../../art/svg";

/** Gives a number between two others. */
export type Dice = (from: number, to: number) => number;
/** A height for every x. */
export type Curve = (x: number) => number;
/** Draws a thing that stands on the origin. */
export type Motif = (dice: Dice) => Markup;

export interface Spot {
  x: number;
  y: number;
  scale?: number;
}

/** A thing in its place, waiting to be painted in order of depth. */
export interface Placed extends Spot {
  drawing: Markup;
}

/** No motif reaches further than this from its origin. */
const MOTIF_REACH = 260;
const CURVE_STEP = 8;

export function dice(seed: string): Dice {
  const random = seeded(seed);
  return (from, to) => Math.round((from + random() * (to - from)) * 100) / 100;
}

export function pick<T>(roll: Dice, choices: readonly [T, ...T[]]): T {
  return choices[Math.floor(roll(0, choices.length))] ?? choices[0];
}

export function at(x: number, y: number, scale: number, ...content: Markup[]): string {
  return group({ transform: `translate(${x} ${y}) scale(${scale})` }, content);
}

/** Paints on a picture whose right edge meets its left: whatever leaves on one side comes in on the other. */
export class Loop {
  readonly roll: Dice;

  constructor(
    readonly width: number,
    seed: string,
  ) {
    this.roll = dice(seed);
  }

  /** A winding line about `y`. Each swing is a number of waves to the width, and their height. */
  curve(y: number, ...swings: (readonly [waves: number, height: number])[]): Curve {
    const phases = swings.map(() => this.roll(0, 7));
    return (x) =>
      swings.reduce(
        (sum, [waves, height], index) =>
          sum + height * Math.sin((2 * Math.PI * waves * x) / this.width + (phases[index] ?? 0)),
        y,
      );
  }

  /** Fills the area between two lines. */
  band(top: Curve, bottom: Curve, attributes: Attributes): string {
    const xs = times(this.width / CURVE_STEP + 3, (index) => (index - 1) * CURVE_STEP);
    const along = (curve: Curve) => xs.map((x): Point => [x, curve(x)]);
    return polygon([...along(top), ...along(bottom).reverse()], attributes);
  }

  /** Spreads a motif evenly along the width, anywhere between two lines. */
  scatter(count: number, top: Curve, bottom: Curve, motif: Motif, [small, large] = [0.8, 1.2]): Placed[] {
    return times(count, (index) => {
      const x = ((index + this.roll(0, 1)) * this.width) / count;
      return this.put(x, this.roll(top(x), bottom(x)), motif, this.roll(small, large));
    });
  }

  /** A group of a motif round a point; those further back are smaller. */
  clump(count: number, { x, y, scale = 1 }: Spot, [spreadX, spreadY]: Point, motif: Motif): Placed[] {
    return times(count, (index) => {
      const across = (2 * (index + this.roll(0.1, 0.9))) / count - 1;
      const depth = this.roll(-1, 1);
      return this.put(x + across * spreadX, y + depth * spreadY, motif, scale * (0.9 + 0.14 * depth));
    });
  }

  put(x: number, y: number, motif: Motif, scale = 1): Placed {
    return { x, y, scale, drawing: motif(this.roll) };
  }

  /** Paints from back to front. */
  paint(...things: (Placed | Placed[])[]): Markup {
    return things
      .flat()
      .sort((a, b) => a.y - b.y)
      .map(({ x, y, scale = 1, drawing }) =>
        [x - this.width, x, x + this.width]
          .filter((copy) => copy > -MOTIF_REACH * scale && copy < this.width + MOTIF_REACH * scale)
          .map((copy) => at(copy, y, scale, drawing)),
      );
  }
}

export const level =
  (y: number): Curve =>
  () =>
    y;

export const shifted =
  (curve: Curve, down: number): Curve =>
  (x) =>
    curve(x) + down;
