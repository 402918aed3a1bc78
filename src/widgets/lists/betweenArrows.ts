import { column, FILL, type Group, group, type Props, type Scroller } from "@/engine";
import { spacing, themeImage } from "../theme";
import { SCROLL_STEP, scrollWhileHeld } from "./scrollWhileHeld";

const ARROW = { width: 60, height: 26 } as const;
const CHEVRON = { width: 18, height: 28, anchorOffsetX: 9, anchorOffsetY: 14, x: ARROW.width / 2, y: 12 } as const;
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
