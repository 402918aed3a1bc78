/*
 * Furnishes the map of the world boss with a damage ranking and a side panel, which shows the time
 * left, the prize and a button to the step rewards. The panels are passed as functions of the map,
 * to be built once there is one.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BossMapObiter } from "../modes/boss/BossMapObiter";
import { BossSideView, type SideButton } from "../modes/hud/BossSideView";
import { MonsterRankView } from "../modes/hud/MonsterRankView";
import { ADVENT_EVENTS, checkAdventAward } from "./redPoints";
import { adventPrize } from "./rules";

const buttons: SideButton[] = [
  {
    name: "awardBtn",
    label: "cboss_10",
    tap: () => void App.ui.showPopup("AKStepAwardPop"),
    dot: { check: checkAdventAward, events: ADVENT_EVENTS },
  },
];

/** The whole server fights one boss, until it falls or goes. */
export class AdventKingObiter extends BossMapObiter {
  protected override readonly exitQuestion = "damage_leave";

  constructor() {
    super({
      introduces: true,
      panels: [
        (map) => new MonsterRankView(map),
        (map) =>
          new BossSideView("AKBossRightView", map, {
            titleKey: "adventking_leaves",
            // Passed as a function because a later panel push can change the second.
            endSecond: () => App.adventking.panelInfo.time,
            // The prize goes by the player's rebirth grade, not by damage.
            prize: () => adventPrize(App.player.revolveLifeInfo.grade),
            note: () => Language.getString("adventking01"),
            buttons,
          }),
      ],
    });
  }
}
