/*
 * Shows one demon in its tier's list and redraws it whenever the demons' info arrives.
 */
import { App } from "@/core/App";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";

/** A demon of its tier. */
export class UltimateDemonTurnItem extends BossCampItem {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(["ULTIMATE_DEMON_INFO"]);
  }

  protected override awayUntil(camp: CampTemp): number {
    // The info is keyed by position from 1, so the first camp reads entry 1. A missing entry gives
    // 0.
    const position = App.campaign.getCampsByType(CampType.UltimateDemon).indexOf(camp) + 1;
    const { h = 0, atktime = 0 } = App.campaign.ultimateVo.info[position] ?? {};
    return h > 0 ? 0 : atktime;
  }

  protected override isContested(): boolean {
    return true;
  }
}
