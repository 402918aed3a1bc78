import { MonsterExpHandler } from "./MonsterExpHandler";

/** A boss of the batch camp. Unlike its followers it is there at once. */
export class MonsterBatchHandler extends MonsterExpHandler {
  protected override get showDelay(): number {
    return 0;
  }
}
