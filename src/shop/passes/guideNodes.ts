import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, enterBy, type GuideStep, NoviceRoute, onlyIf, rightOf, tap, tapClose, viaTab } from "@/guide/route";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { passChecks } from "./redPoints";
import { PassType } from "./rules";

/** Claims what a pass holds. `gparam` is the guide to go on with, if any. */
abstract class PassRoute extends NoviceRoute {
  protected override readonly screens = [GuideView.WelfareHall];

  protected abstract readonly passType: number;

  protected route(): GuideStep[] {
    return [
      onlyIf(() => passChecks.checkFLGRewardEnterRed(this.passType)),
      enterBy(() => LeftToolBar.instance.getBtnByType("GIVE_TICKET"), rightOf("novice4")),
      viaTab(GuideView.WelfareHall, this.passType, tap(GuideView.WelfareHall, 2, above("novice33"))),
      tapClose(GuideView.WelfareHall),
    ];
  }

  protected override arrive(): void {
    const next = Number(this.gparam ?? 0);
    super.arrive();
    if (next) App.guide.do({ gid: next });
  }
}

export class NoviceNodeCallcard extends PassRoute {
  protected readonly passType = PassType.Rebirth;
}

export class NoviceNodeChaperLing extends PassRoute {
  protected readonly passType = PassType.Chapter2;
}
