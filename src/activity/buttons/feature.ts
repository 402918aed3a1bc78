/*
 * Adds a bar button for each page of activities and of holidays. The page number runs through the
 * button's type, check and click, so that all three mean the same page. Activity buttons go to the
 * top and share one switch, while holiday buttons go to the left and name none.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { listedActivities } from "../frame/listedActivities";
import { holidayActivities } from "../holiday/holidayActivities";
import { ACTIVITIES_SWITCH, ACTIVITY_PAGES, funnyType, HOLIDAY_PAGES } from "./activityPages";
import { TopHolidayBtn } from "./TopHolidayBtn";
import { TopToolsFunnyBtn } from "./TopToolsFunnyBtn";

/**
 * Both updates can change what a page lists, and so whether its check passes.
 */
const recheckOn = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

export default defineFeature({
  register() {
    for (const page of ACTIVITY_PAGES) {
      addBarButton("top", {
        type: funnyType(page),
        cls: TopToolsFunnyBtn,
        switches: [ACTIVITIES_SWITCH],
        check: () => listedActivities(page).length > 0,
        recheckOn,
        click: () => SwitchHelps.openFunnyFrame(page),
      });
    }
    for (const page of HOLIDAY_PAGES) {
      addBarButton("left", {
        type: funnyType(page),
        cls: TopHolidayBtn,
        check: () => holidayActivities(page).length > 0,
        recheckOn,
        click: () => SwitchHelps.openHolidayFunnyFrame(page),
      });
    }
  },
});
