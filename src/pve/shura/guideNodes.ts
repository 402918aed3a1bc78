/*
 * Guides a newcomer from the top bar through the shura tab to the challenge button. The steps run
 * in the order listed, and the first lets the guide go on only if checkShura finds a boss to
 * fight.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByGrouped, type GuideStep, leftOf, NoviceRoute, onlyIf, tap, viaTab } from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { SHURA_BUTTON, ShuraTab } from "./protocol";
import { checkShura } from "./redPoints";

/** Leads to the first boss of the shura realm. */
export class NoviceNodeShura extends NoviceRoute {
  protected override readonly screens = [GuideView.Shura];

  protected route(): GuideStep[] {
    return [
      onlyIf(checkShura),
      enterByGrouped(() => TopToolsBar.instance, SHURA_BUTTON, leftOf("novice4")),
      viaTab(GuideView.Shura, ShuraTab.Shura, tap(GuideView.Shura, 2, above("novice5"))),
    ];
  }
}
