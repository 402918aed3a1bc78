/*
 * Raises a player by one rebirth when the tasks of his present grade are claimed, and supplies the
 * attributes that the grade gives. The request only checks and sets the grade, while tasks and
 * power are refreshed by a listener to the rebirth event, so they follow a rebirth set off
 * elsewhere too.
 */
import { defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { TemplateManager } from "@/core/config/TemplateManager";
import { rebirthRow } from "@/core/player/rebirth";
import { TurnupRequest, TurnupSwitch } from "@/cultivation/turnup/protocol";
import { godPowerAttrs, stageOf, taskIdsOf } from "@/cultivation/turnup/rules/rebirth";
import { TaskType } from "@/guide/task/protocol";
import { refreshPower } from "../core/player/power";
import { rebirth, reborn, setRebirth } from "../core/rebirth";
import { ensureOpen, isOpen } from "../core/switches";
import { heldTasks, isClaimed, refreshTasks } from "../guide/tasks/taskBook";

const gradeOf = (player: Player) => rebirth.of(player).grade;

function rise(player: Player): void {
  ensureOpen(player, TurnupSwitch.Main);
  const next = gradeOf(player) + 1;
  const row = found(rebirthRow(next), "the last rebirth");
  const tasks = heldTasks(player, TaskType.Rebirth);
  // The length is checked because every() is true for an empty list, and a player without tasks
  // would rise freely.
  ensure(tasks.length > 0 && tasks.every((task) => isClaimed(player, task)), "unfinished rebirth tasks");
  setRebirth(player, next, stageOf(row));
}

export default defineServerFeature({
  taskLists: {
    [TaskType.Rebirth]: {
      // Tasks are offered by the present grade, so a rise withdraws the old ones and brings the
      // next.
      offers: (player, { tid }) =>
        isOpen(player, TurnupSwitch.Main) && taskIdsOf(rebirthRow(gradeOf(player))).includes(tid),
    },
  },
  attributes(player) {
    const godPower = godPowerAttrs(gradeOf(player));
    // The power of the second set is worked out here and stored with it as attrcap.
    return [
      TemplateManager.getAttriTempsById(rebirthRow(gradeOf(player))?.attrid),
      { ...godPower, attrcap: powerOf(godPower) },
    ];
  },
  requests: [on(TurnupRequest.rebirth, [], rise)],
  listeners: [
    when(reborn, (player) => {
      // The grade has already changed by now, so both refreshes work from the new one.
      refreshTasks(player);
      refreshPower(player);
    }),
  ],
});
