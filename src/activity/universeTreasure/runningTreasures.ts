/*
 * Collects the existing activities of the treasures in the order of TREASURES, skipping absent
 * ones.
 */
import { App } from "@/core/App";
import type { FunnyVo } from "../model/FunnyVo";
import { TREASURES } from "./rules";

export const runningTreasures = (): FunnyVo[] =>
  TREASURES.flatMap(([type]) => App.funny.getExistFunnyVoByType(type) ?? []);
