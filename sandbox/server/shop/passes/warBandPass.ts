/*
 * Lets play feed the war band pass: beaten bosses count towards its boss tasks, and claiming a
 * task of its daily list adds that task's `p2` to the pass. The list is on only while the pass
 * runs.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { TaskType } from "@/guide/task/protocol";
import { PassTask, PassType } from "@/shop/passes/rules";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { countTask, daily, taskClaimed } from "../../guide/tasks/taskBook";
import { countForPass, isRunning } from "./passBook";

export default defineServerFeature({
  passes: { [PassType.WarBand]: {} },
  taskLists: {
    [TaskType.WarBandPass]: { period: daily, isOn: (player) => isRunning(player, PassType.WarBand) },
  },
  listeners: [
    when(taskClaimed, (player, { tt, p2 = 0 }) => {
      // Tasks of other lists are passed over, and one without `p2` counts for 0.
      if (tt === TaskType.WarBandPass) countForPass(player, PassType.WarBand, p2);
    }),
    when(bossesBeaten, (player, count) => countTask(player, PassTask.Boss, count)),
  ],
});
