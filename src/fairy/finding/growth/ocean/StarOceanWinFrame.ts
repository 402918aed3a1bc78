import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/** The end of a visit to the star ocean, or of a sweep. Without a floor it only lists the goods. */
export class StarOceanWinFrame extends BaseResultFrame {
  constructor() {
    super("StarOceanWinFrame");
  }

  protected override createRows({ level = 0, ct = 0 }: MapResult): DisplayObject[] {
    return level > 0 ? [resultLine(Language.getString("camp_result_floor", level, Math.max(level, ct)))] : [];
  }
}
