/*
 * Defines two guide routes as lists of steps. The first leads a player without any cleared
 * companion floor from the right bar through the challenge tab to the fight button; the second is
 * a single pointer on a screen that is already open.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, viaTab } from "@/guide/route";
import { CampTab } from "../camps/protocol";

/**
 * One chapter with a floor above 0 is enough. Empty progress gives false, so a new player is
 * guided.
 */
const hasClearedFloors = (): boolean => Object.values(App.campaign.godInfo.progressDict).some((floor) => floor > 0);

/** Leads into the first companion camp. */
export class NoviceNodeSkgmTrial extends NoviceRoute {
  protected override readonly screens = [GuideView.Campaign, GuideView.ShikigamiTrial];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => !hasClearedFloors()),
      enterByRightBar("challengeBtn", leftOf("novice4")),
      viaTab(GuideView.Campaign, CampTab.Challenge, tap(GuideView.ShikigamiTrial, 1, above("novice5"))),
    ];
  }
}

/** Points at the reward of a chapter that is done, inside its screen. */
export class NoviceNodeFengshen extends NoviceRoute {
  protected override readonly screens = [GuideView.ShikigamiChallenge];

  /**
   * There is no step that leads here, so the pointer depends on the chapter's screen having
   * reported its reward item as step 1.
   */
  protected route(): GuideStep[] {
    return [tap(GuideView.ShikigamiChallenge, 1, leftOf())];
  }
}
