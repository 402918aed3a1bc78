/** The sign-in counters (`App.fawel`). */
export class FairyWelfareManager {
  /** Days signed in the current cycle. */
  signCount = 0;
  todaySign = false;
  /** The current cycle, which selects the staged rewards. */
  signRound = 1;
  allSignCount = 0;
}
