import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "../campaign/camps";
import { HARMONY_BOSS, type HarmonyCounts, type HarmonyPanel } from "./protocol";

/** The dark shadow (`App.dsa`). So far it keeps the state of the harmony boss. */
export class DarkShadowManager {
  readonly hmBossInfo: { panelInfo: HarmonyPanel; countInfo: HarmonyCounts } = {
    panelInfo: { hp: 0 },
    countInfo: { hmbb: 0, hmbrc: 0, hmbdrr: 0, dmg: 0 },
  };

  static get instance(): DarkShadowManager {
    return singleton(DarkShadowManager);
  }

  get curHmBossCamp(): CampTemp | undefined {
    const { sceneId } = this.hmBossInfo.panelInfo;
    return sceneId ? App.campaign.getCampById(sceneId) : App.campaign.getCampsByType(HARMONY_BOSS)[0];
  }
}
