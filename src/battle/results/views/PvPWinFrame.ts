import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { companionStripSlot } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { ResultLoseFrame } from "./ResultLoseFrame";
import { resultLine } from "./resultRows";

/** Wandering leaves it to this frame to clear the goods of the fight. */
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
    // Nobody has fought where a weak opponent was beaten without a fight.
    const haveFought = Object.keys(App.result.skgm_damageDir).length > 0;
    const strip = result.r === MapOutcome.Win && haveFought ? companionStripSlot.get()?.() : undefined;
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
