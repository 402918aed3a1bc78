import { column, FILL, type Group, group, type Props, row, type Scroller } from "@/engine";
import { spacing, themeImage } from "../theme";
import { SCROLL_STEP, scrollWhileHeld } from "./scrollWhileHeld";

const ARROW = { width: 60, height: 26 } as const;
const CHEVRON = { width: 18, height: 28, anchorOffsetX: 9, anchorOffsetY: 14, x: ARROW.width / 2, y: 12 } as const;
const SIDE_ARROW = { width: 24, height: 60 } as const;
const SIDE_CHEVRON = { ...CHEVRON, x: SIDE_ARROW.width / 2, y: SIDE_ARROW.height / 2 };
/** What the two arrows take of a height. */
export const ARROWS_HEIGHT = 2 * (ARROW.height + spacing.xs);

/** Puts a strip that runs downwards between two arrows that move it while they are held. At its ends there is none. */
export function betweenArrows(strip: Scroller, props: Props<Group> = {}): Group {
  const arrow = (step: number) => {
    const held = group(
      { ...FILL, touchThrough: false },
      themeImage("chevron", { ...CHEVRON, rotation: Math.sign(step) * 90 }),
    );
    scrollWhileHeld(held, strip, step, { axis: "V", hidesAtEnd: true });
    return group(ARROW, held);
  };
  return column({ gap: spacing.xs, align: "center", ...props }, arrow(-SCROLL_STEP), strip, arrow(SCROLL_STEP));
}

/** The same for a strip that runs sideways and takes the width that its column has. */
export function betweenSideArrows(strip: Scroller, props: Props<Group> = {}): Group {
  const arrow = (step: number) => {
    const held = group(
      { ...FILL, touchThrough: false },
      themeImage("chevron", { ...SIDE_CHEVRON, rotation: step < 0 ? 180 : 0 }),
    );
    scrollWhileHeld(held, strip, step, { hidesAtEnd: true });
    return group(SIDE_ARROW, held);
  };
  strip.flex = 1;
  return row({ gap: 0, align: "center", ...props }, arrow(-SCROLL_STEP), strip, arrow(SCROLL_STEP));
}
