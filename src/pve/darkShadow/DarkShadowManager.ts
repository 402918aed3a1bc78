import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "../campaign/camps";
import { AREA_SWITCHES, type ShadowInfo, type ShadowKing } from "./areas/protocol";
import { emptyShadow, ShadowCamps } from "./areas/rules";
import { HARMONY_BOSS, type HarmonyCounts, type HarmonyDrawInfo, type HarmonyPanel, harmonyWon } from "./protocol";

/** The dark shadow (`App.dsa`): its areas and its king, the harmony boss, and the harmony draw. */
export class DarkShadowManager extends ShadowCamps<ShadowInfo & { kingInfo: ShadowKing }> {
  readonly opTypeDir = AREA_SWITCHES;
  readonly hmBossInfo: { panelInfo: HarmonyPanel; countInfo: HarmonyCounts } = {
    panelInfo: { hp: 0 },
    countInfo: { hmbb: 0, hmbrc: 0, hmbdrr: 0, dmg: 0 },
  };
  readonly hmDrawInfo: HarmonyDrawInfo = { bigcount: 0, floor: 1, hm_max: 0, ac: 0 };

  constructor() {
    super({ ...emptyShadow(), kingInfo: { oc: 0 } }, () => App.clock.serverSecond);
  }

  static get instance(): DarkShadowManager {
    return singleton(DarkShadowManager);
  }

  get activeDsa(): boolean {
    return this.dsaInfo.io > 0;
  }

  get isKing(): boolean {
    return this.dsaInfo.kingInfo.uid === App.playerVo.uid;
  }

  /** Whether an area has yet to be unveiled. */
  checkIsActive(area: number): boolean {
    return App.openfeatures.getStatus(AREA_SWITCHES[area] ?? 0);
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
