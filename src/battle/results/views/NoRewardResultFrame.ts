import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { MapMsgProxy } from "../../maps/MapMsgProxy";
import { ResultLooks } from "../resultArt";
import { BaseResultFrame } from "./BaseResultFrame";
import { damageLine, lifeLine, placeRows } from "./resultRows";

/** The end of a fight that counts only the damage done. */
export class NoRewardResultFrame extends BaseResultFrame {
  constructor(id = "NoRewardResultFrame") {
    super(id, ResultLooks.finished);
  }

  override preData(result: MapResult, isback = false): void {
    super.preData({ ...result, awards: [] }, isback);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [...placeRows(result.stype), damageLine(result), lifeLine(result)];
  }

  protected override leave(): void {
    MapMsgProxy.mapExit();
    super.leave();
  }
}
