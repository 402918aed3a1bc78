import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import {
  above,
  enterByGrouped,
  type GuideStep,
  NoviceRoute,
  onlyIf,
  rightOf,
  tap,
  tapClose,
  viaTab,
} from "@/guide/route";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { DemonPage, SIXTH_EDITION } from "./protocol";
import { demonChecks } from "./redPoints";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Demon]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, challengeBtn: DisplayObject];
    [GuideView.DemonCard]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, upBtn: DisplayObject];
  }
}

/** The sixth edition has a hub of its own in place of the tabs. */
const campWaits = (): boolean => App.dd.currCount !== SIXTH_EDITION && Boolean(demonChecks.checkDemonCampRp());

/** Leads to the next challenge of the demons' camp, if the player can win it while they are on display. */
export class NoviceNodeDemonPot extends NoviceRoute {
  protected override readonly screens = [GuideView.Demon];

  protected route(): GuideStep[] {
    return [
      onlyIf(campWaits),
      enterByGrouped(() => LeftToolBar.instance, "DEMON_DISPLAY", rightOf("novice4")),
      viaTab(GuideView.Demon, DemonPage.Camp - 1, tap(GuideView.Demon, 2, above("novice6"))),
    ];
  }
}

/** Wins a player's first monkey, once its page is open. */
export class NoviceNodeDemonCart extends NoviceRoute {
  protected override readonly screens = [GuideView.DemonCard];

  protected route(): GuideStep[] {
    return [tap(GuideView.DemonCard, 2, above("novice9")), tapClose(GuideView.DemonCard)];
  }
}
