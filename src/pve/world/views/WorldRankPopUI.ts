/*
 * Opens the ranking of the road and asks for its data once the base pop has set itself up.
 */
import { sequence } from "@/core/utils/lists";
import { BaseRankAreaPop } from "@/social/ranks/kit/BaseRankAreaPop";
import { WorldMsgProxy } from "../WorldMsgProxy";

/**
 * Entries with nothing but a rank, which WorldEntries passes in when it opens the pop.
 */
export const LISTED_PLACES = sequence(20, 1).map((rank) => ({ rank }));

/** Who has come furthest on the road. */
export class WorldRankPopUI extends BaseRankAreaPop {
  constructor() {
    super("WorldRankPopUI");
  }

  protected override initData(): void {
    super.initData();
    WorldMsgProxy.sendRank();
  }
}
