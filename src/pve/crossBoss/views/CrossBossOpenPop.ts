import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { HOUR_SECONDS } from "@/core/time/units";
import { BossTab } from "../../bossHall/protocol";
import { type BossNotice, BossOpenPop } from "../../modes/page/BossOpenPop";
import { openHours } from "../rules";

export class CrossBossOpenPop extends BossOpenPop {
  constructor() {
    super("CrossBossOpenPop");
  }

  protected override notice(): BossNotice {
    return {
      textKey: "cboss_14",
      rewards: "458_4",
      endSecond: App.clock.midnightTime + openHours()[1] * HOUR_SECONDS,
      go: () => SwitchHelps.openBoss(BossTab.Cross),
    };
  }
}
