import { GuideView } from "@/core/guide/GuideView";
import { below, type GuideStep, leftOf, NoviceRoute, tap, tapClose, viaTab } from "@/guide/route";
import { CardPage } from "../shared/CardPage";
import { feedTrack } from "../shared/feedTrack";

/** Takes over from the guide of the treasure hub. */
export class NoviceNodeBlade extends NoviceRoute {
  protected override readonly screens = [GuideView.Blade];

  protected route(): GuideStep[] {
    return feedTrack(GuideView.Blade, below("novice13"));
  }
}

/** Takes over likewise, and adds a star to a blade. */
export class NoviceNodeBladeStar extends NoviceRoute {
  protected override readonly screens = [GuideView.Blade];

  protected route(): GuideStep[] {
    return [
      viaTab(GuideView.Blade, CardPage.Cards, tap(GuideView.Blade, 2, leftOf("novice13"))),
      tapClose(GuideView.Blade),
    ];
  }
}
