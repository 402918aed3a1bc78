/*
 * Defines two guide routes that lead the player to the fairy road through the button in the right
 * bar. Each begins with a condition read from `App.fairyroad`, so the steps after it concern only
 * players who still have that action open to them.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, tellStory } from "@/guide/route";

/** Leads to the choice of a road. */
export class NoviceNodeFairyRoad extends NoviceRoute {
  protected override readonly screens = [GuideView.FairyRoadJoinPop];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => App.fairyroad.fairyRoadType === 0),
      ...tellStory("fairy_road_join"),
      enterByRightBar("pvpBtn", leftOf("novice4")),
      tap(GuideView.FairyRoadJoinPop, 1, above("novice8")),
    ];
  }
}

/** Leads to the training that the player can pay for. */
export class NoviceNodePrestigePvp extends NoviceRoute {
  protected override readonly screens = [GuideView.FairyRoad];

  protected route(): GuideStep[] {
    // Uses the same verdict as the road's red dot, so guide and dot agree on when the player can
    // advance.
    return [
      onlyIf(() => App.fairyroad.can.advance().ok),
      enterByRightBar("pvpBtn", leftOf("novice27")),
      tap(GuideView.Prestige, 1, above("novice8")),
    ];
  }
}
