import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import type { FunnyVo } from "../../model/FunnyVo";
import { runningTreasures } from "../runningTreasures";

/** The universe treasures that are open, each a tab. It opens with an activity type. */
export class UniTreasureFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return runningTreasures();
  }
}
