import { App } from "@/core/App";

const BOSS_REWARD_SCENES = new Set([4, 5, 21, 56, 60, 61, 64, 65, 66, 67, 70, 71, 77, 90, 103]);
/** Its rewards can be looked at, but not from the foe's HP bar. */
const SCENE_WITHOUT_REWARD_BUTTON = 89;

export const MapHelps = {
  /** Whether the foe's HP bar has its reward button on maps of this type. */
  showBossReward(sceneType: number): boolean {
    return BOSS_REWARD_SCENES.has(sceneType);
  },

  showBossRewardByType(sceneType: number, boss: { pv?: string | number }): void {
    if (!BOSS_REWARD_SCENES.has(sceneType) && sceneType !== SCENE_WITHOUT_REWARD_BUTTON) return;
    void App.ui.showPopupByName("MuitBossRewardFrame", [boss.pv, sceneType]);
  },
};
