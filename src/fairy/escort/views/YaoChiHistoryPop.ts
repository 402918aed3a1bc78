/*
 * Turns the player's robbery log into rows for the shared popup of fight records. The log is
 * sorted in records, worded entry by entry in recordOf, and given a button or a closing note by
 * answerTo.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { ageText } from "@/pvp/shared/ageText";
import type { FightRecord } from "@/pvp/shared/FightRecordItem";
import { FightRecordPop } from "@/pvp/shared/FightRecordPop";
import { type EscortLog, EscortLogType, EscortOp, WON_LOGS } from "../protocol";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

/** The robberies that the player has suffered or tried, the latest first. */
export class YaoChiHistoryPop extends FightRecordPop {
  constructor() {
    super("YaoChiHistoryPop", GEvent.YAOCHI_INFO_UPDATE);
  }

  protected override records(): FightRecord[] {
    // Two fights in the same second are told apart by their keys, the higher first. The keys are
    // compared as numbers, since as text "9" would come after "10".
    return Object.entries(App.yaochi.yaochiInfo.rk)
      .sort(([keyA, a], [keyB, b]) => b.rt - a.rt || Number(keyB) - Number(keyA))
      .map(([key, log]) => recordOf(Number(key), log));
  }
}

function recordOf(key: number, log: EscortLog): FightRecord {
  const { rt, type, foe, qua } = log;
  return {
    person: foe,
    words: (name) => Language.getString(`escort_log_${type}`, name, qua),
    age: ageText(App.clock.serverSecond - rt),
    isGood: WON_LOGS.includes(type),
    ...answerTo(key, log),
  };
}

/** Whoever has robbed the player is paid back, and whoever has lost to him is mocked, once for each fight. */
function answerTo(key: number, { type, foe, answered }: EscortLog): Pick<FightRecord, "answer" | "answered"> {
  if (WON_LOGS.includes(type)) {
    // A fight already answered gets a note in place of the button.
    if (answered) return { answered: "escort_mocked" };
    return { answer: { key: "escort_mock", run: () => YaoChiMsgProxy.sendYaochi(EscortOp.Mock, key) } };
  }
  if (answered) return { answered: "escort_avenged" };
  // Revenge needs more than a lost box: the robber must still be among the foes of the revenge
  // record. Otherwise the row has neither button nor note.
  const canAvenge =
    type === EscortLogType.Robbed && App.yaochi.yaochiInfo.revenge.foes.some(({ uid }) => uid === foe.uid);
  if (!canAvenge) return {};
  return { answer: { key: "revenge", run: () => void App.ui.showPopup("YaoChiRevengePop", foe.uid) } };
}
