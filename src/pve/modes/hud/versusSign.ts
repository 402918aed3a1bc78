import { App } from "@/core/App";
import { type Group, type GroupProps, group } from "@/engine";
import { PVP_VS, VERSUS_SIZE } from "./duelEffects";

/** Stands between two who are about to fight. */
export function versusSign(props?: GroupProps): Group {
  return group({ width: VERSUS_SIZE, height: VERSUS_SIZE, ...props }, App.uiEffFactory.getUIEffect(PVP_VS));
}
