import { Color, FillGradient, Graphics } from "pixi.js";
import { RADIANS_PER_DEGREE } from "../math";
import { DisplayObject } from "./DisplayObject";
import type { PointLike } from "./Point";
import { Rectangle } from "./Rectangle";

export interface GradientStop {
  /** From 0 to 1. */
  offset: number;
  color: number;
  alpha?: number;
}

/** A gradient across the box of the figure that it fills; "radial" runs from the middle outwards. */
export interface Gradient {
  direction: "vertical" | "horizontal" | "radial";
  stops: readonly [GradientStop, ...GradientStop[]];
}

/**
 * Vector drawing: outline one or more figures, then `fill` or `stroke` them, or both. A touch hits the figures
 * exactly, also where they are fully transparent.
 *
 *     new Shape().roundRect(0, 0, 120, 40, 8).fill(0x102040, 0.8).stroke(2, 0xe8c878);
 */
export class Shape extends DisplayObject {
  readonly #graphics: Graphics;
  readonly #gradients: FillGradient[] = [];

  constructor() {
    const graphics = new Graphics();
    super(graphics);
    this.#graphics = graphics;
  }

  rect(x: number, y: number, width: number, height: number): this {
    this.#graphics.rect(x, y, width, height);
    return this;
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    this.#graphics.roundRect(x, y, width, height, radius);
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this.#graphics.circle(x, y, radius);
    return this;
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    this.#graphics.ellipse(x, y, radiusX, radiusY);
    return this;
  }

  polygon(points: readonly PointLike[]): this {
    this.#graphics.poly(points.flatMap(({ x, y }) => [x, y]));
    return this;
  }

  /** A slice of a circle, as for a cooldown. Degrees run clockwise from three o'clock. */
  sector(x: number, y: number, radius: number, fromDegrees: number, toDegrees: number): this {
    if (Math.abs(toDegrees - fromDegrees) >= 360) return this.circle(x, y, radius);
    if (toDegrees === fromDegrees) return this;
    return this.moveTo(x, y).arc(x, y, radius, fromDegrees, toDegrees).closePath();
  }

  moveTo(x: number, y: number): this {
    this.#graphics.moveTo(x, y);
    return this;
  }

  lineTo(x: number, y: number): this {
    this.#graphics.lineTo(x, y);
    return this;
  }

  curveTo(controlX: number, controlY: number, x: number, y: number): this {
    this.#graphics.quadraticCurveTo(controlX, controlY, x, y);
    return this;
  }

  /** Continues the outline along a circle, anticlockwise if `toDegrees` is the smaller angle. */
  arc(x: number, y: number, radius: number, fromDegrees: number, toDegrees: number): this {
    const from = fromDegrees * RADIANS_PER_DEGREE;
    const to = toDegrees * RADIANS_PER_DEGREE;
    this.#graphics.arc(x, y, radius, from, to, to < from);
    return this;
  }

  closePath(): this {
    this.#graphics.closePath();
    return this;
  }

  fill(paint: number | Gradient, alpha = 1): this {
    if (typeof paint === "number") this.#graphics.fill({ color: paint, alpha });
    // A gradient is painted on a canvas; where there is none, only the figure matters.
    else if (typeof document === "undefined") this.fill(paint.stops[0].color, alpha);
    else this.#graphics.fill({ fill: this.#createGradient(paint), alpha });
    return this;
  }

  stroke(width: number, color: number, alpha = 1): this {
    this.#graphics.stroke({ width, color, alpha, join: "round" });
    return this;
  }

  /** Cuts the figures just outlined out of the one filled before; they must lie wholly inside it. */
  cut(): this {
    this.#graphics.cut();
    return this;
  }

  clear(): this {
    this.#graphics.clear();
    for (const gradient of this.#gradients.splice(0)) gradient.destroy();
    return this;
  }

  protected override contentBounds(): Rectangle {
    return this.#graphics.context.instructions.length > 0 ? Rectangle.from(this.#graphics.bounds) : new Rectangle();
  }

  protected override containsLocalPoint(x: number, y: number): boolean {
    return this.#graphics.containsPoint({ x, y });
  }

  protected override disposeContent(): void {
    this.clear();
    this.#graphics.context.unload();
    this.#graphics.unload();
  }

  #createGradient({ direction, stops }: Gradient): FillGradient {
    const colorStops = stops.map(({ offset, color, alpha = 1 }) => ({
      offset,
      color: new Color(color).setAlpha(alpha),
    }));
    const end = direction === "horizontal" ? { x: 1, y: 0 } : { x: 0, y: 1 };
    const gradient = new FillGradient(
      direction === "radial" ? { type: "radial", colorStops } : { type: "linear", end, colorStops },
    );
    this.#gradients.push(gradient);
    return gradient;
  }
}
