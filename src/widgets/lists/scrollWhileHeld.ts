import { type DisplayObject, type Scroller, ticker } from "@/engine";

/** The usual speed, in pixels a tick. */
export const SCROLL_STEP = 10;
const RELEASES = ["touchEnd", "touchCancel"] as const;

interface Options {
  /** "V" for a strip that runs downwards. */
  axis?: "H" | "V";
  /** The arrow is hidden while there is nothing further on its side. */
  hidesAtEnd?: boolean;
}

/** Makes an arrow move a strip by `step` pixels a tick, until the touch ends anywhere. */
export function scrollWhileHeld(
  arrow: DisplayObject,
  strip: Scroller,
  step: number,
  { axis = "H", hidesAtEnd = false }: Options = {},
): void {
  const [at, end] = [`scroll${axis}`, `maxScroll${axis}`] as const;
  let release: (() => void) | undefined;
  const stop = () => release?.();
  const move = () => {
    strip[at] += step;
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
  if (!hidesAtEnd) return;

  const showArrow = () => {
    arrow.visible = step < 0 ? strip[at] > 0 : strip[at] < strip[end];
  };
  strip.on("scroll", showArrow);
  strip.viewport.on("contentResize", showArrow);
  showArrow();
}
