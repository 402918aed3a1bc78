/*
 * Answers questions about ranking activities: their steps, the places each step covers, and the
 * records in a list. The tiers come from the activity's bagList and the records from App.rank,
 * while the gifts are kept here after FlowerMsgProxy stores them. Methods that take a type find
 * the flower activity or list themselves; those that take an activity accept undefined.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { sequence } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { RankType } from "../ranks/RankType";
import type { RankRecord, RankVO } from "../ranks/RankVO";
import { areaOfStep, maxPlace, type PlaceArea } from "../ranks/rankSteps";
import type { FlowerGift } from "./protocol";

type Activity = Pick<FunnyVo, "bagList"> | undefined;

/** The flower event (`App.flower`), and the steps of any activity whose tiers reward the places of a list. */
export class FlowerRankManager {
  lastInvite = 0;
  /**
   * Replaced as a whole with each push of gifts, so don't hold on to the old object.
   */
  giftInfo: Record<string, FlowerGift> = {};

  static get instance(): FlowerRankManager {
    return singleton(FlowerRankManager);
  }

  /** The last place that is told from those below it. */
  getRankMaxLevel(type: string | number): number {
    // Read from the last tier, so the tiers must be in order of place. It is 0 for other lists or
    // when there are no tiers.
    return activityOf(type)?.bagList.at(-1)?.getConditionInfo()?.value ?? 0;
  }

  getRankStep(activity: Activity): number[] {
    return sequence(activity?.bagList.length ?? 0, 1);
  }

  /** Without the first place, which is shown apart. */
  getSPRankStep(activity: Activity): number[] {
    return this.getRankStep(activity).slice(1);
  }

  getRankData(type: string | number): RankRecord | undefined {
    return App.rank.getData(type);
  }

  getRankDataByLv(type: string | number, place: number): RankVO | undefined {
    // Places count from 1: place 1 reads element 0, and a place beyond the list gives undefined.
    return this.getRankData(type)?.list[place - 1];
  }

  getRankAreaByStep(activity: Activity, step: number): PlaceArea {
    return areaOfStep(endsOf(activity), step);
  }

  getMaxRank(activity: Activity): number {
    return maxPlace(endsOf(activity));
  }

  getGift(activity: Activity): (FlowerGift & { id: string })[] | undefined {
    // The id is written after the spread, so the key of giftInfo wins over any id within the gift.
    return activity && Object.entries(this.giftInfo).map(([id, gift]) => ({ ...gift, id }));
  }
}

/**
 * The totalFinish of each tier in turn, from which the areas of places are worked out; empty
 * without an activity.
 */
const endsOf = (activity: Activity) => activity?.bagList.map(({ totalFinish }) => totalFinish) ?? [];

function activityOf(type: string | number): FunnyVo | undefined {
  // The type may be a number, so it is made a string before it is compared with the constants.
  if (String(type) === RankType.FLOWER_SP_RANK) return App.funny.getFlowerSPRankVo();
  return String(type) === RankType.FLOWER_LT_RANK ? App.funny.getFlowerLTRankVo() : undefined;
}
