/*
 * Describes a guide route that applies only while infExpInfo.hl_ is 0 or unset: through
 * challengeBtn in the right bar to the resources tab, then a tap on the button reported as step 2.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, onTab, tap } from "@/guide/route";
import { CampTab } from "./protocol";

/** Leads into the first resource camp. */
export class NoviceNodeExpMap extends NoviceRoute {
  protected override readonly screens = [GuideView.Campaign];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => !App.campaign.infExpInfo.hl_),
      enterByRightBar("challengeBtn", leftOf("novice4")),
      onTab(GuideView.Campaign, CampTab.Resources, tap(GuideView.Campaign, 2, above("novice5"))),
    ];
  }
}
