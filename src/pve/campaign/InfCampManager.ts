/*
 * Works out which floor of an infinite camp comes next and whether a sweep may be requested, from
 * the progress in `App.campaign` and the top floor in the camp's table row. It keeps no state of
 * its own, so each call reads the present values.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { StaticData } from "@/core/config/StaticData";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { SWEEP_PRIVILEGE } from "../modes/floors/rules";
import { CampaignMsgProxy } from "./CampaignMsgProxy";
import { type CampTemp, CampType } from "./camps";
import type { InfiniteCampInfo } from "./protocol";

/**
 * Being negative, it fails the `top > 0` tests below, which leaves a camp without a top floor
 * uncapped.
 */
const NO_TOP_FLOOR = -1;

/** The floors and sweeps of the three infinite camps (`App.infCamp`). */
export class InfCampManager {
  getInfCampInfo(type: number): InfiniteCampInfo | undefined {
    const infos: Record<number, InfiniteCampInfo> = {
      [CampType.InfiniteExperience]: App.campaign.infExpInfo,
      [CampType.InfiniteGold]: App.campaign.infGoldInfo,
      [CampType.InfiniteBatch]: App.campaign.infBatchInfo,
    };
    return infos[type];
  }

  getInfCampMaxFloor(type: number): number {
    return Number(App.campaign.getCampsByType(type)[0]?.sp8) || NO_TOP_FLOOR;
  }

  /** The floor to be fought next; the top one stays. */
  getInfCampCurFloor(type: number): number {
    // With `l_` 9 and a top of 30 this leads to 10; with `l_` 30, the 31 is cut back to 30.
    const next = (this.getInfCampInfo(type)?.l_ ?? 0) + 1;
    const top = this.getInfCampMaxFloor(type);
    return top > 0 ? Math.min(next, top) : next;
  }

  canSweep(type: number): boolean {
    return PrivilegeHelp.isReachByMasTypeAndSonType(SWEEP_PRIVILEGE, type);
  }

  reqInfCampSweep(camp: CampTemp | undefined, { l_: floor = 0, hl_: best = 0 }: InfiniteCampInfo): void {
    // The bag check comes last because it opens a dialog when it fails.
    if (!camp || !App.scene.isCanSwitc() || !ensureBagRoom()) return;
    const top = this.getInfCampMaxFloor(camp.type);
    // Must precede the test against the best floor: at floor 30 with top and best both 30, each
    // test holds, and this tip should win.
    if (top > 0 && floor >= top) showTip("campaign136");
    else if (floor >= best) showTip("campaign137");
    else CampaignMsgProxy.reqExpCampSweep(camp.type);
  }
}

/** Whether the equipment bag has room for a camp's spoils. If not, the player is offered to smelt. */
export function ensureBagRoom(): boolean {
  if (App.player.emptyEquipBagSize >= StaticData.CHECK_BAG_SIZE) return true;
  Alert.show(Language.getString("24", StaticData.CHECK_BAG_SIZE), {
    confirm: () => App.goods.onekeySmeltingEquip(true),
  });
  return false;
}
