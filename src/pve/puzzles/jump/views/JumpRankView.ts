/*
 * Sets up the shared race ranking for the jump game, with its own explanation and a button that
 * dispatches a page change to the game.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyVo } from "@/activity/model/FunnyVo";
import { RaceRankView } from "@/activity/races/views/RaceRankView";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";

/** Who has jumped the farthest, and the way to the clouds. */
export class JumpRankView extends RaceRankView {
  constructor() {
    // Without a local ranking activity an empty FunnyVo stands in, so the base class still
    // receives one.
    super(RankType.JUMP_RANK, App.funny.getJumpLocalRankVo() ?? new FunnyVo(), {
      how: Language.getString("jumpgame_8"),
      goKey: "jumpgame_9",
      go: () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.JumpGame),
    });
  }
}
