import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import type { DisplayObject } from "@/engine";
import { BossWinFrame } from "@/pve/boss/views/BossWinFrame";
import type { MapResult } from "@/world/map/protocol";

/** Who fought best, and what the player has done to the boss. */
export class CrossBossWinFrame extends BossWinFrame {
  constructor() {
    super("CrossBossWinFrame");
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const damage = StringUtil.formatNumber_4(result.damage ?? 0);
    return [...super.createRows(result), resultLine(Language.getString("rank48", damage))];
  }
}
