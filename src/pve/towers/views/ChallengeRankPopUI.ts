/*
 * Shows the first twenty places of a tower's rank list in a pop-up, which open() raises with the
 * tower's rank type.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { sequence } from "@/core/utils/lists";
import { BaseRankAreaPop } from "@/social/ranks/kit/BaseRankAreaPop";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import type { RankType } from "@/social/ranks/RankType";

const LISTED_PLACES = sequence(20, 1).map((rank) => ({ rank }));

/** Who has climbed a tower highest. */
export class ChallengeRankPopUI extends BaseRankAreaPop {
  constructor() {
    super("ChallengeRankPopUI");
  }

  static open(type: RankType): void {
    App.ui.popup(UIConst.CAMPAIGN, ChallengeRankPopUI, null, LISTED_PLACES, type);
  }

  /**
   * Empty places are handed to the base class first; the request for the list itself goes out
   * after that.
   */
  override preData(places: readonly { rank: number }[], type: RankType): void {
    super.preData(places, type);
    RankMsgProxy.getRankList(type);
  }
}
