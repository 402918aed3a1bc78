/*
 * Adds an add button and a sliding entrance to the person row. What adding does is left to the
 * subclass through add.
 */
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import type { PersonCard } from "../../people/PersonCard";
import { PersonItem } from "./PersonItem";

const LAST_SLIDING = 5;

/** Somebody who is no friend yet. The first of them slide in. */
export abstract class StrangerItem extends PersonItem {
  protected readonly entrance = new BaseListTween(LAST_SLIDING);

  protected abstract add(uid: number): void;

  protected override initView(): void {
    super.initView();
    this.parts.addBtn.visible = true;
  }

  protected override initEvent(): void {
    super.initEvent();
    // Ties the tween to the row's lifetime, so it is disposed of with the row.
    this.own(() => this.entrance.dispose());
    this.onDecision(this.parts.addBtn, ({ uid }) => this.add(uid));
  }

  protected override dataChanged(person: PersonCard): void {
    super.dataChanged(person);
    // The row and its present index must be registered before the tween starts.
    this.entrance.registerTarget(this, this.itemIndex);
    this.entrance.enterTween();
  }
}
