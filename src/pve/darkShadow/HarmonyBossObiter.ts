/*
 * Sets up the map of the harmony boss: a side view with a countdown and an award button that opens
 * the damage popup, and the question for leaving.
 */
import { App } from "@/core/App";
import { BossMapObiter } from "../modes/boss/BossMapObiter";
import { BossSideView } from "../modes/hud/BossSideView";
import { HARMONY_EVENTS, harmonyChecks } from "./redPoints";

const award = {
  name: "awardBtn",
  label: "cboss_10",
  tap: () => void App.ui.showPopup("HmBossDamagePop"),
  dot: { check: harmonyChecks.checkHarmonyAward, events: HARMONY_EVENTS },
};

export class HarmonyBossObiter extends BossMapObiter {
  protected override readonly exitQuestion = "damage_leave";

  constructor() {
    super({
      introduces: true,
      panels: [
        (map) =>
          new BossSideView("HmBossRightView", map, {
            titleKey: "cboss_11",
            // Read through a function, so a newer time in the panel record can be picked up.
            endSecond: () => App.dsa.hmBossInfo.panelInfo.time,
            buttons: [award],
          }),
      ],
    });
  }
}
