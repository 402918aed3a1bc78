import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { incomeReceived } from "../pve/offline";
import { countFor, heldTasks, taskClaimed } from "./tasks/taskBook";

/** A whole day away is worth the hunts of a chapter, so that whoever has only minutes to play gets on as well. */
const SECONDS_PER_KILL = 120;
/** The player slays the last ones himself: a hunt that was over at once would let two lessons' guides collide. */
const LEFT_TO_THE_PLAYER = 20;

/** The time in which the hero has slain monsters while idle, as far as no hunt has counted them yet. */
const idleTime = playerRecord("idleHuntTime", () => ({ seconds: 0 }));

function countIdleKills(player: Player): void {
  const [hunt] = heldTasks(player, TaskType.Main);
  if (hunt?.type !== TaskCondition.KillMonsters || hunt.mv <= LEFT_TO_THE_PLAYER) return;
  const record = idleTime.of(player);
  const kills = Math.floor(record.seconds / SECONDS_PER_KILL);
  record.seconds -= SECONDS_PER_KILL * countFor(player, { ...hunt, mv: hunt.mv - LEFT_TO_THE_PLAYER }, kills);
}

export default defineServerFeature({
  listeners: [
    when(incomeReceived, (player, seconds) => {
      idleTime.of(player).seconds += seconds;
      countIdleKills(player);
    }),
    when(taskClaimed, (player, { tt }) => {
      if (tt === TaskType.Main) countIdleKills(player);
    }),
  ],
});
