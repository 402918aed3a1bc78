import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap } from "@/guide/route";

/** Leads to the lowest seats of the war god's hall. */
export class NoviceNodeZhanshen extends NoviceRoute {
  /** The road closes behind the player who goes on to the hall. */
  protected override readonly screens = [GuideView.WarGod];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => !App.zhanshen.hasSoughtSeat),
      enterByRightBar("pvpBtn", leftOf("novice4")),
      tap(GuideView.FairyRoad, 3, above("novice4")),
      tap(GuideView.WarGod, 1, above("novice5")),
    ];
  }
}
