import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { companionStripSlot } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { ResultLoseFrame } from "./ResultLoseFrame";
import { resultLine } from "./resultRows";

/** The one mode that leaves it to this frame to clear the goods of the fight. */
const GOODS_CLEARING_SCENE = 78;

function outcomeLines(result: MapResult): DisplayObject[] {
  const { points } = result;
  const outcome = resultLine(App.result.getBattleResultDesc(result));
  if (points === undefined) return [outcome];
  return [outcome, resultLine(Language.getString("result_points", points < 0 ? points : `+${points}`))];
}

/** A victory over another player, with what the companions did. */
export class PvPWinFrame extends BaseResultFrame {
  constructor(id = "PvPWinFrame") {
    super(id);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const strip = result.r === MapOutcome.Win ? companionStripSlot.get()?.() : undefined;
    return [...(strip ? [strip] : []), ...outcomeLines(result)];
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
    return outcomeLines(result);
  }
}
