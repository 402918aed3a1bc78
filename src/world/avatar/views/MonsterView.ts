/*
 * A battle figure whose plate carries health, made when the record shows a name and is not a boss.
 */
import { HpName } from "../plates/HpName";
import type { PlateRecord } from "../plates/PlateRecord";
import { BattleAvatarView } from "./BattleAvatarView";

/** An ordinary monster, with its health over its head. */
export class MonsterView extends BattleAvatarView {
  updateHpBg(): void {
    if (this.plate instanceof HpName) this.plate.updateHpBg();
  }

  protected override createPlate(record: PlateRecord): HpName | undefined {
    return record.showName && !record.isboss ? new HpName() : undefined;
  }

  /**
   * Unlike the inherited height, this one leaves out the figure's scale.
   */
  protected override get plateHeight(): number {
    return this._bodyPart?.heady ?? 0;
  }
}
