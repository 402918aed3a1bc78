import { GuideView } from "@/core/guide/GuideView";
import {
  above,
  enterByGrouped,
  type GuideStep,
  leftOf,
  NoviceRoute,
  onlyIf,
  tap,
  tapClose,
  viaTab,
} from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { LuckType } from "../shared/protocol";
import { DrawPage } from "./protocol";
import { drawChecks } from "./redPoints";

/** Makes ten draws, and leads back once their cards have been seen. */
export class NoviceNodeLotterySkgm extends NoviceRoute {
  protected override readonly screens = [GuideView.Lottery];

  protected route(): GuideStep[] {
    return [
      onlyIf(() => drawChecks.checkLskgmCostPoint(LuckType.Gold)),
      enterByGrouped(() => TopToolsBar.instance, "LOTTERY_SKGM", leftOf("novice4")),
      viaTab(GuideView.Lottery, DrawPage.Gold, tap(GuideView.Lottery, 2, above("novice21"))),
      tap(GuideView.LotteryEffect, 2, above("novice22")),
      tapClose(GuideView.Lottery),
    ];
  }
}
