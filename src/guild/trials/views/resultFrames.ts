import { CpTrialWinFrame } from "@/battle/results/views/CpTrialWinFrame";
import { damageLine, lifeLine, resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

export class FamilyBossWinFrame extends CpTrialWinFrame {
  constructor() {
    super("FamilyBossWinFrame");
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const round = resultLine(Language.getString("cptrial13", App.familyboss.foughtRound));
    return [round, damageLine(result), lifeLine(result, Math.floor)];
  }
}

export class TrialTowerWinFrame extends CpTrialWinFrame {
  constructor() {
    super("TrialTowerWinFrame");
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [damageLine(result)];
  }
}
