import type { GuideViewId } from "@/core/guide/GuideReport";
import { GuideView } from "@/core/guide/GuideView";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import {
  above,
  enterBy,
  type GuideStep,
  NoviceRoute,
  rightOf,
  tap,
  tapClose,
  untilClosed,
  untilReported,
  viaTab,
} from "@/guide/route";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** Its tabs, the button that challenges, and that the player has done what the guide came for. */
    [GuideView.Demon]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, challengeBtn: DisplayObject]
      | [step: 3];
    [GuideView.DemonCardPop]: [step: 2, upgradeBtn: DisplayObject, closeBtn: DisplayObject | undefined] | [step: 3];
  }
}

const DemonTab = { Pot: 0, Cards: 1 } as const;

const enter = enterBy(() => LeftToolBar.instance.getBtnByType("DEMON_DISPLAY"), rightOf("novice4"));

abstract class DemonRoute extends NoviceRoute {
  protected override readonly screens: readonly GuideViewId[] = [GuideView.Demon];
}

/** Leads to the challenge of the pot, and back once it is done. */
export class NoviceNodeDemonPot extends DemonRoute {
  protected route(): GuideStep[] {
    return [
      enter,
      viaTab(GuideView.Demon, DemonTab.Pot, tap(GuideView.Demon, 2, above("novice6"))),
      untilReported(GuideView.Demon, 3),
      tapClose(GuideView.Demon),
    ];
  }
}

/** Leads to the cards, of which the player picks one, and has it raised. */
export class NoviceNodeDemonCart extends DemonRoute {
  protected route(): GuideStep[] {
    return [
      enter,
      viaTab(GuideView.Demon, DemonTab.Cards, untilReported(GuideView.DemonCardPop, 2)),
      tap(GuideView.DemonCardPop, 2, above("novice9")),
      untilClosed(GuideView.CardActivation),
      tap(GuideView.DemonCardPop, 2, above("novice2"), 1),
      untilReported(GuideView.DemonCardPop, 3),
      tapClose(GuideView.Demon),
    ];
  }
}
