import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LinkPush } from "@/core/net/wire";
import { TaskPush, TaskRequest, type TaskState } from "./protocol";
import { eventOfTaskType } from "./taskEvents";

export class TaskMsgProxy extends MessageProxy {
  private isWholeListDue = false;

  static taskComplete(tid: number): void {
    App.socket.sendArgs(TaskRequest.complete, tid);
  }

  /** Claims a task as the player does: only while the play-time rules allow income. */
  static claim({ tid }: { tid: number }): void {
    App.indulge.checkIncome(() => TaskMsgProxy.taskComplete(tid));
  }

  /** Claims every complete task of the type. */
  static onekeySumit(taskType: number): void {
    App.socket.sendArgs(TaskRequest.completeAll, taskType);
  }

  protected override addEvent(): void {
    this.listen(LinkPush.welcome, () => {
      this.isWholeListDue = true;
    });
    this.listen(TaskPush.tasks, (states) => this.onTasks([...this.withdrawnFrom(states), ...states]));
  }

  /** A new link begins with all the player's tasks. Those that it lacks have ended while the client could not hear. */
  private withdrawnFrom(states: TaskState[]): TaskState[] {
    if (!this.isWholeListDue) return [];
    this.isWholeListDue = false;
    const held = new Set(states.map(({ tid }) => tid));
    const withdrawn = App.task.getUnfinishedTasks().filter(({ tid }) => !held.has(tid));
    return withdrawn.map(({ tid, tt, pro }) => ({ tid, tt, pro, fin: true }));
  }

  /** A login brings more than a thousand, and may do so during a fight. */
  private *onTasks(states: TaskState[]): Generator<void> {
    for (const state of states) {
      const known = App.task.getTaskByIdAndType(state.tid, state.tt);
      if (known) this.oto(state, known);
      App.task.updateTask(known ?? state);
      yield;
    }
    for (const taskType of new Set(states.map(({ tt }) => tt))) {
      const event = eventOfTaskType(taskType);
      if (event) DispatcherManager.dispatch(event);
      DispatcherManager.dispatch(GEvent.TASK_UPDATE, taskType);
    }
  }
}
