/*
 * Shows the shared race ranking for the tower climbing list, with its own explanatory text and a
 * button that jumps to the climbing activity's page.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyVo } from "@/activity/model/FunnyVo";
import { RaceRankView } from "@/activity/races/views/RaceRankView";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";

/** Who has cleared the most towers, and the way to them. */
export class ClimbStairsRankView extends RaceRankView {
  constructor() {
    // While no ranking activity is known, a blank one goes to the parent instead of undefined.
    super(RankType.CLIMBSTAIRS_RANK, App.funny.getClimbStairsRankVo() ?? new FunnyVo(), {
      how: Language.getString("climbstairs_35"),
      goKey: "climbstairs_36",
      go: () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.ClimbStairs),
    });
  }
}
