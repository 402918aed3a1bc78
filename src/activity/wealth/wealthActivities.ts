/*
 * Collects the existing, allowed activities of the frame, in the order of `WEALTH_TYPES`.
 */
import { App } from "@/core/App";
import { isAllowed } from "../frame/listedActivities";
import type { FunnyVo } from "../model/FunnyVo";
import { WEALTH_TYPES } from "./rules";

export const wealthActivities = (): FunnyVo[] =>
  WEALTH_TYPES.flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? []).filter(isAllowed);
