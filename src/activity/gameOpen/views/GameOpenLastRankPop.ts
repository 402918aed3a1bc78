import { Language } from "@/core/text/Language";
import { BaseRankGetRewradView } from "@/social/ranks/kit/BaseRankGetRewradView";
import type { RankType } from "@/social/ranks/RankType";
import { rankModeOf } from "@/social/ranks/rankModes";

/** Who has won a finished race, and what the player's place brings. */
export class GameOpenLastRankPop extends BaseRankGetRewradView {
  constructor() {
    super("GameOpenLastRankPop");
  }

  override preData(list: RankType): void {
    super.preData(list);
    this.parts.frameGroup.title = Language.getString(rankModeOf(list)?.title ?? "rank_last");
  }
}
