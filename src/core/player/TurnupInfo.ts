import { UpgradeAttrSonType } from "@/core/attributes/UpgradeAttrSonType";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";

const TURNUP_TRACK = 7;

/** The player's realm. */
export class TurnupInfo {
  /** The power that the realm adds. */
  cap = 0;
  private storedGrade = 0;

  /** Never above the top grade of the table. */
  get grade(): number {
    const firstRow = UpgradeTempCate.getTempByParams(TURNUP_TRACK, UpgradeAttrSonType.TYPE_1, 1);
    return Math.min(this.storedGrade, firstRow?.maxgrade ?? 0);
  }

  set grade(value: number) {
    this.storedGrade = value;
  }
}
