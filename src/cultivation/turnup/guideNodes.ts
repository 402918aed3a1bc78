import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import {
  above,
  below,
  ContinuedRoute,
  enterByMainBar,
  type GuideStep,
  leftOf,
  NoviceRoute,
  onlyIf,
  tap,
  tapClose,
  untilClosed,
  viaTab,
} from "@/guide/route";
import { TurnupSwitch, TurnupTab } from "./protocol";
import { hasEarnedRebirth, turnupChecks } from "./redPoints";

const isSealed = () => App.openfeatures.getStatus(TurnupSwitch.Main);
/** A step that is left out when there is no need for it. */
const when =
  (isNeeded: () => boolean, step: GuideStep): GuideStep =>
  (reports) =>
    isNeeded() ? step(reports) : "done";

/**
 * Breaks the seal of the page of rebirth. If everything for rebirth is done, it waits there until the player has claimed
 * that, and then shows the way on.
 */
export class NoviceNodeRebirth extends NoviceRoute {
  protected override readonly screens = [GuideView.Turnup];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => isSealed() || hasEarnedRebirth()),
      enterByMainBar("fairyBtn", above("novice4")),
      viaTab(GuideView.Turnup, TurnupTab.Rebirth, when(isSealed, tap(GuideView.FunctionOpenPop, 1, below("novice9")))),
      when(hasEarnedRebirth, tap(GuideView.Rebirth, 1, above("novice10"))),
      tapClose(GuideView.Turnup),
    ];
  }
}

/** Fetches the reward of the first stage. */
export class NoviceNodeRebirthPreview extends ContinuedRoute {
  protected override readonly screens = [GuideView.Turnup];

  protected route(): GuideStep[] {
    return [
      onlyIf(turnupChecks.checkTurnupFucRP),
      enterByMainBar("fairyBtn", above("novice4")),
      viaTab(GuideView.Turnup, TurnupTab.Rebirth, tap(GuideView.Turnup, 2, leftOf("novice4"))),
      tap(GuideView.RebirthPreviewPop, 1, above("novice32")),
      tap(GuideView.RebirthPreviewPop, 1, above("novice2"), 1),
      untilClosed(GuideView.RebirthPreviewPop),
      tapClose(GuideView.Turnup),
    ];
  }
}
