/*
 * Turns the ladder's log into the rows of a record popup. The base class is handed the event of
 * arena info, and records() reads the log from the shared model, one rowOf result for each entry.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { MapOutcome } from "@/world/map/protocol";
import { ageText } from "../../shared/ageText";
import type { FightRecord } from "../../shared/FightRecordItem";
import { FightRecordPop } from "../../shared/FightRecordPop";
import type { LadderRecord } from "../protocol";

/** The last matches of the ladder. */
export class CrossArenaHistoryFrame extends FightRecordPop {
  constructor() {
    super("CrossArenaHistoryFrame", GEvent.CROSS_ARENA_INFO);
  }

  protected override records(): FightRecord[] {
    return App.crossArena.crossArenaVo.log.map(rowOf);
  }
}

function rowOf({ r, a, n, d }: LadderRecord): FightRecord {
  const isGood = r === MapOutcome.Win;
  const outcome = Language.getString(isGood ? "crossarena50_2" : "crossarena50_3");
  // Negative numbers bring their own sign, so only the others get a plus: -8 gives "-8", 12 gives
  // "+12" and 0 gives "+0".
  const change = a < 0 ? String(a) : `+${a}`;
  return {
    person: n,
    words: (name) => Language.getString("crossarena50_1", name, outcome, change),
    age: ageText(App.clock.serverSecond - d),
    isGood,
  };
}
