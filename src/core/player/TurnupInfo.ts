import { realmRow } from "./realm";

/** The player's realm. */
export class TurnupInfo {
  /** The power that the realm adds. */
  cap = 0;
  private storedGrade = 0;

  /** Never above the top grade of the table. */
  get grade(): number {
    return Math.min(this.storedGrade, realmRow(1)?.maxgrade ?? 0);
  }

  set grade(value: number) {
    this.storedGrade = value;
  }
}
