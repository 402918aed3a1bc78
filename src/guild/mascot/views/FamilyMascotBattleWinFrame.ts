import { type ResultLook, ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/** The guild's mascot has beaten that of another guild. */
export class FamilyMascotBattleWinFrame extends BaseResultFrame {
  constructor(id = "FamilyMascotBattleWinFrame", look: ResultLook = ResultLooks.victory) {
    super(id, look);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [resultLine(App.result.getBattleResultDesc(result))];
  }

  /** The fight on the map, if there is one, goes on. */
  protected override leave(): void {}
}

export class FamilyMascotBattleLoseFrame extends FamilyMascotBattleWinFrame {
  constructor() {
    super("FamilyMascotBattleLoseFrame", ResultLooks.defeat);
  }
}
