import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { RankType } from "@/social/ranks/RankType";
import { HUNTER_SWITCH } from "./protocol";
import { boxReadyAt, huntRecovery, isWeekDone, skipsWait } from "./rules";

export const HUNTER_EVENTS: readonly EventName[] = [
  "FAMILY_HUNTER_BOSS_HP",
  "FAMILY_HUNTER_BOX",
  "FAMILY_HUNTER_SPEED_UP",
  "FAMILY_HUNTER_KILL_INFO",
  "FAMILY_HUNTER_WEEKBOX",
  "FAMILY_HUNTER_CDTIME",
  "FAMILY_INFO",
  "RANK_LAST_PLACES",
  "QV_UPDATE_HOUR1",
];

/** A box can be opened, or its lock set going. */
const checkFamilyHunterBox = whileOpen(HUNTER_SWITCH, () =>
  (App.family.hunterInfo.boxs ?? []).some(
    (box) => boxReadyAt(box) <= App.clock.serverSecond || skipsWait(box, checkReachByCondType),
  ),
);

const checkFamilyHunterWeekBoxRP = whileOpen(HUNTER_SWITCH, () => {
  const { hunterInfo: hunter } = App.family;
  return hunter.sddc !== undefined && !hunter.sdddf && isWeekDone(hunter);
});

/** Hunts that have recovered count at once, although they only come when the hunters' camp asks for them. */
export function hasHunts(): boolean {
  const { sect_dd_count: hunts, sect_dd_count_time: usedUp } = App.playerVo;
  return hunts > 0 || usedUp + huntRecovery().seconds <= App.clock.serverSecond;
}

/** Another member asks for help with a box. */
export const isHelpAsked = (): boolean => (App.family.hunterInfo.sulist ?? []).length > 0;

export const hunterChecks = {
  checkFamilyHunterBox,
  checkFamilyHunterWeekBoxRP,
  /** Something waits in the hunters' camp, or the boss can be hunted. */
  checkFamilyHunter: whileOpen(HUNTER_SWITCH, () => {
    if (!App.family.isJoin) return false;
    const canHunt = hasHunts() && (App.family.hunterInfo.hp ?? 0) > 0;
    const isPaid = App.rank.getIsNeedOpen(RankType.familyhunter_c_rank);
    return canHunt || isHelpAsked() || checkFamilyHunterBox() || checkFamilyHunterWeekBoxRP() || isPaid;
  }),
};
