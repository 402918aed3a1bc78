import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "../campaign/camps";
import { HARMONY_BOSS, type HarmonyCounts, type HarmonyDrawInfo, type HarmonyPanel, harmonyWon } from "./protocol";

/** The dark shadow (`App.dsa`). So far it keeps the state of the harmony boss and of the harmony draw. */
export class DarkShadowManager {
  readonly hmBossInfo: { panelInfo: HarmonyPanel; countInfo: HarmonyCounts } = {
    panelInfo: { hp: 0 },
    countInfo: { hmbb: 0, hmbrc: 0, hmbdrr: 0, dmg: 0 },
  };
  readonly hmDrawInfo: HarmonyDrawInfo = { bigcount: 0, floor: 1, hm_max: 0, ac: 0 };

  static get instance(): DarkShadowManager {
    return singleton(DarkShadowManager);
  }

  get curHmBossCamp(): CampTemp | undefined {
    const { sceneId } = this.hmBossInfo.panelInfo;
    return sceneId ? App.campaign.getCampById(sceneId) : App.campaign.getCampsByType(HARMONY_BOSS)[0];
  }

  getHmDarwCurFloor(): number {
    return this.hmDrawInfo.floor || 1;
  }

  /** Whether the grand prize at a place, from 1, of a floor of the harmony draw has been won. */
  checkHmDrawHasGet(floor: number, place: number): boolean {
    return Boolean(this.hmDrawInfo[harmonyWon(floor, place)]);
  }
}
