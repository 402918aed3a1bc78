/*
 * Tells whether a pass has rewards waiting on its track, free or better, and, apart from that,
 * whether some task of type `ActivityPass` can be claimed.
 */
import { App } from "@/core/App";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import type { FunnyVo } from "../model/FunnyVo";
import { hasBestReward } from "./rules";

/** Whether the track of a pass has anything to claim. */
export const hasPassReward = ({ hasReceiveBag, bagList, actData }: FunnyVo): boolean =>
  hasReceiveBag || bagList.some((tier) => hasBestReward(tier, actData));

export const hasPassTask = (): boolean =>
  Object.values(App.task.getTasksByType(TaskType.ActivityPass)).some(isClaimable);
