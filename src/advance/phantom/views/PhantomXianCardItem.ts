/*
 * Adds a tick to the shared card cell, set anew with each entry so that a reused cell drops its
 * old mark.
 */
import { BaseCardItem, type CardEntry } from "@/advance/shared/views/cards/BaseCardItem";
import { App } from "@/core/App";

/** A phantom card, ticked while it fights. */
export class PhantomXianCardItem extends BaseCardItem {
  protected override dataChanged(entry: CardEntry): void {
    super.dataChanged(entry);
    this.parts.wearImg.visible = App.phd.god.getIsIll(entry.card.sonType);
  }
}
