/*
 * Guides a player without victories from the right bar to the personal tab and its challenge
 * button, which SingleBossView announces as step 2.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, viaTab } from "@/guide/route";
import { BossTab } from "../bossHall/protocol";

/** Leads to the first boss of the player's own. */
export class NoviceNodeSingleBoss extends NoviceRoute {
  protected override readonly screens = [GuideView.Boss];

  /**
   * An empty singleBossInfo passes the first condition too, since every holds for an empty list.
   */
  protected route(): GuideStep[] {
    return [
      onlyIf(() => Object.values(App.campaign.singleBossInfo).every((count) => count === 0)),
      enterByRightBar("monsterBtn", leftOf("novice4")),
      viaTab(GuideView.Boss, BossTab.Personal, tap(GuideView.Boss, 2, above("novice5"))),
    ];
  }
}
