import { TaskType } from "@/guide/task/protocol";
import { OpenTasksPop } from "@/guide/task/views/OpenTasksPop";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { OPENING_EVENTS, storyEntries } from "../storyEntry";

const LIST_HEIGHT = 250;

/** What is left of the introduction, for whoever went on before it was done. */
export class BTeamOpenTaskPop extends OpenTasksPop {
  constructor() {
    super("BTeamOpenTaskPop", "band_opening_tasks", TaskType.WarBandOpening, LIST_HEIGHT);
  }

  protected override initEvent(): void {
    this.refreshOn(OPENING_EVENTS, this.updateView);
  }

  protected override entries(): ClaimEntry[] {
    return [...storyEntries(), ...super.entries()];
  }
}
