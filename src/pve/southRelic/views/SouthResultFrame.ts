import { NoRewardResultFrame } from "@/battle/results/views/NoRewardResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import { type DisplayObject, escapeMarkup } from "@/engine";
import type { MapResult } from "@/world/map/protocol";

/** How a sweep went. It has entered no map, so there is none to leave. */
export class SouthResultFrame extends NoRewardResultFrame {
  constructor() {
    super("SouthResultFrame");
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    const { lase_player: slayer } = result;
    const last = slayer ? [resultLine(Language.getString("cptrial17", escapeMarkup(slayer.name)))] : [];
    return [...last, ...super.createRows(result)];
  }

  protected override leave(): void {}
}
