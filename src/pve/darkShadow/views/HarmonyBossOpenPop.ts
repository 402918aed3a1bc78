/*
 * Fills the shared boss notice with the harmony boss's text, the first part of its camp's rewards,
 * its time, and the way to its page.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { type BossNotice, BossOpenPop } from "../../modes/page/BossOpenPop";

export class HarmonyBossOpenPop extends BossOpenPop {
  constructor() {
    super("HarmonyBossOpenPop");
  }

  protected override notice(): BossNotice {
    return {
      textKey: "dsa_24",
      rewards: App.dsa.curHmBossCamp?.pre?.split("|")[0],
      endSecond: App.dsa.hmBossInfo.panelInfo.time,
      go: () => SwitchHelps.openHarmonyBoss(),
    };
  }
}
