/*
 * Registers the conditions that are judged by the player's own progress or the server's age. Each
 * pairs a function that reads the current progress with a text, given as a language key or as a
 * function of the wanted value. Nothing is read at registration, so later changes of the player
 * count.
 */
import { App } from "../App";
import { realmRow } from "../player/realm";
import { FIRST_SERIES_STEPS, ORDINARY_STAGES, rebirthRow } from "../player/rebirth";
import { Language } from "../text/Language";
import { DateUtil } from "../utils/DateUtil";
import { StringUtil } from "../utils/StringUtil";
import { addCondition, type Condition } from "./addCondition";
import { ConditionType } from "./ConditionType";
import { recordProgress } from "./rules";

/** Levels above this are told as peak levels, counted from 1. */
const PEAK_LEVEL_BASE = 1000;
const FIRST_NAMED_REALM = 2;

/**
 * Level 1000 is still told as an ordinary level, and 1005 as peak level 5.
 */
function levelText(level: number): string {
  if (level > PEAK_LEVEL_BASE) return Language.getString("public232", level - PEAK_LEVEL_BASE);
  return Language.getString("public011", level);
}

/**
 * Grades below 2 are worded as grade 2.
 */
function realmText(grade: number): string {
  const row = realmRow(Math.max(grade, FIRST_NAMED_REALM));
  return row ? Language.getString("public077", row.p5 ?? "") : "";
}

/**
 * Steps past the first series count their stages anew, so ORDINARY_STAGES is taken off; a grade
 * without a row gives an empty text.
 */
function rebirthText(grade: number): string {
  const row = rebirthRow(grade);
  if (!row) return "";
  const stage = Number(row.p3);
  if (grade > FIRST_SERIES_STEPS) return Language.getString("479", stage - ORDINARY_STAGES, row.p9 ?? "");
  return Language.getString("482", stage, row.p9 ?? "");
}

function vipTexts(key: string): Condition {
  const text = (grade: number) => Language.getString(key, StringUtil.getVipStr(grade));
  return { text, packText: text };
}

/**
 * Takes only types listed in recordProgress, which names the player field to read.
 */
function addRecordCondition(type: keyof typeof recordProgress, texts: Condition = {}): void {
  addCondition(type, { progress: () => App.playerVo[recordProgress[type]], ...texts });
}

export function addPlayerConditions(): void {
  // Packs use the plain level text, so they do not tell peak levels.
  addRecordCondition(ConditionType.Level, { text: levelText, packText: "public011" });
  addRecordCondition(ConditionType.Charge, { packText: "public133" });
  addRecordCondition(ConditionType.TotalCharge);
  addRecordCondition(ConditionType.Vip, vipTexts("public082"));
  addRecordCondition(ConditionType.SuperVip, vipTexts("public087"));
  addRecordCondition(ConditionType.Chapter, { text: "public044" });
  // From here on the progress is not in recordProgress, so each condition brings its own reader.
  addCondition(ConditionType.Realm, { progress: () => App.player.turnupInfo.grade, text: realmText });
  addCondition(ConditionType.Rebirth, { progress: () => App.player.revolveLifeInfo.grade, text: rebirthText });
  addCondition(ConditionType.ServerDay, { progress: () => DateUtil.openServerDay(), text: "public074" });
  addCondition(ConditionType.GodForce, { progress: () => App.player.playerAttrsInfo.god_force, text: "linggen13" });
  addCondition(ConditionType.Power, {
    progress: () => App.player.totalCap,
    text: (power) => Language.getString("soul_bskill_2", StringUtil.formatNumber_4(power)),
  });
}
