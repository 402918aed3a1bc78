import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/** A floor that has fallen, by a fight or by power alone; without one, what a sweep gave. */
export class FloorWinFrame extends BaseResultFrame {
  constructor() {
    super("FloorWinFrame");
  }

  protected override createRows({ level = 0 }: MapResult): DisplayObject[] {
    return level > 0 ? [resultLine(Language.getString("floor_won", level))] : [];
  }
}
