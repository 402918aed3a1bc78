/*
 * Builds two arrow buttons, hidden at first, on the side edges of a filling group.
 */
import { FILL, group, skin } from "@/engine";
import { nextButton, previousButton } from "../theme";

/** The room that an arrow needs beside the tabs. */
export const ARROW_ROOM = 26;

const ARROW = { width: ARROW_ROOM + 8, height: 62, verticalCenter: 0, visible: false };

export const frameEffectTogViewSkin = skin("FrameEffectTogView", () => {
  // At 34 wide from -10, it ends at 24, within `ARROW_ROOM`.
  const leftBtn = previousButton({ ...ARROW, left: -10 });
  const rightBtn = nextButton({ ...ARROW, right: -6 });
  return { root: group(FILL, leftBtn, rightBtn), parts: { leftBtn, rightBtn } };
});
