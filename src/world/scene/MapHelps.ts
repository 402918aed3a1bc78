import { App } from "@/core/App";
import { sceneTypes } from "./sceneTypes";

export const MapHelps = {
  /** Whether the foe's HP bar has its reward button on maps of this type. */
  showBossReward(sceneType: number): boolean {
    return sceneTypes.find(sceneType)?.bossRewards === "button";
  },

  showBossRewardByType(sceneType: number, boss: { pv?: string | number }): void {
    if (!sceneTypes.find(sceneType)?.bossRewards) return;
    void App.ui.showPopupByName("MuitBossRewardFrame", [boss.pv, sceneType]);
  },
};
