import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { BaseResultFrame } from "./BaseResultFrame";
import { resultLine } from "./resultRows";

/** A plain victory with its goods. */
export class ResultWinFrame extends BaseResultFrame {
  constructor(id = "ResultWinFrame") {
    super(id);
  }
}

/** A victory that gives nothing but itself. It always leads back to the chapter map. */
export class ResultWinNoItemFrame extends BaseResultFrame {
  constructor() {
    super("ResultWinNoItemFrame");
  }

  override preData(result: MapResult): void {
    super.preData({ ...result, awards: [] }, true);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return result.oppo_name ? [resultLine(App.result.getBattleResultDesc(result))] : [];
  }
}
