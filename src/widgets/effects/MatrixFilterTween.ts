/*
 * Drives a colour matrix filter on a display object by tweening share from 0 to 1 and mixing the
 * two matrices on each change. Running tweens sit in a static set, where removeTweens finds those
 * of a target; completion, removal and the target's disposal all go through stop.
 */
import { GConfig } from "@/core/GConfig";
import { ColorMatrixUtil } from "@/core/ui/graphics/ColorMatrixUtil";
import { ColorMatrixFilter, type DisplayObject, Tween } from "@/engine";

type Matrix = readonly number[];

/**
 * Rows of five, the last number being an offset: red and green are pushed to full, blue is raised
 * by 166 and alpha is untouched.
 */
export const GOLD_MATRIX: Matrix = [1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 166, 0, 0, 0, 1, 0];
const FLASH_MS = 500;

/** Fades an object's colours from one matrix to another; a missing matrix is the plain picture. */
export class MatrixFilterTween {
  private static readonly running = new Set<MatrixFilterTween>();

  share = 0;
  private readonly filter = new ColorMatrixFilter();
  private readonly start: Matrix;
  private readonly difference: Matrix;

  private constructor(
    private readonly target: DisplayObject,
    duration: number,
    from?: Matrix,
    to?: Matrix,
  ) {
    this.start = ColorMatrixUtil.format(from);
    this.difference = ColorMatrixUtil.differ(from, to);
    MatrixFilterTween.running.add(this);
    target.on("DISPOSE", this.stop, this);
    Tween.get<MatrixFilterTween>(this, { onChange: () => this.apply() })
      .to({ share: 1 }, duration)
      .call(() => {
        this.stop();
        // Without an end matrix the filter goes; with one it stays on and holds the final colours.
        if (!to) target.filters = null;
      });
  }

  static from(target: DisplayObject, duration: number, from?: Matrix, to?: Matrix): void {
    // With LOW_MEM set the call does nothing, so the end matrix is not applied either.
    if (!GConfig.LOW_MEM && !target.disposed) new MatrixFilterTween(target, duration, from, to);
  }

  static to(target: DisplayObject, duration: number, to?: Matrix, from?: Matrix): void {
    MatrixFilterTween.from(target, duration, from, to);
  }

  /** The target keeps the colours that it has reached. */
  static removeTweens(target: DisplayObject): void {
    for (const tween of MatrixFilterTween.running) {
      if (tween.target === target) tween.stop();
    }
  }

  private apply(): void {
    // An offset of 255 with a difference of -255 stands at 127.5 when share is 0.5.
    this.filter.matrix = this.start.map((value, index) => value + (this.difference[index] ?? 0) * this.share);
    if (this.target.filters[0] !== this.filter) this.target.filters = [this.filter];
  }

  private stop(): void {
    MatrixFilterTween.running.delete(this);
    Tween.removeTweens(this);
    this.target.off("DISPOSE", this.stop, this);
  }
}

/** The flash of something tapped or upgraded. */
export function goldFlash(target: DisplayObject): void {
  MatrixFilterTween.from(target, FLASH_MS, GOLD_MATRIX);
}
