/**
 * Coordinates as a read-only shape that plain objects fit too, and as a mutable point: `setTo`
 * changes it in place, `clone` gives an independent one.
 */
export interface PointLike {
  readonly x: number;
  readonly y: number;
}

export class Point {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  static distance(a: PointLike, b: PointLike): number {
    return Math.hypot(a.x - b.x, a.y - b.y);
  }

  setTo(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  equals(other: PointLike): boolean {
    return this.x === other.x && this.y === other.y;
  }

  clone(): Point {
    return new Point(this.x, this.y);
  }
}
