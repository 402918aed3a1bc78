/*
 * Offers the couple's daily tasks and reads their progress from today's chat lines and practice.
 * Progress is computed from those records, not counted here, and a change of marriage refreshes
 * the list because the offers depend on it.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { NpcStage } from "@/couple/npc/protocol";
import { CoupleTask } from "@/couple/tasks/protocol";
import { TaskType } from "@/guide/task/protocol";
import { isOpen } from "../core/switches";
import { daily, keepDone, refreshTasks } from "../guide/tasks/taskBook";
import { linesToday } from "../social/chat/chat";
import { havePractisedToday } from "./bond";
import { coupleOwes, isMarried, marriageChanged } from "./couples";
import { isStageDone } from "./npc";

// The callback is there for keepDone alone; it owes no letters, hence the empty list.
coupleOwes((player) => {
  keepDone(player, TaskType.CoupleDay);
  return [];
});

export default defineServerFeature({
  taskLists: {
    [TaskType.CoupleDay]: {
      period: daily,
      // A single player gets these tasks too once the NPC stage is done, except Together, which
      // needs a spouse.
      offers: (player, { type }) =>
        isOpen(player, COUPLE_SWITCH) &&
        (isMarried(player) || (type !== CoupleTask.Together && isStageDone(player, NpcStage.Tasks))),
      reason: GoodsReason.Drop,
    },
  },
  taskProgress: {
    [CoupleTask.Chat]: (player) => linesToday.of(player).count,
    [CoupleTask.Together]: (player) => Number(havePractisedToday(player)),
  },
  listeners: [when(marriageChanged, refreshTasks)],
});
