/*
 * Fills the shared boss-opening popup with the scuffle's texts, rewards, end time and the way to
 * its tab.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BossOpenPop } from "@/pve/modes/page/BossOpenPop";
import { WarTab } from "@/pvp/skyPalace/palace";
import { SHOWN_REWARDS } from "../rules";

/** Tells that the scuffle has begun, with the way to it. */
export class FamilyScuffleEnterPop extends BossOpenPop {
  constructor() {
    super("FamilyScuffleEnterPop");
  }

  protected notice() {
    // Once the scuffle is over nothing is left, so the end falls on the present server second.
    const left = App.fs.fSMapInfo.isOver ? 0 : App.fs.getFamilyScuffleRankTime();
    return {
      titleKey: "fs_tab",
      textKey: "fs_14",
      rewards: SHOWN_REWARDS,
      endSecond: App.clock.serverSecond + left,
      go: () => SwitchHelps.openLingXiaoWar(WarTab.Scuffle),
    };
  }
}
