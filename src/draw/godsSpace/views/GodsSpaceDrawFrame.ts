/*
 * Puts the draw and its two reward activities on the tabs of one frame. Each tab brings its key,
 * its texts, the way its page is made and its red dot. The draw's page is imported along with the
 * frame, while the two activity pages are imported lazily.
 */
import { ifAllowed } from "@/activity/frame/listedActivities";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { GodsDrawPage } from "../protocol";
import {
  checkGodsChargeRp,
  checkGodsDrawRp,
  checkGodsTreasureRp,
  GODS_ACTIVITY_EVENTS,
  GODS_DRAW_EVENTS,
} from "../redPoints";
import { GodsSpacesDrawView } from "./GodsSpacesDrawView";

/** The draw of the gods' space, and the activities that reward it. */
export class GodsSpaceDrawFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: GodsDrawPage.Draw,
          label: "gods_draw_tab",
          title: "gods_draw",
          page: () => new GodsSpacesDrawView(),
          redDot: { check: checkGodsDrawRp, events: GODS_DRAW_EVENTS },
        },
        {
          key: GodsDrawPage.Charge,
          label: "hmd_charge",
          // The charge dot reads the activity in the same way, so while this tab is hidden its
          // check is false too.
          shown: () => ifAllowed(App.funny.getGsDrawChargeFunnyVo()) !== undefined,
          page: lazyPage("GsDrawChargeView", () => import("./GsDrawChargeView")),
          redDot: { check: checkGodsChargeRp, events: GODS_ACTIVITY_EVENTS },
        },
        {
          key: GodsDrawPage.Treasure,
          label: "hmd_treasure",
          shown: () => App.funny.getGsDrawTreasureFunnyVo() !== undefined,
          page: lazyPage("GsDrawTreasureView", () => import("./GsDrawTreasureView")),
          redDot: { check: checkGodsTreasureRp, events: GODS_ACTIVITY_EVENTS },
        },
      ],
      { background: sceneryName("gods_draw") },
    );
  }

  protected override initEvent(): void {
    // Whether the two activity tabs are shown depends on the activity data, so the pager is
    // refreshed when that data changes.
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], () => this.pager.refresh());
  }
}
