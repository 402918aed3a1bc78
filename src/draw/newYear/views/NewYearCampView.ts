/*
 * Fills the shared camp page with the new-year model, its change event, the camp reward rules and
 * the way back to this tab, and sends a sweep of a map as a camp request.
 */
import { EditionCampView } from "@/activity/editions/views/EditionCampView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { NewYearMsgProxy } from "../NewYearMsgProxy";
import { NewYearTab } from "../protocol";
import { CAMP_REWARDS } from "../rules";

/** The camp behind the trial. */
export class NewYearCampView extends EditionCampView {
  constructor() {
    super("NewYearCampView", {
      ...CAMP_REWARDS,
      event: App.newyear,
      changed: GEvent.NEW_YEAR,
      back: [UIConst.NEW_YEAR_MAIN, NewYearTab.Camp],
      sweep: ({ mapid }) => NewYearMsgProxy.reqCamp(1, mapid),
    });
  }
}
