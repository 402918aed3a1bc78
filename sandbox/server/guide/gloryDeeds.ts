/*
 * Tells players how many people have done each glory deed. Claims by players are counted in a
 * record of the world, while residents are counted anew from their progress whenever the list is
 * built. A claim sends the new list to the claiming player, and others get it when they ask.
 */
import { defineServerFeature, on, type Player, type World, when, worldRecord } from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { ALL_DEEDS, type DeedRecords, GLORY_SWITCH, GloryDeedPush, GloryDeedRequest } from "@/guide/glory/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { isOpen } from "../core/switches";
import { residents } from "../social/people/people";
import type { Progress } from "../social/people/progress";
import { taskClaimed } from "./tasks/taskBook";

/** What is known of how far residents have come. */
const KNOWN: Partial<Record<number, keyof Progress>> = {
  [TaskCondition.Level]: "level",
  [TaskCondition.Chapter]: "chapter",
};

const deeds = worldRecord("gloryDeeds", (): DeedRecords => ({}));

/** How many people have done each deed, residents among them. */
function allDeeds(world: World): DeedRecords {
  const others = residents(world).map(({ progress }) => progress);
  const own = deeds.of(world);
  return Object.fromEntries(
    taskRows(TaskType.GloryDeed).map(({ tid, type, mv }) => {
      const known = KNOWN[type];
      // For a level deed with `mv` 30, residents at 29, 30 and 45 make two matches. A condition
      // that `KNOWN` lacks matches no resident, so its count comes from claims alone.
      const matching = known ? others.filter((progress) => progress[known] >= mv) : [];
      return [tid, { count: (own[tid]?.count ?? 0) + matching.length }];
    }),
  );
}

const sendDeeds = (player: Player) => player.push(GloryDeedPush.info, allDeeds(player.world));

function recordDeed(player: Player, { tt, tid }: TaskTemp): void {
  if (tt !== TaskType.GloryDeed) return;
  const records = deeds.of(player.world);
  // Stores claims by players only; adding residents here would count them twice in `allDeeds`.
  records[tid] = { count: (records[tid]?.count ?? 0) + 1 };
  sendDeeds(player);
}

export default defineServerFeature({
  taskLists: { [TaskType.GloryDeed]: { isOn: (player) => isOpen(player, GLORY_SWITCH) } },
  requests: [on(GloryDeedRequest.info, [ALL_DEEDS, null], sendDeeds)],
  listeners: [when(taskClaimed, recordDeed)],
});
