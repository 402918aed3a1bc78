import { sequence } from "@/core/utils/lists";
import { BaseRankAreaPop } from "@/social/ranks/kit/BaseRankAreaPop";
import { RankType } from "@/social/ranks/RankType";
import { WorldMsgProxy } from "../WorldMsgProxy";

const PLACES = sequence(20, 1).map((rank) => ({ rank }));

/** Who has come furthest on the road. */
export class WorldRankPopUI extends BaseRankAreaPop {
  constructor() {
    super("WorldRankPopUI");
  }

  override preData(): void {
    super.preData(PLACES, RankType.world_road);
    WorldMsgProxy.sendRank();
  }
}
