import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { companionStripSlot } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { ResultLoseFrame } from "./ResultLoseFrame";
import { resultLine } from "./resultRows";

/** The one mode that leaves it to this frame to clear the goods of the fight. */
const GOODS_CLEARING_SCENE = 78;

/** A victory over another player, with what the companions did. */
export class PvPWinFrame extends BaseResultFrame {
  constructor(id = "PvPWinFrame") {
    super(id);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const strip = result.r === MapOutcome.Win ? companionStripSlot.get()?.() : undefined;
    return [...(strip ? [strip] : []), resultLine(App.result.getBattleResultDesc(result))];
  }

  protected override removeEvent(): void {
    if (this.resultData?.stype === GOODS_CLEARING_SCENE) App.result.clearGoodsList();
  }
}

export class PvPLoseFrame extends ResultLoseFrame {
  constructor(id = "PvPLoseFrame") {
    super(id);
  }

  protected override describeDefeat(result: MapResult): DisplayObject[] {
    return [resultLine(App.result.getBattleResultDesc(result))];
  }
}
