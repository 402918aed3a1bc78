import { App } from "@/core/App";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import type { FunnyVo } from "../../model/FunnyVo";

/** It opens with the type of a week entry, its only tab. */
export class WeekEnterFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    const entry = App.funny.getExistFunnyVoByType(Number(this.openParams[0]));
    return entry ? [entry] : [];
  }
}
