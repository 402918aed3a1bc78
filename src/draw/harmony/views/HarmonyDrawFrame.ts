import { ifAllowed } from "@/activity/frame/listedActivities";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { HarmonyPage } from "../protocol";
import {
  checkHarmonyChargeRp,
  checkHarmonyDrawRp,
  checkHarmonyTreasureRp,
  HARMONY_ACTIVITY_EVENTS,
  HARMONY_DRAW_EVENTS,
} from "../redPoints";
import { HarmonyDrawView } from "./HarmonyDrawView";

/** The harmony draw, and the activities that reward it. */
export class HarmonyDrawFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: HarmonyPage.Draw,
          label: "hmd_tab",
          title: "hmd_title",
          page: () => new HarmonyDrawView(),
          redDot: { check: checkHarmonyDrawRp, events: HARMONY_DRAW_EVENTS },
        },
        {
          key: HarmonyPage.Charge,
          label: "hmd_charge",
          shown: () => ifAllowed(App.funny.getHmDrawChargeFunnyVo()) !== undefined,
          page: lazyPage("HmDrawChargeView", () => import("./HmDrawChargeView")),
          redDot: { check: checkHarmonyChargeRp, events: HARMONY_ACTIVITY_EVENTS },
        },
        {
          key: HarmonyPage.Treasure,
          label: "hmd_treasure",
          shown: () => App.funny.getHmDrawTreasureFunnyVo() !== undefined,
          page: lazyPage("HmDrawTreasureView", () => import("./HmDrawTreasureView")),
          redDot: { check: checkHarmonyTreasureRp, events: HARMONY_ACTIVITY_EVENTS },
        },
      ],
      { background: sceneryName("harmony_draw") },
    );
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], () => this.pager.refresh());
  }
}
