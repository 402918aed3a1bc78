import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type DisplayObject, image } from "@/engine";
import type { MapResult } from "@/world/map/protocol";
import { MapMsgProxy } from "../../maps/MapMsgProxy";
import { ResultLooks } from "../resultArt";
import { resultPlaces } from "../resultSlots";
import { BaseResultFrame } from "./BaseResultFrame";
import { damageLine, lifeLine, resultLine } from "./resultRows";

function placeRows(sceneType: number): DisplayObject[] {
  const { floor, nameIcon } = resultPlaces.find(sceneType)?.() ?? {};
  if (nameIcon) return [image(nameIcon)];
  return floor ? [resultLine(Language.getString("cptrial13", StringUtil.formatNumber_3(floor)))] : [];
}

/** The end of a fight that counts only the damage done. */
export class NoRewardResultFrame extends BaseResultFrame {
  constructor(id = "NoRewardResultFrame") {
    super(id, ResultLooks.finished);
  }

  override preData(result: MapResult, isback = false): void {
    super.preData({ ...result, awards: [] }, isback);
  }

  protected override createRows(result: MapResult): DisplayObject[] {
    return [...placeRows(result.stype), damageLine(result), lifeLine(result)];
  }

  protected override leave(): void {
    MapMsgProxy.mapExit();
    super.leave();
  }
}
