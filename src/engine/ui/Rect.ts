/*
 * Draws a box whose look is held in one style record. The style setters merge their change into
 * that record and queue the redraw, and so does a change of explicit size. The redraw takes no
 * arguments: it reads the style, width and height as they are when it runs. Touch testing goes by
 * the same width and height, not by the drawn shape.
 */
import { Rectangle } from "../display/Rectangle";
import { type Gradient, Shape } from "../display/Shape";
import { drawQueue } from "../render/drawQueue";

interface RectStyle {
  fillColor: number | Gradient;
  fillAlpha: number;
  strokeColor: number;
  strokeAlpha: number;
  strokeWeight: number;
  radius: number;
}

/** A filled, maybe rounded and outlined rectangle of whatever size it is given. All of its box can be touched. */
export class Rect extends Shape {
  override elastic = true;

  readonly #style: RectStyle = {
    fillColor: 0x000000,
    fillAlpha: 1,
    strokeColor: 0x000000,
    strokeAlpha: 1,
    strokeWeight: 0,
    radius: 0,
  };

  get fillColor(): number | Gradient {
    return this.#style.fillColor;
  }

  set fillColor(value: number | Gradient) {
    this.#restyle({ fillColor: value });
  }

  get fillAlpha(): number {
    return this.#style.fillAlpha;
  }

  set fillAlpha(value: number) {
    this.#restyle({ fillAlpha: value });
  }

  get strokeColor(): number {
    return this.#style.strokeColor;
  }

  set strokeColor(value: number) {
    this.#restyle({ strokeColor: value });
  }

  get strokeAlpha(): number {
    return this.#style.strokeAlpha;
  }

  set strokeAlpha(value: number) {
    this.#restyle({ strokeAlpha: value });
  }

  get strokeWeight(): number {
    return this.#style.strokeWeight;
  }

  set strokeWeight(value: number) {
    this.#restyle({ strokeWeight: value });
  }

  get radius(): number {
    return this.#style.radius;
  }

  set radius(value: number) {
    this.#restyle({ radius: value });
  }

  protected override explicitSizeChanged(): void {
    drawQueue.add(this.#redraw);
  }

  protected override measureWidth(): number {
    // A rectangle asks for no room of its own, so its size has to come from outside.
    return 0;
  }

  protected override measureHeight(): number {
    return 0;
  }

  protected override contentBounds(): Rectangle {
    return new Rectangle(0, 0, this.width, this.height);
  }

  protected override containsLocalPoint(x: number, y: number): boolean {
    return this.contentBounds().contains(x, y);
  }

  protected override disposeContent(): void {
    // The queue may still hold the redraw, which must not run on disposed content.
    drawQueue.remove(this.#redraw);
    super.disposeContent();
  }

  #restyle(change: Partial<RectStyle>): void {
    Object.assign(this.#style, change);
    // A style set after disposal is still recorded, but queues nothing, as the removal in
    // `disposeContent` is already past.
    if (!this.disposed) drawQueue.add(this.#redraw);
  }

  /**
   * An arrow field gives one bound function per rectangle, so that `remove` gets the very
   * reference that `add` was given.
   */
  readonly #redraw = (): void => {
    const { fillColor, fillAlpha, strokeColor, strokeAlpha, strokeWeight, radius } = this.#style;
    // The outline stays inside the box.
    const inset = strokeWeight / 2;
    // Half of a stroke falls on either side of its path. With a box 100 wide and a weight of 4,
    // the path starts at 2 and is 96 wide, so the outline covers 0 to 100.
    const width = this.width - strokeWeight;
    const height = this.height - strokeWeight;
    // Clearing comes before the size check, so a box that has shrunk to no more than its outline
    // loses its old picture.
    this.clear();
    if (width <= 0 || height <= 0) return;
    // The radius is capped at half the shorter side: 50 on a path of 80 by 20 becomes 10.
    if (radius > 0) this.roundRect(inset, inset, width, height, Math.min(radius, width / 2, height / 2));
    else this.rect(inset, inset, width, height);
    this.fill(fillColor, fillAlpha);
    if (strokeWeight > 0) this.stroke(strokeWeight, strokeColor, strokeAlpha);
  };
}
