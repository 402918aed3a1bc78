/*
 * Ties the new climbing stairs into the activity pages, the top bar, the red points and the
 * frames. The bar button and the activity page share open and the same red-point check, so both
 * entrances behave alike. Whether the activity exists is asked through isOn at each use.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ACTIVITY_EVENTS } from "@/activity/frame/activityRedPoint";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addBarButton } from "@/mainui/addBarButton";
import { isButtonDue } from "@/mainui/isButtonDue";
import { newStairsChecks } from "./newStairs";
import type { NewClimbStairsChapterFrame } from "./views/NewClimbStairsChapterFrame";
import type { NewClimbStairsFrame } from "./views/NewClimbStairsFrame";

type NewStairsChecks = typeof newStairsChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Merging the type of newStairsChecks into the shared interface keeps the names registered below
  // known to the type checker.
  interface RedPointChecks extends NewStairsChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewClimbStairsChapterFrame: NewClimbStairsChapterFrame;
    NewClimbStairsFrame: NewClimbStairsFrame;
  }
}

const BUTTON = "new_climb_stairs";

const isOn = () => App.funny.getNewClimbStairsVo() !== undefined;

function open(): void {
  // The activity may have gone since the button was drawn, so it is looked up again on the tap.
  if (isOn()) App.ui.open("NewClimbStairsChapterFrame");
  else showTip("public035");
}

export default defineFeature({
  frames: {
    // The frame classes are imported above as types alone, so their modules load when these
    // functions are called.
    NewClimbStairsChapterFrame: () => import("./views/NewClimbStairsChapterFrame"),
    NewClimbStairsFrame: () => import("./views/NewClimbStairsFrame"),
  },
  register() {
    addRedPointChecks(newStairsChecks);
    addActivityPages({
      [ActivityType.NewClimbStairs]: {
        open,
        // The page follows the same due rule as the bar button.
        isOpen: () => isButtonDue("top", BUTTON),
        redDot: newStairsChecks.checkNewClimbStarisRP,
      },
    });
    addBarButton("top", {
      type: BUTTON,
      check: isOn,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      click: open,
      dot: { check: newStairsChecks.checkNewClimbStarisRP, events: [...ACTIVITY_EVENTS, GEvent.CHAPTER_CHANGE] },
    });
  },
  start: () => App.ui.returnOnlyWhile(isOn, new Set(["NewClimbStairsChapterFrame", "NewClimbStairsFrame"])),
});
