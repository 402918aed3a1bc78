import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { godForceViewSlot } from "../../slots";

/** The place of a page's god force. It is empty while the value is 0. */
export class GodForceBadge extends Group {
  private readonly display = godForceViewSlot.get()?.();

  constructor() {
    super();
    if (this.display) this.addChild(this.display);
  }

  set value(godForce: number) {
    this.visible = godForce > 0;
    if (this.display) this.display.value = godForce;
  }
}

export const godForceBadge = builder(GodForceBadge);
