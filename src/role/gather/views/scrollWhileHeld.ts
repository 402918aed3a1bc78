import { type DisplayObject, type Scroller, ticker } from "@/engine";
import { clamp } from "@/engine/math";

const RELEASES = ["touchEnd", "touchCancel"] as const;

/**
 * Makes an arrow move a strip by `step` pixels a frame, until the touch ends anywhere. It hides at its end.
 * @param axis "V" for a strip that runs downwards.
 */
export function scrollWhileHeld(arrow: DisplayObject, strip: Scroller, step: number, axis: "H" | "V" = "H"): void {
  const [at, end] = [`scroll${axis}`, `maxScroll${axis}`] as const;
  let release: (() => void) | undefined;
  const stop = () => release?.();
  const move = () => {
    strip[at] = clamp(strip[at] + step, 0, strip[end]);
  };
  const showArrow = () => {
    arrow.visible = step < 0 ? strip[at] > 0 : strip[at] < strip[end];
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
