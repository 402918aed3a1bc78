import { singleton } from "../utils/singleton";
import { ExecQueue } from "./ExecQueue";

/** The execution queue that the whole game shares. */
export class ExecQueueManager extends ExecQueue {
  static get instance(): ExecQueueManager {
    return singleton(ExecQueueManager);
  }
}
