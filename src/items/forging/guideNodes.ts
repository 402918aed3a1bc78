/*
 * Leads the player through one strengthening, on condition that `checkStrengthPage` holds. Step 2
 * is the one-key button, which ForgingView hands to the guide under that number in `pageShown`.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, tapClose } from "@/guide/route";
import { forgingChecks } from "./redPoints";

/** Strengthens all parts at once. */
export class NoviceNodeForging extends NoviceRoute {
  protected override readonly screens = [GuideView.Forging];

  protected route(): GuideStep[] {
    return [
      onlyIf(forgingChecks.checkStrengthPage),
      enterByMainBar("storeBtn", leftOf("novice28")),
      tap(GuideView.Forging, 2, above("novice29")),
      tapClose(GuideView.Forging),
    ];
  }
}
