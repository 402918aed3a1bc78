import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { PlayerBattleAttr } from "./BattleAttr";
import { BattleData } from "./BattleData";

/** The player's battle state. It reads the player's own attribute record, so growth counts from the next blow. */
export class PlayerBattleData extends BattleData {
  /** Not part of the totals: what counts in a fight, the server has summed into the base attributes. */
  extAttr: AttributeTemplate | undefined;

  constructor() {
    super(new PlayerBattleAttr());
  }

  bindBaseAttr(record: AttributeTemplate | undefined): void {
    if (record) this.baseAttr = record;
  }

  bindExtAttr(record: AttributeTemplate | undefined): void {
    if (record) this.extAttr = record;
  }

  protected override resetBuffRecords(): void {
    this.anger = 0;
  }
}
