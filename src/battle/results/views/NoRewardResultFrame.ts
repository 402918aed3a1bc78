/*
 * Shows the end of a fight without goods, whatever awards the result carries. The rows tell the
 * place, the damage and then either the kill or the boss's remaining life.
 */
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { MapMsgProxy } from "../../maps/MapMsgProxy";
import { ResultLooks } from "../resultArt";
import { resultPlaces } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { damageLine, lifeLine, placeRows, resultLine } from "./resultRows";

/** The end of a fight that counts only the damage done. */
export class NoRewardResultFrame extends BaseResultFrame {
  constructor(id = "NoRewardResultFrame") {
    super(id, ResultLooks.finished);
  }

  override preData(result: MapResult, isback = false): void {
    // The copy leaves the caller's result as it was; with no awards, the base frame keeps its
    // goods group hidden.
    super.preData({ ...result, awards: [] }, isback);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const { slainKey } = resultPlaces.find(result.stype)?.() ?? {};
    // A missing `mhp` never counts as a kill: 5000 with `nhp` 0 or absent does.
    const isSlain = Boolean(result.mhp) && !result.nhp;
    const end = isSlain && slainKey ? resultLine(Language.getString(slainKey)) : lifeLine(result);
    return [...placeRows(result.stype), damageLine(result), end];
  }

  protected override leave(): void {
    MapMsgProxy.mapExit();
    super.leave();
  }
}
