/*
 * Builds the looks of a drop-down's rows and of its button, each with a `selected` state that
 * alters parts already in place.
 */
import { alter, FILL, group, skin } from "@/engine";
import { bodyText, colors, ONE_LINE, themeImage } from "../theme";

/**
 * Also the height of the closed drop-down; its open list scrolls beyond six times this.
 */
export const PULL_ROW_HEIGHT = 44;

export const pullListItemSkin = skin("PullListItem", () => {
  const titleLab = bodyText({ ...ONE_LINE, left: 8, right: 8, verticalCenter: 0 });
  const plate = themeImage("subtab_selected", { ...FILL, visible: false });
  return {
    root: group({ height: PULL_ROW_HEIGHT }, plate, titleLab),
    parts: { titleLab },
    states: { selected: [alter(plate, { visible: true }), alter(titleLab, { textColor: colors.white })] },
  };
});

export const pullButtonSkin = skin("PullButton", () => {
  const labelDisplay = bodyText({ ...ONE_LINE, left: 12, right: 34, verticalCenter: 0 });
  // Anchored at its middle, 7 by 11, so that the half turn to -90 does not shift it.
  const arrow = themeImage("chevron", { width: 14, height: 22, anchorOffsetX: 7, anchorOffsetY: 11, rotation: 90 });
  return {
    root: group(themeImage("input", FILL), labelDisplay, arrow.set({ right: 14, verticalCenter: 0 })),
    parts: { labelDisplay },
    states: { selected: [alter(arrow, { rotation: -90 })] },
  };
});
