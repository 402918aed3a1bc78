import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { ageText } from "@/pvp/shared/ageText";
import type { FightRecord } from "@/pvp/shared/FightRecordItem";
import { FightRecordPop } from "@/pvp/shared/FightRecordPop";
import { type EscortLog, EscortLogType } from "../protocol";

const GOOD: readonly number[] = [EscortLogType.Repelled, EscortLogType.Looted];

/** The robberies that the player has suffered or tried, the latest first. */
export class YaoChiHistoryPop extends FightRecordPop {
  constructor() {
    super("YaoChiHistoryPop", GEvent.YAOCHI_INFO_UPDATE);
  }

  protected override records(): FightRecord[] {
    return Object.values(App.yaochi.yaochiInfo.rk)
      .sort((a, b) => b.rt - a.rt)
      .map(recordOf);
  }
}

function recordOf({ rt, type, foe, qua }: EscortLog): FightRecord {
  const isFoe = App.yaochi.yaochiInfo.revenge.foes.some(({ uid }) => uid === foe.uid);
  const canAvenge = type === EscortLogType.Robbed && isFoe;
  return {
    person: foe,
    words: (name) => Language.getString(`escort_log_${type}`, name, qua),
    age: ageText(App.clock.serverSecond - rt),
    isGood: GOOD.includes(type),
    ...(canAvenge && { avenge: () => void App.ui.showPopup("YaoChiRevengePop", foe.uid) }),
  };
}
