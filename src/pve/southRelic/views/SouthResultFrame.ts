import { NoRewardResultFrame } from "@/battle/results/views/NoRewardResultFrame";
import { damageLine, lifeLine, resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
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
    const floor = resultLine(Language.getString("cptrial13", StringUtil.formatNumber_3(App.southRelic.curIndex)));
    return [...last, floor, damageLine(result), lifeLine(result)];
  }

  protected override leave(): void {}
}
