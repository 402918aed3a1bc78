import { GuideView } from "@/core/guide/GuideView";
import { isVisitingScreen } from "@/core/ui/isVisitingScreen";
import {
  above,
  ContinuedRoute,
  enterByGrouped,
  type GuideStep,
  onlyIf,
  rightOf,
  tap,
  tapClose,
  viaTab,
} from "@/guide/route";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { passChecks } from "./redPoints";
import { PassType } from "./rules";

/** Claims what a pass holds. */
abstract class PassRoute extends ContinuedRoute {
  protected override readonly screens = [GuideView.WelfareHall];

  protected abstract readonly passType: number;

  /** Whoever has just reached a grade has more to see on its page, and by the end of that the pass has heard of it. */
  protected override canDisplay(): boolean {
    return super.canDisplay() && !isVisitingScreen();
  }

  protected route(): GuideStep[] {
    return [
      onlyIf(() => passChecks.checkFLGRewardEnterRed(this.passType)),
      enterByGrouped(() => LeftToolBar.instance, "GIVE_TICKET", rightOf("novice4")),
      viaTab(GuideView.WelfareHall, this.passType, tap(GuideView.WelfareHall, 2, above("novice33"))),
      tapClose(GuideView.WelfareHall),
    ];
  }
}

export class NoviceNodeCallcard extends PassRoute {
  protected readonly passType = PassType.Rebirth;
}

export class NoviceNodeChaperLing extends PassRoute {
  protected readonly passType = PassType.Chapter2;
}

export class NoviceNodeRealmPass extends PassRoute {
  protected readonly passType = PassType.TurnUp;
}
