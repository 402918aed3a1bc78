import { IconManager } from "@/core/resources/IconManager";
import type { FunnyVo } from "../model/FunnyVo";

/** The emblem of an activity, alight or dull. */
export const activityIcon = ({ backicon, type }: FunnyVo, isLit: boolean): string =>
  isLit ? IconManager.getFunnyIconByType(backicon || type) : IconManager.getFunnyUnSelIconByType(backicon || type);
