import { CENTER, type DisplayObject, group } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { glow } from "@/widgets/theme";
import { ISLE_SIZE } from "./planeLayout";

const CLOSE_UP = 1.6;

/** An area of the plane seen from near, with whatever lies over it. Its picture goes into `isle`. */
export function isleCloseUp(...over: DisplayObject[]) {
  const isle = iconView({ ...CENTER, width: CLOSE_UP * ISLE_SIZE, height: CLOSE_UP * ISLE_SIZE });
  const floating = group({ ...CENTER, width: isle.width, height: isle.height }, isle, ...over);
  TweenPlugin.showFloatTween(floating);
  return { isle, view: group({ flex: 1, alignSelf: "stretch" }, glow(CENTER), floating) };
}
