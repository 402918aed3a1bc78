import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { act, below, closeButtonOf, enterBy, type GuideStep, NoviceRoute, onlyIf, rightOf, tap } from "@/guide/route";
import { TaskBar } from "@/guide/task/views/TaskBar";
import { MIN_OFFLINE_SECONDS } from "./rules";

/** Claims the idle income, which lies behind the task bar. */
export class NoviceNodeOfflineAward extends NoviceRoute {
  protected override readonly screens = [GuideView.IdleReward];

  protected route(): GuideStep[] {
    return [
      // An arrow taps by itself, and must not lead to a sweep that costs.
      onlyIf(() => App.raid.elapsed >= MIN_OFFLINE_SECONDS || App.raid.offer?.isFree === true),
      enterBy(() => TaskBar.instance.contentGroup, rightOf("novice4")),
      tap(GuideView.Offline, 1, rightOf("novice4")),
      tap(GuideView.OfflineRewardPop, 1, below("novice20")),
      act((reports) => closeButtonOf(reports, GuideView.IdleReward)?.dispatchTap()),
    ];
  }
}
