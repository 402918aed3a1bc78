/*
 * Ties the task list for the band's opening to a switch, asked separately for each player.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { TaskType } from "@/guide/task/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../core/switches";

export default defineServerFeature({
  taskLists: { [TaskType.WarBandOpening]: { isOn: (player) => isOpen(player, BandSwitch.Opening) } },
});
