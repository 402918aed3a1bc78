/*
 * Boxes held as a corner and a size; the far edges are computed on each read, so they follow
 * changes to the fields. Methods that combine or copy hand back a new rectangle, while `setTo`
 * overwrites this one and returns it for chaining. Plain objects with the same four fields serve
 * as input.
 */
import type { PointLike } from "./Point";

export interface RectangleLike extends PointLike {
  readonly width: number;
  readonly height: number;
}

/** An upright rectangle. It contains its left and top edges, but not its right and bottom ones. */
export class Rectangle {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  static from({ x, y, width, height }: RectangleLike): Rectangle {
    return new Rectangle(x, y, width, height);
  }

  /** The smallest rectangle that holds all the points. */
  static around(points: readonly PointLike[]): Rectangle {
    const [first] = points;
    // Without points there is no first one to start from, so the result is an empty rectangle at
    // the origin.
    if (!first) return new Rectangle();
    let { x: left, y: top, x: right, y: bottom } = first;
    for (const { x, y } of points) {
      left = Math.min(left, x);
      top = Math.min(top, y);
      right = Math.max(right, x);
      bottom = Math.max(bottom, y);
    }
    return new Rectangle(left, top, right - left, bottom - top);
  }

  get right(): number {
    return this.x + this.width;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  get isEmpty(): boolean {
    return this.width <= 0 || this.height <= 0;
  }

  get corners(): PointLike[] {
    const { x, y, right, bottom } = this;
    return [
      { x, y },
      { x: right, y },
      { x: right, y: bottom },
      { x, y: bottom },
    ];
  }

  setTo(x: number, y: number, width: number, height: number): this {
    return Object.assign(this, { x, y, width, height });
  }

  contains(x: number, y: number): boolean {
    return x >= this.x && x < this.right && y >= this.y && y < this.bottom;
  }

  /** The area that both cover; empty when there is none. */
  intersection(other: RectangleLike): Rectangle {
    const x = Math.max(this.x, other.x);
    const y = Math.max(this.y, other.y);
    const right = Math.min(this.right, other.x + other.width);
    const bottom = Math.min(this.bottom, other.y + other.height);
    // Clamping keeps a gap from giving a negative size: spans 0 to 10 and 15 to 20 give x 15,
    // right 10 and so width 0.
    return new Rectangle(x, y, Math.max(0, right - x), Math.max(0, bottom - y));
  }

  clone(): Rectangle {
    return Rectangle.from(this);
  }
}
