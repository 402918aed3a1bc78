/*
 * Fills in the notice of BossOpenPop for the mine: texts, rewards, the end second read from the
 * mine's info, and the way in.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { type BossNotice, BossOpenPop } from "@/pve/modes/page/BossOpenPop";

export class MineOpenTipPop extends BossOpenPop {
  constructor() {
    super("MineOpenTipPop");
  }

  protected override notice(): BossNotice {
    return {
      titleKey: "mine_title",
      textKey: "mine59",
      rewards: "458_2",
      endSecond: App.mine.mineInfo.time,
      go: () => SwitchHelps.openMine(),
    };
  }
}
