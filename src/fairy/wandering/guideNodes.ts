import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap } from "@/guide/route";

/** Leads to a first fight with another wanderer. */
export class NoviceNodeFairyPvp extends NoviceRoute {
  /** The road closes behind the player who goes on to the fights. */
  protected override readonly screens = [GuideView.FairyPvp];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => App.yunyou.fairyPvpInfo.new_all_count === 0),
      enterByRightBar("pvpBtn", leftOf("novice4")),
      tap(GuideView.FairyRoad, 2, above("novice4")),
      tap(GuideView.FairyPvp, 1, above("novice5")),
    ];
  }
}
