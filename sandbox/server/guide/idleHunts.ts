import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { incomeReceived } from "../pve/offline";
import { countFor, heldTasks, taskClaimed } from "./tasks/taskBook";

/** A whole day away is worth the hunts of a chapter, so that whoever has only minutes to play gets on as well. */
const SECONDS_PER_KILL = 120;
/** The player slays the last ones himself: a hunt that was over at once would let two lessons' guides collide. */
const LEFT_TO_THE_PLAYER = 20;

/** Monsters that the hero has slain while idle, and that no hunt has counted yet. */
const idleKills = playerRecord("idleKills", () => ({ count: 0 }));

function countIdleKills(player: Player): void {
  const [hunt] = heldTasks(player, TaskType.Main);
  if (hunt?.type !== TaskCondition.KillMonsters || hunt.mv <= LEFT_TO_THE_PLAYER) return;
  const record = idleKills.of(player);
  record.count -= countFor(player, { ...hunt, mv: hunt.mv - LEFT_TO_THE_PLAYER }, record.count);
}

export default defineServerFeature({
  listeners: [
    when(incomeReceived, (player, seconds) => {
      idleKills.of(player).count += Math.floor(seconds / SECONDS_PER_KILL);
      countIdleKills(player);
    }),
    when(taskClaimed, (player, { tt }) => {
      if (tt === TaskType.Main) countIdleKills(player);
    }),
  ],
});
