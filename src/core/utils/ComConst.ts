import { NULL_STRING } from "./basics";

/** Separators of configuration texts, and the few flags that the whole game shares. */
export class ComConst {
  /** Between the values of one row. */
  static readonly SPL1 = ",";
  /** Between rows. */
  static readonly SPL2 = "|";
  static readonly SPL5 = "_";
  /** Between the lines of a where-to-get text. */
  static readonly SPL7 = ";";
  static readonly NULL_STRING = NULL_STRING;

  /** Whether this is a rolling server, as the player's information says. */
  static IS_GUNFU = false;
  /** For debugging: when not 0, the damage formulas give this amount. */
  static TEST_DAMAGE = 0;
}
