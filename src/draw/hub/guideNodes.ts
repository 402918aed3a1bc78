import { GuideView } from "@/core/guide/GuideView";
import { above, enterByGrouped, type GuideStep, leftOf, NoviceRoute, tap, tapClose, viaTab } from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { DrawPage } from "./protocol";

/** Makes ten draws, and leads back once their cards have been seen. */
export class NoviceNodeLotterySkgm extends NoviceRoute {
  protected override readonly screens = [GuideView.Lottery];

  protected route(): GuideStep[] {
    return [
      enterByGrouped(() => TopToolsBar.instance, "LOTTERY_SKGM", leftOf("novice4")),
      viaTab(GuideView.Lottery, DrawPage.Gold, tap(GuideView.Lottery, 2, above("novice21"))),
      tap(GuideView.LotteryEffect, 2, above("novice22")),
      tapClose(GuideView.Lottery),
    ];
  }
}
