import { MessageProxy } from "@/core/net/MessageProxy";
import type { SetManager } from "./SetManager";

/** Copies the pushes of a system of sets into its model, and announces them. */
export class SetMsgProxy extends MessageProxy {
  constructor(private readonly model: SetManager) {
    super();
  }

  protected override addEvent(): void {
    const { system, record } = this.model;
    this.mirror(system.push, record, system.event);
  }
}
