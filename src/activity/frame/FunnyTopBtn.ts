/*
 * Gives the general tab button an activity's `describe`, and a callback that picks the lit or dull
 * emblem.
 */
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import type { FunnyVo } from "../model/FunnyVo";
import { activityIcon } from "./activityIcon";

/** The tab of an activity. */
export class FunnyTopBtn extends IconTabButton {
  constructor(activity: FunnyVo) {
    super(activity.describe, (selected) => activityIcon(activity, selected));
  }
}
