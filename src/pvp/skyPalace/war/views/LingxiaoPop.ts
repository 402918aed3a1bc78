/*
 * Fills the shared opening popup with the war's title, text and rewards. Its end is that of the
 * state running when the notice is made.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BossOpenPop } from "@/pve/modes/page/BossOpenPop";
import { WarTab } from "../../palace";
import { WAR_REWARDS } from "../rules";

/** Tells that the war has begun, with the way to it. */
export class LingxiaoPop extends BossOpenPop {
  constructor() {
    super("LingxiaoPop");
  }

  protected notice() {
    return {
      titleKey: "lxw_tab",
      textKey: "lxw49",
      rewards: WAR_REWARDS.shown,
      endSecond: App.lx.lxwInfo.time,
      // Names the war tab, so the hub opens on it.
      go: () => SwitchHelps.openLingXiaoWar(WarTab.War),
    };
  }
}
