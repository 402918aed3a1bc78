/*
 * Hands `scriptTime` a draw of the current stage with its WebGL2 context, or null where there is
 * none.
 */
import { scriptTime } from "../../bench/timing";
import { currentStage } from "./page/currentStage";

declare module "./page/scope" {
  interface Scope {
    timeDrawing: typeof timeDrawing;
  }
}

export function timeDrawing(): number {
  const { surface } = currentStage();
  return scriptTime(surface?.canvas.getContext("webgl2") ?? null, () => surface?.draw());
}
