import { GuideView } from "@/core/guide/GuideView";
import {
  above,
  ContinuedRoute,
  enterByGrouped,
  type GuideStep,
  onlyIf,
  pause,
  rightOf,
  tap,
  tapClose,
  viaTab,
} from "@/guide/route";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { passChecks } from "./redPoints";
import { PassType } from "./rules";

/** A grade that starts the guide reaches the pass right after it. */
const NEWS_MS = 500;

/** Claims what a pass holds. */
abstract class PassRoute extends ContinuedRoute {
  protected override readonly screens = [GuideView.WelfareHall];

  protected abstract readonly passType: number;

  protected route(): GuideStep[] {
    return [
      pause(NEWS_MS),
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
