import { CardDots } from "@/advance/shared/CardDots";
import type { ChildManager } from "./ChildManager";
import { BirthKind } from "./protocol";

/** The family waits for births, and for idle children to be put to work. */
export class ChildDots extends CardDots {
  constructor(private readonly model: ChildManager) {
    super(model, model.rules);
  }

  canWork(): boolean {
    const { model } = this;
    return model.freePlace() > 0 && model.activeChildCount() > model.workCount();
  }

  canBear(): boolean {
    return Object.values(BirthKind).some((kind) => this.model.birth(kind).ok);
  }

  override track(): boolean {
    return super.track() || this.canWork() || this.canBear();
  }
}
