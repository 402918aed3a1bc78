import { defineServerFeature, when } from "@sandbox/server/runtime";
import { TaskType } from "@/guide/task/protocol";
import { PassTask, PassType, WAR_BAND_PASS_SWITCH } from "@/shop/passes/rules";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { isOpen } from "../../core/switches";
import { countTask, daily, taskClaimed } from "../../guide/tasks/taskBook";
import { countForPass } from "./passBook";

export default defineServerFeature({
  passes: { [PassType.WarBand]: {} },
  taskLists: {
    [TaskType.WarBandPass]: { period: daily, isOn: (player) => isOpen(player, WAR_BAND_PASS_SWITCH) },
  },
  listeners: [
    when(taskClaimed, (player, { tt, p2 = 0 }) => {
      if (tt === TaskType.WarBandPass) countForPass(player, PassType.WarBand, p2);
    }),
    when(bossesBeaten, (player, count) => countTask(player, PassTask.Boss, count)),
  ],
});
