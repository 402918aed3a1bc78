import { ActivityHubFrame } from "@/activity/frame/views/ActivityHubFrame";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";

/** The daily gifts, the targets, the tasks and the gifts for places of the flower event. */
export class FlowerGiftFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.funny.flowerGifts;
  }
}
