import { defineServerFeature } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { profileOf } from "../core/player/profile";
import { skipToTask } from "./tasks/taskBook";

/** Trials come one after another, each from the chapter of its row on. */
export default defineServerFeature({
  taskLists: {
    [TaskType.TurnUp]: {
      inTurn: true,
      offers: (player, { chapter = 0 }) => profileOf(player).chapter >= chapter,
      reason: GoodsReason.Drop,
    },
  },
  seedVeteran: (player) => skipToTask(player, TaskType.TurnUp, () => false),
});
