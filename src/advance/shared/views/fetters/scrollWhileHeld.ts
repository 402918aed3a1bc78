import { GApp } from "@/core/GApp";
import type { Button, Scroller } from "@/engine";

const PIXELS_PER_FRAME = 10;

/** Makes an arrow scroll a horizontal list for as long as it is held down. */
export function scrollWhileHeld(arrow: Button<object>, scroller: Scroller, direction: 1 | -1): void {
  const step = () => {
    scroller.scrollH += direction * PIXELS_PER_FRAME;
  };
  const stop = () => GApp.enterFrameMgr.unRegisteEnterFrame(step, arrow);
  arrow.on("touchBegin", () => GApp.enterFrameMgr.registeEnterFrame(step, arrow));
  for (const release of ["touchEnd", "releaseOutside", "touchCancel"] as const) arrow.on(release, stop);
}
