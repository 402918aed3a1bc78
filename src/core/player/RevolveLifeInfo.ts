/** The player's rebirths. */
export class RevolveLifeInfo {
  grade = 0;
  /** The stage that the grade belongs to. */
  turnupNum = 0;
}
