/*
 * Reads the chaos camp's state afresh from activity data at each call and keeps no copy. The
 * present floor comes from the camp activity, which the manager looks up itself, while the
 * treasure hunt's methods are handed theirs.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { singleton } from "@/core/utils/singleton";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";

/**
 * A part that is missing or not a number becomes 0.
 */
const parseReward = (text: string): GoodsAmount => {
  const [tid, count] = text.split(ComConst.SPL5).map(Number);
  return { tid: tid || 0, count: count || 0 };
};

/** Reads the chaos camp's values out of its activities. */
export class FunnyChaosManager {
  static get instance(): FunnyChaosManager {
    return singleton(FunnyChaosManager);
  }

  get funnyData(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(ActivityType.ChaosCamp);
  }

  /** The floor that the player fights now. */
  getCurFloor(): number {
    // `floor` counts the floors already beaten: 4 gives floor 5, and no activity gives floor 1.
    return (this.funnyData?.actData.p5.floor ?? 0) + 1;
  }

  getTreasureHuntBigReward({ actData }: FunnyVo): GoodsInfo | undefined {
    const { big } = actData.p5;
    return big ? GoodsInfo.of(parseReward(big)) : undefined;
  }

  /** What the round has brought besides its great prize. */
  getTreasureHuntRewards({ actData }: FunnyVo): GoodsAmount[] {
    // Rewards are compared with the great prize as whole texts, before parsing.
    const { big, rd = [] } = actData.p5;
    return rd.filter((reward) => reward !== big).map(parseReward);
  }

  treasureHuntBigRewardGeted({ actData }: FunnyVo): boolean {
    const { big, rd = [] } = actData.p5;
    return big !== undefined && rd.includes(big);
  }

  /**
   * A round of 0 is read as round 1.
   */
  getTreasureHuntCurFloor({ actData }: FunnyVo): number {
    return actData.p1 || 1;
  }
}
