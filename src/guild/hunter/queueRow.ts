/*
 * Sums up the hunt as one row of the daily queue. The first case that fits wins, so a box to open
 * hides a running lock, and a lock hides hunts that are left.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { type QueueRow, type QueueStatus, QueueType } from "@/guide/daily/queueRows";
import { FamilyMsgProxy } from "../model/FamilyMsgProxy";
import { HUNTER_STATE, HUNTER_SWITCH } from "./protocol";
import { HUNTER_EVENTS, hasHunts, hunterChecks } from "./redPoints";
import { boxReadyAt, huntRecovery } from "./rules";

function status(): QueueStatus {
  const { sect_dd_count: hunts, sect_dd_count_time: usedUp } = App.playerVo;
  const { boxs = [], hp } = App.family.hunterInfo;
  const title = Language.getString("daily16_5", hunts);
  if (!App.family.isJoin) return { title, obstacle: Language.getString("martialart52") };
  if (hunterChecks.checkFamilyHunterBox()) return { title, state: "preview1", dot: true };
  // The box that opens first sets the countdown: without help, ends of 500 and 420 give 420.
  if (boxs.length > 0) return { title, until: Math.min(...boxs.map(boxReadyAt)) };
  // Only a life of exactly 0 counts as slain. While `hp` is still undefined, the next case
  // applies.
  if (hasHunts() && hp === 0) return { title, state: "familyhunter_returns" };
  if (hasHunts()) return { title, state: "familyhunter30", dot: true };
  return { title, until: usedUp + huntRecovery().seconds };
}

/** The guild's hunt in the daily hub's queue of activities. */
export const hunterQueueRow: QueueRow = {
  type: QueueType.GuildHunt,
  switchId: HUNTER_SWITCH,
  status,
  events: HUNTER_EVENTS,
  go: () => SwitchHelps.openFamilyHunter(),
  request: () => {
    if (App.family.isJoin) FamilyMsgProxy.sendFamily(HUNTER_STATE);
  },
};
