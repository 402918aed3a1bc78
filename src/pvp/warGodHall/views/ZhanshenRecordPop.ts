/*
 * Fills the shared fight record popup with the fights of one hall. The hall passed on opening
 * arrives in preData and must be stored before records() runs, or the popup would list Hall.Own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { FightRecord } from "../../shared/FightRecordItem";
import { FightRecordPop } from "../../shared/FightRecordPop";
import { Hall, type HallFight } from "../protocol";

/** Who has fought with the player for a seat of the hall, the last one first. */
export class ZhanshenRecordPop extends FightRecordPop {
  private hall: Hall = Hall.Own;

  constructor() {
    super("ZhanshenRecordPop", GEvent.FENGSHEN_INFO, "zhanshenhall12");
  }

  override preData(hall: Hall): void {
    this.hall = hall;
  }

  protected override records(): FightRecord[] {
    // The map builds a new array, so reverse does not disturb the order kept in the state.
    return App.zhanshen.state.records[this.hall].br.map((fight) => recordOf(this.hall, fight)).reverse();
  }
}

/**
 * Two flags pick the sentence: a fight that was sought and lost uses zhanshenhall_sought_lost.
 */
function recordOf(hall: Hall, { position, won, sought, ...person }: HallFight): FightRecord {
  const seat = Language.getString(`zhanshenhall_name_${hall}_${position}`);
  const key = `zhanshenhall_${sought ? "sought" : "answered"}_${won ? "won" : "lost"}`;
  return { person, words: (safeName) => Language.getString(key, safeName, seat), isGood: won };
}
