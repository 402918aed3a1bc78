import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, below, enterByGrouped, type GuideStep, NoviceRoute, onlyIf, tap, tapClose } from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";

const claim = tap(GuideView.Inheritance, 2, above("novice20"));

/** Leads to the inheritance, and claims its first grade once the player has studied all parts. */
export class NoviceNodeInherited extends NoviceRoute {
  protected override readonly screens = [GuideView.Inheritance];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => App.inher.dot()),
      enterByGrouped(() => TopToolsBar.instance, "chengFo", below("novice4")),
      (reports) => (App.inher.canClaim() ? claim(reports) : "wait"),
      tapClose(GuideView.Inheritance),
    ];
  }
}
