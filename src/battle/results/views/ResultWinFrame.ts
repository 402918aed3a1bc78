import { App } from "@/core/App";
import { type DisplayObject, image } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { resultArt } from "../resultArt";
import { companionStripSlot } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { resultLine } from "./resultRows";

/** A plain victory with its goods. */
export class ResultWinFrame extends BaseResultFrame {
  constructor(id = "ResultWinFrame") {
    super(id);
  }
}

/** A victory over a boss whom the companions help to wear down, with what each of them did. */
export class ShikigamiResultWinFrame extends ResultWinFrame {
  constructor() {
    super("ShikigamiResultWinFrame");
  }

  protected override createRows(): DisplayObject[] {
    const strip = companionStripSlot.get()?.();
    return strip ? [strip] : [];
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
    const label = image(resultArt("challenge_won"), { name: "winLabel", alignSelf: "center" });
    return result.oppo_name ? [label, resultLine(App.result.getBattleResultDesc(result))] : [label];
  }
}
