/*
 * Registers two suit frames with the screen sweep, together with the taps that open their popups
 * or tab.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    suitGather: { frame: "GatherFrame", popups: { attributes: "attrBtn", album: "albumBtn" } },
    suitCollection: { frame: "SuitCollectionFrame", tabs: { locked: "SuitCollectionTog[2]" } },
  },
});
