import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute, open, tap } from "@/guide/route";

/** Presents the boss of its entry, and has the player challenge it. */
export class NoviceNodeCattle extends NoviceRoute {
  protected override readonly screens = [GuideView.CattleEventPop];

  protected route(): GuideStep[] {
    return [
      open(() => void App.ui.showPopup("CattleEventPop", this.temp)),
      tap(GuideView.CattleEventPop, 1, above("novice5")),
    ];
  }
}

/** The same, in the pop-up of a chapter's event. */
export class NoviceNodeChaper extends NoviceRoute {
  protected override readonly screens = [GuideView.ChapterEventPop];

  protected route(): GuideStep[] {
    return [
      open(() => void App.ui.showPopup("ChapterEventPop", this.temp)),
      tap(GuideView.ChapterEventPop, 1, above("novice5")),
    ];
  }
}
