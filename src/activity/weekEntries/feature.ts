/*
 * Gives every type in `WEEK_ENTRIES` an activity page, a red dot and a button on the top bar. The
 * entries share one frame and one page, and the type passed on opening tells them apart. Their
 * activities are looked up inside the callbacks, so an entry can come and go after registration.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import type { FunnyVo } from "../model/FunnyVo";
import { WEEK_ENTRIES } from "./rules";
import type { WeekEnterFrame } from "./views/WeekEnterFrame";
import { checkWeekEnterRed, linkedActivity, weekEntryDot } from "./weekEntries";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether something waits in an activity that the week entry lists. */
    checkWeekEnterRed(entry: FunnyVo | undefined): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    WeekEnterFrame: WeekEnterFrame;
  }
}

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
const page = lazyPage("WeekEnterView", () => import("./views/WeekEnterView"));

export default defineFeature({
  frames: { WeekEnterFrame: () => import("./views/WeekEnterFrame") },
  register() {
    addRedPointChecks({ checkWeekEnterRed });
    for (const [index, type] of WEEK_ENTRIES.entries()) {
      addActivityPages({ [type]: { page, redDot: checkWeekEnterRed } });
      // The number in the name comes from the position in `WEEK_ENTRIES`, starting at 1, so a new
      // order there renames the buttons.
      addBarButton("top", {
        type: `week_enter${index + 1}`,
        // An entry shows if at least one of its tiers leads to an activity. Comparing with true
        // turns a missing entry into false.
        check: () => App.funny.getExistFunnyVoByType(type)?.bagList.some(linkedActivity) === true,
        recheckOn: events,
        click: () => void App.ui.open("WeekEnterFrame", type),
        dot: weekEntryDot(() => App.funny.getExistFunnyVoByType(type)),
        attention: true,
      });
    }
  },
});
