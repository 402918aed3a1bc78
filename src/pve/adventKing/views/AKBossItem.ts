import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { AdventState } from "../protocol";

const STATES: Readonly<Record<number, string>> = {
  [AdventState.Here]: "adventking_here",
  [AdventState.Over]: "adventking_over",
};

/** One of the day's world bosses: when it comes, or how it stands. */
export class AKBossItem extends BossCampItem {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(["ADVENTKING_PANEL"]);
  }

  protected override noteOf(camp: CampTemp): string {
    const entry = App.adventking.panelInfo.list[App.campaign.getCampsByType(CampType.WorldBoss).indexOf(camp)];
    if (!entry) return "";
    const state = STATES[entry.state];
    return state ? Language.getString(state) : DateUtil.formatDateBySec5_1(entry.open - App.clock.midnightTime);
  }
}
