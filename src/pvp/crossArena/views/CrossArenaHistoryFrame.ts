import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import { MapOutcome } from "@/world/map/protocol";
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
  const change = a < 0 ? String(a) : `+${a}`;
  return {
    person: n,
    words: (name) => Language.getString("crossarena50_1", name, outcome, change),
    age: ageText(App.clock.serverSecond - d),
    isGood,
  };
}

function ageText(seconds: number): string {
  if (seconds < MINUTE_SECONDS) return Language.getString("crossarena66");
  if (seconds < HOUR_SECONDS) return Language.getString("crossarena67", Math.floor(seconds / MINUTE_SECONDS));
  if (seconds < DAY_SECONDS) return Language.getString("crossarena68", Math.floor(seconds / HOUR_SECONDS));
  return Language.getString("crossarena69", Math.floor(seconds / DAY_SECONDS));
}
