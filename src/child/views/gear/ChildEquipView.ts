import type { CardManager } from "@/advance/shared/CardManager";
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import type { UpgradeTemp } from "@/core/config/rows";
import { readyFirst } from "../../model/readyFirst";

/** The children's weapons, or their wings. */
export class ChildEquipView extends BaseTrumpView {
  constructor(cards: CardManager) {
    super(cards, "ChildEquipView");
  }

  protected override datasSortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    return readyFirst(this.cards, a, b);
  }
}
