import { TaskType } from "@/guide/task/protocol";
import { OpenTasksPop } from "@/guide/task/views/OpenTasksPop";

/** The trials that lead to the gods plane. */
export class GodsPlaneTaskPop extends OpenTasksPop {
  constructor() {
    super("GodsPlaneTaskPop", "godsplane_5", TaskType.GodsPlane);
  }
}
