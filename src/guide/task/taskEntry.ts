import { TaskHelp } from "@/core/links/TaskHelp";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TaskMsgProxy } from "./TaskMsgProxy";
import { isComplete, type TaskRecord } from "./TaskRecord";

/** A task as a row of a claim list. */
export function taskEntry(task: TaskRecord, title = task.tem?.de ?? ""): ClaimEntry {
  const jid = task.tem?.jid;
  return {
    title,
    rewards: task.tem?.reward,
    progress: [task.pro, task.tem?.mv ?? 0],
    state: claimStateOf(isComplete(task), task.fin),
    claim: () => TaskMsgProxy.claim(task),
    go: jid ? () => TaskHelp.taskSkip(task) : undefined,
    reason: jid ? TaskHelp.whyClosed(jid) : undefined,
  };
}
