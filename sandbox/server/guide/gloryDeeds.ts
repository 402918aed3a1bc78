import { defineServerFeature, on, type Player, when, worldRecord } from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { ALL_DEEDS, type DeedRecords, GLORY_SWITCH, GloryDeedPush, GloryDeedRequest } from "@/guide/glory/protocol";
import { TaskType } from "@/guide/task/protocol";
import { isOpen } from "../core/switches";
import { taskClaimed } from "./tasks/taskBook";

const deeds = worldRecord("gloryDeeds", (): DeedRecords => ({}));

const sendDeeds = (player: Player) => player.push(GloryDeedPush.info, deeds.of(player.world));

function recordDeed(player: Player, { tt, tid }: TaskTemp): void {
  if (tt !== TaskType.GloryDeed) return;
  const records = deeds.of(player.world);
  records[tid] = { count: (records[tid]?.count ?? 0) + 1 };
  sendDeeds(player);
}

export default defineServerFeature({
  taskLists: { [TaskType.GloryDeed]: { offers: (player) => isOpen(player, GLORY_SWITCH) } },
  requests: [on(GloryDeedRequest.info, [ALL_DEEDS, null], sendDeeds)],
  listeners: [when(taskClaimed, recordDeed)],
});
