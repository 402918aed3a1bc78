import type { DisplayObject } from "../../display/DisplayObject";
import type { Skin } from "../../skin/skin";
import type { PointerTouch } from "../../touch/PointerTouch";
import type { Size } from "../layout/Layout";
import { claimDrag, releaseDrag } from "../scroll/dragClaims";
import { TouchFollower } from "../TouchFollower";
import { RangeControl } from "./RangeControl";

export interface SliderParts {
  /** The thumb travels from the track's left edge to its right. The three parts share a parent. */
  track: DisplayObject;
  thumb: DisplayObject;
  /** Reaches from the track's left edge to the middle of the thumb. */
  trackHighlight?: DisplayObject;
}

/** Snapping to tenths must give 0.3, not 0.30000000000000004. */
const SIGNIFICANT_DIGITS = 12;

/** A value to drag. It emits `change` whenever the player moves it, and `complete` when they let go. */
export class Slider<P extends SliderParts = SliderParts> extends RangeControl<P> {
  override touchThrough = false;
  override touchChildren = false;
  /** The player's values are multiples of this above the minimum; 0 for any. */
  snapInterval = 1;

  readonly #finger = new TouchFollower(this, {
    move: (touch) => this.#slideTo(touch),
    end: () => {
      releaseDrag(this);
      this.emit("complete");
    },
  });

  constructor(skin: Skin<P>) {
    super(skin);
    this.on("touchBegin", this.#grab, this);
    this.on("tap", this.#slideTo, this);
  }

  protected rangeChanged(): void {
    this.invalidateArrangement();
  }

  protected override arrangeContent(size: Size): Size {
    const content = super.arrangeContent(size);
    const { track, thumb, trackHighlight } = this.parts;
    const travelled = (track.width - thumb.width) * this.ratio;
    thumb.x = track.x + travelled + thumb.anchorOffsetX;
    trackHighlight?.set({ x: track.x, width: travelled + thumb.width / 2 });
    return content;
  }

  #grab(touch: PointerTouch): void {
    if (!this.enabled || this.#finger.active || !claimDrag(touch.touchId, this)) return;
    this.#finger.follow(touch);
    this.#slideTo(touch);
  }

  #slideTo({ stageX, stageY }: PointerTouch): void {
    const { track, thumb } = this.parts;
    const travel = track.width - thumb.width;
    if (travel <= 0) return;
    const ratio = (track.globalToLocal(stageX, stageY).x - thumb.width / 2) / travel;
    const before = this.value;
    this.value = this.#valueAt(ratio);
    if (this.value !== before) this.emit("change");
  }

  #valueAt(ratio: number): number {
    if (ratio >= 1) return this.maximum;
    const offset = Math.max(0, ratio) * (this.maximum - this.minimum);
    const snapped = this.snapInterval > 0 ? Math.round(offset / this.snapInterval) * this.snapInterval : offset;
    return Math.min(this.maximum, Number((this.minimum + snapped).toPrecision(SIGNIFICANT_DIGITS)));
  }
}
