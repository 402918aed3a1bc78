/*
 * Draws the result rows for the resource camps. The three frames differ only in the id that they
 * hand to the base class, and the rows follow from which fields the result has.
 */
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/** The end of a visit to a resource camp, or of a sweep: the floors, and all that they gave. */
export class InfiniteExpWinFrame extends BaseResultFrame {
  constructor(id = "InfiniteExpWinFrame") {
    super(id);
  }

  protected override createRows({ level = 0, ct = 0, kills, score = 0, add_score = 0 }: MapResult): DisplayObject[] {
    // Even 0 kills counts as given, and then this is the only row.
    if (kills !== undefined) return [resultLine(Language.getString("map7", kills))];
    // The second number never falls below the first: level 12 with ct 30 shows 12 and 30, but with
    // ct 0 it shows 12 twice.
    const rows = [resultLine(Language.getString("camp_result_floor", level, Math.max(level, ct)))];
    if (score > 0) rows.push(resultLine(Language.getString("camp_result_score", StringUtil.formatNumber(score))));
    if (add_score > 0)
      rows.push(resultLine(Language.getString("camp_result_bonus", StringUtil.formatNumber(add_score))));
    return rows;
  }
}

export class InfiniteGoldWinFrame extends InfiniteExpWinFrame {
  constructor() {
    super("InfiniteGoldWinFrame");
  }
}

export class InfiniteBatchWinFrame extends InfiniteExpWinFrame {
  constructor() {
    super("InfiniteBatchWinFrame");
  }
}
