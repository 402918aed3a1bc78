import { currentStage } from "@tests/driver/page/currentStage";
import { find } from "@tests/driver/page/find";
import { Scroller, ticker } from "@/engine";
import { scriptTime } from "../../bench/timing";

declare module "@tests/driver/page/scope" {
  interface Scope {
    timeGridScrolling: typeof timeGridScrolling;
  }
}

/** A brisk fling: a new row comes in at every third frame. */
const PIXELS_PER_FRAME = 40;

/** The page's half of `bench/breakDown.bench.ts`: the script time of each frame, from the grid's top to its end. */
export function timeGridScrolling(): number[] {
  const grid = find("pieceScroller");
  if (!(grid instanceof Scroller)) throw new Error("The grid does not scroll");
  const { surface } = currentStage();
  const gl = surface?.canvas.getContext("webgl2") ?? null;
  return Array.from({ length: Math.floor(grid.maxScrollV / PIXELS_PER_FRAME) }, (_, frame) =>
    scriptTime(gl, () => {
      grid.scrollV = frame * PIXELS_PER_FRAME;
      ticker.step();
      surface?.draw();
    }),
  );
}
