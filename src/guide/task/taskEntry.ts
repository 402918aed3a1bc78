/*
 * Turns a task record into the plain data that a claim list draws. The title, progress, state and
 * way to the task are taken when the entry is built, so a changed task needs a new entry. Claiming
 * is left to TaskMsgProxy, which asks the play-time rules first.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TaskCondition } from "./protocol";
import { TaskMsgProxy } from "./TaskMsgProxy";
import { isComplete, type TaskRecord } from "./TaskRecord";

/** What is done on the road: whoever wants more of it only has to leave the screen. */
const ON_THE_ROAD: ReadonlySet<number | undefined> = new Set([
  TaskCondition.KillMonsters,
  TaskCondition.Level,
  TaskCondition.MainBoss,
  TaskCondition.Paired,
  TaskCondition.Chapter,
]);

function leaveForTheRoad(): void {
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  App.scene.showRoad();
}

/**
 * A `jid` wins over the road: a MainBoss task that has one follows its link. A task with neither
 * gets no `go`.
 */
function wayTo(task: TaskRecord): (() => void) | undefined {
  if (task.tem?.jid) return () => TaskHelp.taskSkip(task);
  return ON_THE_ROAD.has(task.tem?.type) ? leaveForTheRoad : undefined;
}

/** A task as a row of a claim list. */
export function taskEntry(task: TaskRecord, title = task.tem?.de ?? ""): ClaimEntry {
  const jid = task.tem?.jid;
  return {
    title,
    rewards: task.tem?.reward,
    progress: [task.pro, task.tem?.mv ?? 0],
    state: claimStateOf(isComplete(task), task.fin),
    claim: () => TaskMsgProxy.claim(task),
    go: wayTo(task),
    reason: jid ? TaskHelp.whyClosed(jid) : undefined,
  };
}
