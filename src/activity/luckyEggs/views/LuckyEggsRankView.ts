/*
 * Fills the general race view with what is particular to the eggs: the rank type, the record, the
 * texts and a button that jumps to the tab where eggs are broken.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import { ActivityType } from "../../model/ActivityType";
import { FunnyVo } from "../../model/FunnyVo";
import { RaceRankView } from "../../races/views/RaceRankView";

/** Who has broken the most eggs, and the way to them. */
export class LuckyEggsRankView extends RaceRankView {
  constructor() {
    // Without a present record an empty one takes its place, so the base class is handed a record
    // either way.
    super(RankType.LUCKY_EGG_RANK, App.funny.getExistFunnyVoByType(ActivityType.LuckyEggRank) ?? new FunnyVo(), {
      how: Language.getString("eggs6"),
      goKey: "eggs8",
      go: () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.LuckyEggs),
      scenery: "lucky_eggs",
    });
  }
}
