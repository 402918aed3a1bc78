/*
 * Supplies the boss notice with its text, rewards and end time from the panel info, and a button
 * that leads to the boss's tab.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BossTab } from "../../bossHall/protocol";
import { type BossNotice, BossOpenPop } from "../../modes/page/BossOpenPop";

export class CrossBossOpenPop extends BossOpenPop {
  constructor() {
    super("CrossBossOpenPop");
  }

  protected override notice(): BossNotice {
    return {
      textKey: "cboss_14",
      rewards: "458_4",
      endSecond: App.campaign.crBossInfo.panelInfo.time,
      go: () => SwitchHelps.openBoss(BossTab.Cross),
    };
  }
}
