import { ResultLoseFrame } from "@/battle/results/views/ResultLoseFrame";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskBar } from "@/guide/task/views/TaskBar";
import { noteDefeat } from "../lostBoss";

/** The chapter's boss has won. Closing stops the automatic tasks until it has fallen, as they would only call it again. */
export class MainBossLoseFrame extends ResultLoseFrame {
  constructor() {
    super("MainBossLoseFrame");
  }

  protected override leave(): void {
    TaskBar.instance.stopAtBoss();
    noteDefeat();
    super.leave();
    DispatcherManager.dispatch(GEvent.MAIN_BOSS_LOSE);
  }
}
