/*
 * Decides when the jade pool calls for the player's attention. Small checks cover the stages, the
 * score steps and the tasks, and a last one joins them with water in the bag and unclaimed rank
 * rewards. The checks in poolChecks answer false without a guild.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { RankType } from "@/social/ranks/RankType";
import { dueSteps, POOL_SWITCH, WATER } from "./rules";

/**
 * All the pool's red points share this list. A check that comes to depend on other data needs its
 * event here, or its point goes stale.
 */
export const POOL_EVENTS: readonly EventName[] = [
  "GOODS_UPDATE",
  "YAOCHI_TREASURE_NAMING",
  "TASK_YAO_CHI",
  "FAMILY_INFO",
  "RANK_LAST_PLACES",
];

/**
 * Membership is read at each call, and the inner check runs only for members.
 */
const whileMember = (check: () => boolean) => whileOpen(POOL_SWITCH, () => App.family.isJoin && check());

const lXYaoChiBigRewardRedPoint = whileMember(() => App.lx.getCanGetStep());
const lXYaoChiRankStepRedPoint = whileMember(() => dueSteps(App.lx.yaoChiVo).length > 0);
const lXYaoChiTaskRedPoint = whileMember(() =>
  Object.values(App.task.getTasksByType(TaskType.JadePool)).some(isClaimable),
);

/** Whether either list of the last week still owes the player a reward. */
export const owesPlaceReward = (): boolean =>
  App.rank.getIsNeedOpen(RankType.YAOCHI_1) || App.rank.getIsNeedOpen(RankType.YAOCHI_2);

export const poolChecks = {
  lXYaoChiBigRewardRedPoint,
  lXYaoChiRankStepRedPoint,
  lXYaoChiTaskRedPoint,
  /** Anything to do at the jade pool. */
  lingxiaoYaoChiRedPoint: whileMember(
    () =>
      App.goods.getCountByTId(WATER) > 0 ||
      lXYaoChiBigRewardRedPoint() ||
      lXYaoChiRankStepRedPoint() ||
      lXYaoChiTaskRedPoint() ||
      owesPlaceReward(),
  ),
};
