import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { TaskHelp } from "@/core/links/TaskHelp";
import { isVisitingScreen } from "@/core/ui/isVisitingScreen";
import { above, type GuideStep, NoviceRoute, onlyIf, open, tap, untilReported } from "@/guide/route";
import { EXPLORE_JUMP } from "./protocol";
import { exploreChecks } from "./redPoints";
import { quickCost } from "./rules";

/** Sends the hero's bodies out, and shows how to hurry them. An arrow taps by itself, so nothing of it may cost. */
export class NoviceNodeExplore extends NoviceRoute {
  protected override readonly screens = [GuideView.Explore];

  /** Whoever has just awakened a body may have more to do on its page. */
  protected override canDisplay(): boolean {
    return super.canDisplay() && !isVisitingScreen();
  }

  protected route(): GuideStep[] {
    return [
      onlyIf(exploreChecks.checkCanExploreRP),
      open(() => TaskHelp.skip(EXPLORE_JUMP)),
      tap(GuideView.Explore, 1, above("novice4")),
      tap(GuideView.Explore, 2, above("novice4")),
      untilReported(GuideView.Explore, 3),
      onlyIf(() => quickCost(1, App.explore.exploreInfo.quick ?? 0) === 0),
      tap(GuideView.Explore, 4, above("novice4")),
      tap(GuideView.SingleExplore, 1, above("novice4")),
    ];
  }
}
