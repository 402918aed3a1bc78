/*
 * Counts worn pieces for the wear task, and has tasks refreshed whenever the worn pieces change.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { ItemTask } from "@/items/bag/ItemTask";
import { templateOf } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { wornChanged } from "../core/goods/wearing";
import { refreshTasks } from "../guide/tasks/taskBook";

export default defineServerFeature({
  taskProgress: {
    // With a `tar` of 3, worn pieces of quality 2, 3 and 5 count as 2; without one the threshold
    // is 0.
    [ItemTask.Wear]: (player, { tar: quality = 0 }) =>
      stacksIn(player, BagType.WornEquipment).filter(({ tid }) => templateOf(tid).qua >= quality).length,
  },
  listeners: [when(wornChanged, refreshTasks)],
});
