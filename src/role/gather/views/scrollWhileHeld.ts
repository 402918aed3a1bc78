import { type DisplayObject, type Scroller, ticker } from "@/engine";
import { clamp } from "@/engine/math";

const RELEASES = ["touchEnd", "touchCancel"] as const;

/** Makes an arrow move a strip by `step` pixels a frame, until the touch ends anywhere. It hides at its end. */
export function scrollWhileHeld(arrow: DisplayObject, strip: Scroller, step: number): void {
  let release: (() => void) | undefined;
  const stop = () => release?.();
  const move = () => {
    strip.scrollH = clamp(strip.scrollH + step, 0, strip.maxScrollH);
  };
  const showArrow = () => {
    arrow.visible = step < 0 ? strip.scrollH > 0 : strip.scrollH < strip.maxScrollH;
  };

  arrow.on("touchBegin", () => {
    stop();
    const { stage } = arrow;
    ticker.add(move);
    for (const type of RELEASES) stage?.on(type, stop);
    release = () => {
      ticker.remove(move);
      for (const type of RELEASES) stage?.off(type, stop);
    };
  });
  arrow.own(stop);
  strip.on("scroll", showArrow);
  strip.viewport.on("contentResize", showArrow);
  showArrow();
}
