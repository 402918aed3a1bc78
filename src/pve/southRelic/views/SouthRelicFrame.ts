/*
 * Sets up the hub frame of the relic with its id and background, and takes its pages from
 * relicActivities. Building the frame also reports RELIC_CLICK, so that happens per construction
 * and not per redraw.
 */
import { ActivityHubFrame } from "@/activity/frame/views/ActivityHubFrame";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { RELIC_CLICK } from "../protocol";
import { relicActivities } from "../relicActivities";

/** The south relic: its bosses, and all that goes with them. */
export class SouthRelicFrame extends ActivityHubFrame {
  constructor() {
    super(UIConst.SOUTH_RELIC, { background: sceneryName("south_relic") });
    App.funny.dispathOneClickFlag(RELIC_CLICK);
  }

  protected activities(): readonly FunnyVo[] {
    return relicActivities();
  }
}
