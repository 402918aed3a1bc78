import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyCondVo } from "@/activity/model/protocol";

/** The types of the treasures, each with that of the tasks that earn its draws. */
export const TREASURES = [
  [ActivityType.UniverseTreasure1, ActivityType.TreasureTasks1],
  [ActivityType.UniverseTreasure2, ActivityType.TreasureTasks2],
  [ActivityType.UniverseTreasure3, ActivityType.TreasureTasks3],
] as const;

/** What a request on a treasure says besides a draw. */
export const TreasureOp = { NextWheel: 2 } as const;

/** The wheel that a prize lies on, from 1. */
export const wheelOf = ({ conditionList: [condition] }: { conditionList: readonly Partial<FunnyCondVo>[] }): number =>
  condition?.p3 || 1;

export const PRIZES_PER_WHEEL = 8;
