import { TaskType } from "@/guide/task/protocol";
import { OpenTasksPop } from "@/guide/task/views/OpenTasksPop";
import { openingTasks } from "../redPoints";

const LIST_HEIGHT = 250;

/** What is left of the introduction's tasks, for whoever went on before they were done. It closes with the last. */
export class BTeamOpenTaskPop extends OpenTasksPop {
  constructor() {
    super("BTeamOpenTaskPop", "band_opening_tasks", TaskType.WarBandOpening, LIST_HEIGHT);
  }

  protected override updateView(): void {
    super.updateView();
    if (openingTasks().length === 0) this.__closeBtnHandler();
  }
}
