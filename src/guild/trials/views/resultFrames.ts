/*
 * Names the win frames of two guild fights, both built on the same trial frame.
 */
import { CpTrialWinFrame } from "@/battle/results/views/CpTrialWinFrame";
import { damageLine } from "@/battle/results/views/resultRows";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

export class FamilyBossWinFrame extends CpTrialWinFrame {
  constructor() {
    super("FamilyBossWinFrame");
  }
}

export class TrialTowerWinFrame extends CpTrialWinFrame {
  constructor() {
    super("TrialTowerWinFrame");
  }

  /**
   * Does not call `super`, so the damage line replaces the inherited rows.
   */
  protected override createRows(result: MapResult): DisplayObject[] {
    return [damageLine(result)];
  }
}
