import { currentStage } from "./currentStage";

/** Draws a picture, and gives the milliseconds of script that it takes. */
export function timeDrawing(): number {
  const { surface } = currentStage();
  const start = performance.now();
  surface?.draw();
  return performance.now() - start;
}
