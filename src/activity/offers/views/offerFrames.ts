/*
 * Two hub frames that differ only in the `App.funny` list they hand over, looked up anew at each
 * call of `activities()`.
 */
import { App } from "@/core/App";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import type { FunnyVo } from "../../model/FunnyVo";

export class SpecialOfferFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.funny.specialOfferList;
  }
}

export class XiuXianPackFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.funny.xiuXianList;
  }
}
