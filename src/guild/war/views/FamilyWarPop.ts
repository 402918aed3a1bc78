import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BossOpenPop } from "@/pve/modes/page/BossOpenPop";
import { WAR_PRIZE, WarTab } from "../rules";

/** Tells that the battle of the player's guild has begun, with the way to it. */
export class FamilyWarPop extends BossOpenPop {
  constructor() {
    super("FamilyWarPop");
  }

  protected notice() {
    return {
      titleKey: "guild_war",
      textKey: "familywar36",
      rewards: WAR_PRIZE.victory,
      endSecond: App.familywar.rewardInfo.t,
      go: () => SwitchHelps.familyWar(WarTab.War),
    };
  }
}
