/*
 * Lists the mine's fight logs in the shared record pop-up. Opening it requests the logs, and their
 * update event makes the base class call records() again, which turns each log into a row.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { ageText } from "../../shared/ageText";
import type { FightRecord } from "../../shared/FightRecordItem";
import { FightRecordPop } from "../../shared/FightRecordPop";
import { MineMsgProxy } from "../MineMsgProxy";
import { type MineLog, MineOption } from "../protocol";

/** Fights for nodes: the player's own and those of the guild, the last one first. */
export class MineReportPop extends FightRecordPop {
  constructor() {
    super("MineReportPop", GEvent.MINE_LOGS_UPDATE, "mine_reports");
  }

  protected override initData(): void {
    super.initData();
    MineMsgProxy.sendMineOption(MineOption.Logs);
  }

  protected override records(): FightRecord[] {
    const { self, family } = App.mine.logsInfo;
    // self is keyed and family is a list, so both are flattened first; the larger t, the later
    // fight, comes first.
    return [...Object.values(self), ...family].sort((a, b) => b.t - a.t).map(recordOf);
  }
}

function recordOf({ aid, foe, won, sought, member, t }: MineLog): FightRecord {
  const who = member === undefined ? Language.getString("mine_you") : escapeMarkup(member);
  const key = `mine_${sought ? "sought" : "answered"}_${won ? "won" : "lost"}`;
  const isFoe = App.mine.mineInfo.revenge.foes.some(({ uid }) => uid === foe.uid);
  // Revenge is offered just for the player's own lost defence, and while the foe is still among
  // the revenge foes.
  const canAvenge = member === undefined && !won && !sought && isFoe;
  return {
    person: foe,
    // The row passes in a name that is already escaped, so only who needs escaping above.
    words: (name) => Language.getString(key, who, name, aid),
    age: ageText(App.clock.serverSecond - t),
    isGood: won,
    ...(canAvenge && { answer: { key: "revenge", run: () => void App.ui.showPopup("MineRevengePop", foe.uid) } }),
  };
}
