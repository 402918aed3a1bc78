import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { type DisplayObject, image } from "@/engine";
import { banner, bodyText, ONE_LINE } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { resultPlaces } from "../resultSlots";

/** One line of rich text on a dark band. */
export function resultLine(richText: string): DisplayObject {
  const infoTxt = bodyText({ ...ONE_LINE, name: "infoTxt", richText, maxWidth: 380 });
  return banner({ name: "PvPWinInfoItem", height: 36, minWidth: 400, alignSelf: "center" }, infoTxt);
}

/** Where the fight took place, for the modes that tell it: the picture of a name, or a floor. */
export function placeRows(sceneType: number): DisplayObject[] {
  const { floor, floorKey = "cptrial13", nameIcon } = resultPlaces.find(sceneType)?.() ?? {};
  if (nameIcon) return [image(nameIcon)];
  return floor ? [resultLine(Language.getString(floorKey, StringUtil.formatNumber_3(floor)))] : [];
}

export function damageLine({ damage = 0 }: MapResult): DisplayObject {
  return resultLine(Language.getString("cptrial7", StringUtil.formatNumber_3(damage)));
}

/** Rounded up, so that a boss that stands never reads as 0, unless the frame counts whole percents. */
export function lifeLine({ stype, nhp = 0, mhp = 0 }: MapResult, round = Math.ceil): DisplayObject {
  const { lifeKey = "cptrial8" } = resultPlaces.find(stype)?.() ?? {};
  return resultLine(Language.getString(lifeKey, round(inPercent(nhp, mhp))));
}
