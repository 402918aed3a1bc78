import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, below, enterByGrouped, type GuideStep, NoviceRoute, onlyIf, tap, tapClose } from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";

/** Claims the first grade of the inheritance. */
export class NoviceNodeInherited extends NoviceRoute {
  protected override readonly screens = [GuideView.Inheritance];

  protected route(): GuideStep[] {
    return [
      onlyIf(App.inher.canClaim),
      enterByGrouped(() => TopToolsBar.instance, "chengFo", below("novice4")),
      tap(GuideView.Inheritance, 2, above("novice20")),
      tapClose(GuideView.Inheritance),
    ];
  }
}
