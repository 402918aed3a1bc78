import { App } from "@/core/App";

/** The player's damage to the boss that he fights, if that is on a map of this type. */
export const damageHere = (mapType: number): number =>
  App.scene.sceneType === mapType ? (App.campaign.damageInfo[App.campaign.curBossId]?.s ?? 0) : 0;
