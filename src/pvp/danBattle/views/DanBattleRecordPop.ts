import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { FightRecord } from "../../shared/FightRecordItem";
import { FightRecordPop } from "../../shared/FightRecordPop";
import type { DanRecord } from "../protocol";

/** Who has moved the player up and down the dans. */
export class DanBattleRecordPop extends FightRecordPop {
  constructor() {
    super("DanBattleRecordPop", GEvent.DAN_BATTLE_INFO);
  }

  protected override records(): FightRecord[] {
    return App.danbattle.danBattleInfo.rks.map(rowOf);
  }
}

function rowOf({ ll, rank, name, ...person }: DanRecord): FightRecord {
  const dan = Language.getString(`danbattle04_${ll}`);
  return { person: { ...person, name }, words: (safeName) => wordsOf(rank, dan, safeName), isGood: rank > 0 };
}

function wordsOf(rank: number, dan: string, name: string): string {
  if (rank === 0) return Language.getString("danbattle02", dan, name);
  return Language.getString(rank > 0 ? "danbattle01" : "danbattle03", dan, name, Math.abs(rank));
}
