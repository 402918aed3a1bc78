/*
 * Moves the grid by the same distance each frame and times the script work of doing so. The grid
 * and its length are checked before the first frame, so no series is measured halfway.
 */
import { currentStage } from "@tests/driver/page/currentStage";
import { find } from "@tests/driver/page/find";
import { Scroller, ticker } from "@/engine";
import { scriptTime } from "../../bench/timing";

/**
 * Merges the function into the page scope's type, so that callers see its signature.
 */
declare module "@tests/driver/page/scope" {
  interface Scope {
    timeGridScrolling: typeof timeGridScrolling;
  }
}

/** The page's half of `bench/breakDown.bench.ts`: the script time of each frame while the grid moves on. */
export function timeGridScrolling({ frames, pixels }: { frames: number; pixels: number }): number[] {
  const grid = find("pieceScroller");
  if (!(grid instanceof Scroller)) throw new Error("The grid does not scroll");
  // Sixty frames of 20 pixels, for example, need 1200 pixels below the present position.
  if (grid.scrollV + frames * pixels > grid.maxScrollV) throw new Error("The grid is too short");
  const { surface } = currentStage();
  const gl = surface?.canvas.getContext("webgl2") ?? null;
  return Array.from({ length: frames }, () =>
    scriptTime(gl, () => {
      // The tick has to follow the scroll and precede the drawing, so that each sample holds the
      // whole cost of one step.
      grid.scrollV += pixels;
      ticker.step();
      surface?.draw();
    }),
  );
}
