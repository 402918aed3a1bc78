import { Language } from "@/core/text/Language";
import { type DisplayObject, escapeMarkup } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { MapMsgProxy } from "../../maps/MapMsgProxy";
import { ResultLooks } from "../resultArt";
import { BaseResultFrame } from "./BaseResultFrame";
import { damageLine, lifeLine, placeRows, resultLine } from "./resultRows";

/** What a scored fight has given: who struck last, the player's damage and what is left of the boss. */
export class CpTrialWinFrame extends BaseResultFrame {
  constructor(id = "CpTrialWinFrame") {
    super(id, ResultLooks.finished);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const { lase_player: slayer } = result;
    const last = slayer ? [resultLine(Language.getString("cptrial17", escapeMarkup(slayer.name)))] : [];
    return [...placeRows(result.stype), ...last, damageLine(result), lifeLine(result, Math.floor)];
  }

  protected override leave(): void {
    // After a sweep there is no map to leave.
    if (this.isback) MapMsgProxy.mapExit();
    super.leave();
  }
}
