/*
 * Plugs the gods' space draw into the rest of the game: its frame, the helper that opens it, and
 * its entries for jumps, the luck table, the activities and the Olympus modes. These open the
 * frame through the one helper, so its switch and ensureOlympus hold for them alike. The function
 * entry is the exception.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { ensureOlympus } from "@/pve/godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { drawPages } from "../shared/drawPages";
import { GODS_DRAW_JUMP, GODS_LUCK, GodsDrawPage } from "./protocol";
import { checkGodsDrawAllRp, GODS_ACTIVITY_EVENTS, GODS_DRAW_EVENTS } from "./redPoints";
import type { GodsSpaceDrawFrame } from "./views/GodsSpaceDrawFrame";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the draw of the gods' space at a `GodsDrawPage`. */
    openGodsSpaceDrawFrame(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GodsSpaceDrawFrame: GodsSpaceDrawFrame;
  }
}

export default defineFeature({
  frames: { GodsSpaceDrawFrame: () => import("./views/GodsSpaceDrawFrame") },
  register() {
    // The helper is added only further down, so it is looked up when this runs and not while
    // registering.
    const open = () => SwitchHelps.openGodsSpaceDrawFrame(GodsDrawPage.Draw);
    const activity = (page: number) => ({
      open: () => SwitchHelps.openGodsSpaceDrawFrame(page),
      isOpen: () => isopen(PlaneSwitch.GodsSpaceDraw, false) && App.godsplane.checkActByType(PlaneSwitch.Olympus),
    });
    addOpenHelpers({
      openGodsSpaceDrawFrame: openHelper({
        screen: "GodsSpaceDrawFrame",
        switches: [PlaneSwitch.GodsSpaceDraw],
        allows: ensureOlympus,
      }),
    });
    // This entry leads to the gods' plane, and not straight to the draw.
    functionEntries.register(PlaneSwitch.GodsSpaceDraw, () => SwitchHelps.openGodsPlaneByType());
    addJump(GODS_DRAW_JUMP, open, { openType: PlaneSwitch.GodsSpaceDraw });
    drawPages.register(GODS_LUCK, open);
    addActivityPages({
      [ActivityType.GodsDrawCharge]: activity(GodsDrawPage.Charge),
      [ActivityType.GodsDrawTreasure]: { ...activity(GodsDrawPage.Treasure), goTo: GODS_DRAW_JUMP },
    });
    olympusModes.register(OlympusMode.Draw, {
      switchId: PlaneSwitch.GodsSpaceDraw,
      open,
      redDot: { check: checkGodsDrawAllRp, events: [...GODS_DRAW_EVENTS, ...GODS_ACTIVITY_EVENTS] },
    });
  },
});
