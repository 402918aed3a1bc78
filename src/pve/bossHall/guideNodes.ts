/*
 * Describes the guide's way to a field boss as a list of steps: while `isOverFiftyBoss` is not
 * set, through the right bar's button to the field tab and its challenge button.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, viaTab } from "@/guide/route";
import { BossTab } from "./protocol";

/** Leads to the first field boss. */
export class NoviceNodeMutilBoss extends NoviceRoute {
  protected override readonly screens = [GuideView.Boss];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => !App.campaign.isOverFiftyBoss),
      enterByRightBar("monsterBtn", leftOf("novice4")),
      viaTab(GuideView.Boss, BossTab.Field, tap(GuideView.ManyBoss, 1, above("novice5"))),
    ];
  }
}
