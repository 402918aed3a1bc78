/*
 * Shows one kind of children's gear in the common card view, for the manager it is given, and
 * replaces the sorting with readyFirst for that same manager.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import { readyFirst } from "@/advance/shared/readyFirst";
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import type { UpgradeTemp } from "@/core/config/rows";

/** The children's weapons, or their wings. */
export class ChildEquipView extends BaseTrumpView {
  constructor(cards: CardManager) {
    super(cards, "ChildEquipView");
  }

  protected override datasSortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    return readyFirst(this.cards, a, b);
  }
}
