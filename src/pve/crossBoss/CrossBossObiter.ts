/*
 * Sets up the side panel inside the cross-server boss map, with a button that opens the damage
 * rewards. Its red dot uses the award check alone, so the boss merely being there does not light
 * it.
 */
import { App } from "@/core/App";
import { BossMapObiter } from "../modes/boss/BossMapObiter";
import { BossSideView } from "../modes/hud/BossSideView";
import { CROSS_EVENTS, crossBossChecks } from "./redPoints";

const award = {
  name: "awardBtn",
  label: "cboss_10",
  tap: () => void App.ui.showPopup("CrBossDamagePop"),
  dot: { check: crossBossChecks.checkCrossBossAward, events: CROSS_EVENTS },
};

export class CrossBossObiter extends BossMapObiter {
  protected override readonly exitQuestion = "damage_leave";

  constructor() {
    super({
      introduces: true,
      panels: [(map) => new BossSideView("CrBossRightView", map, { titleKey: "cboss_11", buttons: [award] })],
    });
  }
}
