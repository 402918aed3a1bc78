import { scriptTime } from "../../../bench/timing";
import { currentStage } from "./currentStage";

/** Draws a picture, and gives the milliseconds of script that it takes. */
export function timeDrawing(): number {
  const { surface } = currentStage();
  return scriptTime(surface?.canvas.getContext("webgl2") ?? null, () => surface?.draw());
}
