import { ticker } from "../../time/ticker";
import type { PointerTouch } from "../../touch/PointerTouch";
import { Group } from "../Group";
import type { Size } from "../layout/Layout";
import { DRAG_THRESHOLD, TouchFollower } from "../TouchFollower";
import { claimDrag, releaseDrag } from "./dragClaims";
import { ScrollAxis, type ScrollRange } from "./ScrollAxis";

/** "auto" scrolls when the content overflows; "on" also lets short content be pulled and spring back. */
export type ScrollPolicy = "auto" | "on" | "off";

/** A press on content that coasts faster than this, in pixels per tick, only stops it. */
const CATCH_SPEED = 2;
/** Content sizes are sums of fractions. */
const OVERFLOW_TOLERANCE = 0.5;

/**
 * A window on a larger group, the `viewport`, moved by dragging, throwing and the wheel.
 * It emits `scroll` whenever the position changes, and `complete` when a drag has come to rest.
 */
export class Scroller<V extends Group = Group> extends Group {
  override touchThrough = false;
  scrollPolicyH: ScrollPolicy = "auto";
  scrollPolicyV: ScrollPolicy = "auto";

  readonly #horizontal = this.#createAxis("scrollH", () => this.maxScrollH);
  readonly #vertical = this.#createAxis("scrollV", () => this.maxScrollV);
  readonly #finger = new TouchFollower(this, { move: (touch) => this.#move(touch), end: () => this.#release() });
  #pressedAt = { x: 0, y: 0 };
  #dragging = false;
  #coasting = false;

  constructor(readonly viewport: V) {
    super();
    this.touchEnabled = true;
    viewport.scrollEnabled = true;
    viewport.includeInLayout = false;
    viewport.on("scroll", () => this.emit("scroll"));
    viewport.on("contentResize", this.#keepInRange, this);
    super.addChildAt(viewport, 0);
    // The capture phase also sees presses that a row keeps to itself.
    this.on("touchBegin", this.#press, this, { capture: true });
    this.on("wheel", this.#wheel, this);
    this.on("removedFromStage", this.stopAnimation, this);
  }

  /** Whether the content can be pulled beyond its ends. */
  get bounces(): boolean {
    return this.#vertical.bounces;
  }

  set bounces(bounces: boolean) {
    this.#horizontal.bounces = this.#vertical.bounces = bounces;
  }

  get maxScrollH(): number {
    return overflow(this.viewport.contentWidth, this.viewport.width);
  }

  get maxScrollV(): number {
    return overflow(this.viewport.contentHeight, this.viewport.height);
  }

  /** Setting a position stops any coasting and stays within the content; `Infinity` is the end. */
  override get scrollH(): number {
    return this.viewport.scrollH;
  }

  override set scrollH(position: number) {
    this.stopAnimation();
    this.#horizontal.jumpTo(position);
  }

  override get scrollV(): number {
    return this.viewport.scrollV;
  }

  override set scrollV(position: number) {
    this.stopAnimation();
    this.#vertical.jumpTo(position);
  }

  /** Whether the player is dragging the content, or it is still moving from a drag. */
  get moving(): boolean {
    return this.#dragging || this.#coasting;
  }

  stopAnimation(): void {
    this.#stopCoasting();
    this.#keepInRange();
  }

  /** The positions that an axis may rest at, given how far its content overflows. */
  protected scrollRange(overflowing: number): ScrollRange {
    return { min: 0, max: overflowing };
  }

  protected override measureContentWidth(): number {
    return this.viewport.preferredWidth();
  }

  protected override measureContentHeight(width: number): number {
    return this.viewport.preferredHeight(width);
  }

  protected override arrangeContent(size: Size): Size {
    this.viewport.setLayoutSize(size.width, size.height);
    return super.arrangeContent(size);
  }

  get #scrollsH(): boolean {
    return this.scrollPolicyH === "on" || (this.scrollPolicyH === "auto" && this.#horizontal.overflows);
  }

  get #scrollsV(): boolean {
    return this.scrollPolicyV === "on" || (this.scrollPolicyV === "auto" && this.#vertical.overflows);
  }

  #createAxis(position: "scrollH" | "scrollV", overflowing: () => number): ScrollAxis {
    return new ScrollAxis({
      read: () => {
        // Laying out a list may correct its position.
        this.viewport.settleLayout();
        return this.viewport[position];
      },
      write: (value) => {
        this.viewport[position] = value;
      },
      range: () => this.scrollRange(overflowing()),
    });
  }

  #press(touch: PointerTouch): void {
    if (this.#finger.active) return;
    const caught = Math.max(this.#horizontal.coastingSpeed, this.#vertical.coastingSpeed) > CATCH_SPEED;
    this.#stopCoasting();
    this.#pressedAt = this.globalToLocal(touch.stageX, touch.stageY);
    this.#finger.follow(touch);
    if (caught && this.#startDrag(touch)) touch.stopPropagation();
  }

  #move(touch: PointerTouch): void {
    const { x, y } = this.globalToLocal(touch.stageX, touch.stageY);
    if (this.#dragging) {
      if (this.#scrollsH) this.#horizontal.drag(x);
      if (this.#scrollsV) this.#vertical.drag(y);
      return;
    }
    const across = Math.abs(x - this.#pressedAt.x);
    const down = Math.abs(y - this.#pressedAt.y);
    if (Math.max(across, down) < DRAG_THRESHOLD) return;
    // A drag mainly along the other axis is left to a scroller around or within this one.
    if ((across > down ? this.#scrollsH : this.#scrollsV) && this.#startDrag(touch)) this.#move(touch);
  }

  #startDrag({ touchId }: PointerTouch): boolean {
    if (!claimDrag(touchId, this)) return false;
    this.#dragging = true;
    this.#horizontal.grab(this.#pressedAt.x);
    this.#vertical.grab(this.#pressedAt.y);
    this.stage?.touches.cancel(touchId);
    return true;
  }

  #release(): void {
    releaseDrag(this);
    if (!this.#dragging) {
      this.#keepInRange();
      return;
    }
    this.#dragging = false;
    this.#horizontal.release();
    this.#vertical.release();
    this.#coasting = true;
    ticker.add(this.#coast, this);
  }

  #coast(): void {
    const stillMoving = [this.#horizontal.advance(), this.#vertical.advance()];
    if (stillMoving.includes(true)) return;
    this.#stopCoasting();
    this.emit("complete");
  }

  #stopCoasting(): void {
    this.#coasting = false;
    this.#horizontal.stop();
    this.#vertical.stop();
    ticker.remove(this.#coast, this);
  }

  #wheel(touch: PointerTouch): void {
    if (this.#dragging) return;
    this.#stopCoasting();
    const sideways = touch.wheelX || (this.#scrollsV ? 0 : touch.wheelY);
    const movedH = this.#scrollsH && this.#horizontal.jumpBy(sideways);
    const movedV = this.#scrollsV && this.#vertical.jumpBy(touch.wheelY);
    if (!movedH && !movedV) return;
    touch.stopPropagation();
    this.emit("complete");
  }

  /** Content that shrinks must not leave the window looking at nothing. */
  #keepInRange(): void {
    if (this.moving || this.disposed || !this.stage) return;
    this.#horizontal.jumpBy(0);
    this.#vertical.jumpBy(0);
  }
}

function overflow(content: number, window: number): number {
  return content - window > OVERFLOW_TOLERANCE ? content - window : 0;
}
