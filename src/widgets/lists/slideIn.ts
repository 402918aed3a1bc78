import { App } from "@/core/App";
import { type DisplayObject, Ease, Tween } from "@/engine";

const SLIDE = { cellsPerRow: 5, rowDelayMs: 25, ms: 200 };

/** Lets a cell rise into a grid of five columns, row after row, unless it has done so in this screen. */
export function slideIn(cell: DisplayObject, index: number, { cells, drop }: { cells: number; drop: number }): void {
  const { playTweenArr } = App.goods;
  if (!App.gamesetting.tweenPlay || index >= cells || playTweenArr.includes(index)) return;
  playTweenArr.push(index);
  Tween.get(cell.set({ shiftY: drop, alpha: 0 }))
    .wait(SLIDE.rowDelayMs * Math.trunc(index / SLIDE.cellsPerRow))
    .to({ shiftY: 0, alpha: 1 }, SLIDE.ms, Ease.quadOut);
}
