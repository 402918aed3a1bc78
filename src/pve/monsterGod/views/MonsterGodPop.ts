/*
 * Announces the monster god in the common boss popup. The end time is read when the notice is
 * built, and the button leads to the god's tab.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { type BossNotice, BossOpenPop } from "../../modes/page/BossOpenPop";
import { MonsterTab } from "../../monsterCamp/protocol";

export class MonsterGodPop extends BossOpenPop {
  constructor() {
    super("MonsterGodPop");
  }

  protected override notice(): BossNotice {
    return {
      textKey: "campaign100",
      rewards: "458_3",
      endSecond: App.campaign.monsterGodInfo.time,
      go: () => SwitchHelps.openMonster(MonsterTab.God),
    };
  }
}
