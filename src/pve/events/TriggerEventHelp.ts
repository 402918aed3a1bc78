/*
 * Tells whether the player meets a condition and supplies the texts for it. The player's power and
 * grade are read anew at each call, while the comparing is left to the rules.
 */
import { App } from "@/core/App";
import type { TriggerConditionTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { conditionsOfId, EventCondition, isAnyReached, isReached, type Standing } from "./rules";

/**
 * A condition type without an entry here gets an empty tip.
 */
const TIPS: Record<number, string> = { [EventCondition.Power]: "family172", [EventCondition.SuperVip]: "public170" };

const standing = (): Standing => ({ power: App.player.totalCap, svip: App.vip.svipGrade });
const getCondTextByTemp = (temp?: TriggerConditionTemp): string => temp?.desc ?? "";

function getTipsByTemp(temp?: TriggerConditionTemp): string {
  const key = temp && TIPS[temp.ctype];
  return key ? Language.getString(key) : "";
}

/** Judges and words the conditions of trigger events for this player. */
export const TriggerEventHelp = {
  isReach: (type?: number, value?: number): boolean => isReached(standing(), type, value),
  isReachByTemp: (temp?: TriggerConditionTemp): boolean => isReached(standing(), temp?.ctype, temp?.cvalue),
  isReachById: (id?: number): boolean => isAnyReached(standing(), id),
  getCondTextByTemp,
  getCondTextById: (id?: number): string => conditionsOfId(id).map(getCondTextByTemp).join("\n"),
  getTipsByTemp,
  // Only the first condition's tip is given, even where several alternatives exist; without
  // conditions the tip is empty.
  getTipsById: (id?: number): string => getTipsByTemp(conditionsOfId(id)[0]),
};
