import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";

/** Whether no pop-up, story or other screen lies over the view. */
export function isUncovered(view: DisplayObject): boolean {
  return !App.guide.isShowPop && !App.layer.isBehindBackdrop(view);
}
