import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { TaskPush, TaskRequest, type TaskState } from "./protocol";
import { eventOfTaskType } from "./taskEvents";

export class TaskMsgProxy extends MessageProxy {
  static taskComplete(tid: number): void {
    App.socket.sendArgs(TaskRequest.complete, tid);
  }

  /** Claims every complete task of the type. */
  static onekeySumit(taskType: number): void {
    App.socket.sendArgs(TaskRequest.completeAll, taskType);
  }

  protected override addEvent(): void {
    this.listen(TaskPush.tasks, this.onTasks);
  }

  private onTasks(states: TaskState[]): void {
    for (const state of states) {
      const known = App.task.getTaskByIdAndType(state.tid, state.tt);
      App.task.updateTask(known ? Object.assign(known, state) : state);
    }
    for (const taskType of new Set(states.map(({ tt }) => tt))) {
      const event = eventOfTaskType(taskType);
      if (event) DispatcherManager.dispatch(event);
      DispatcherManager.dispatch(GEvent.TASK_UPDATE, taskType);
    }
  }
}
