/*
 * A tab frame with a single page, which a factory creates. The tab's red dot uses the same
 * switch-bound check as the main-screen button and is asked again on RETRIEVE_UPDATE.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RetrieveView } from "./RetrieveView";

const RETRIEVE_TAB = 0;

export class RetrieveFrame extends TabFrame {
  constructor() {
    super("RetrieveFrame", [
      {
        key: RETRIEVE_TAB,
        label: "retrieve_tab",
        title: "daily_json.daily_title_5_png",
        page: () => new RetrieveView(),
        redDot: { check: () => RedPointUtils.checkRetrieveTogRP(), events: [GEvent.RETRIEVE_UPDATE] },
      },
    ]);
  }
}
