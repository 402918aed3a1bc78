import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { RankType } from "@/social/ranks/RankType";
import { HUNTER_SWITCH } from "./protocol";
import { boxReadyAt, isWeekDone, skipsWait } from "./rules";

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

/** Another member asks for help with a box. */
export const isHelpAsked = (): boolean => (App.family.hunterInfo.sulist ?? []).length > 0;

export const hunterChecks = {
  checkFamilyHunterBox,
  checkFamilyHunterWeekBoxRP,
  /** Something waits in the hunters' camp, or the boss can be hunted. */
  checkFamilyHunter: whileOpen(HUNTER_SWITCH, () => {
    if (!App.family.isJoin) return false;
    const canHunt = App.playerVo.sect_dd_count > 0 && (App.family.hunterInfo.hp ?? 0) > 0;
    const isPaid = App.rank.getIsNeedOpen(RankType.familyhunter_c_rank);
    return canHunt || isHelpAsked() || checkFamilyHunterBox() || checkFamilyHunterWeekBoxRP() || isPaid;
  }),
};
